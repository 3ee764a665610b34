/*
 * Checks the shared patterns, the status chips of the contract lists and the legends of the
 * statistics charts. Expected chips are bare status numbers in display order, so a changed code
 * fails here as surely as a changed order.
 */
import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { EMAIL_REGEX, EMAIL_REGEX1, listFilter, NUMBER_PAPER, PASS_REGEX, statisticStatus } from '@/core/constants'

test.each([
  [
    EMAIL_REGEX,
    ['an@vn.com', 'An.Tran-1_x@cong-ty.com.vn', 'a\\b@vn.com', 'a@vn.aa.bb.cc'],
    ['an@v.com', 'an@vn.c', 'a..b@vn.com', 'a.@vn.com', 'a+b@vn.com', 'a@vn.co-m', 'a@vn.aa.bb.cc.dd', ' an@vn.com'],
  ],
  [EMAIL_REGEX1, ['an@vn.c'], ['an@v.com']],
  [PASS_REGEX, ['aA1!', 'Mật khẩu 1_'], ['aA1 ', 'aA!!', 'a11!', 'A11!', 'aA1!\n', '']],
  [NUMBER_PAPER, ['', '001/2024-Đ', 'ABC123'], ['001 2024', '1_2']],
])('%s', (pattern, valid, invalid) => {
  // Filtering for the misjudged texts makes a failure print them, where a plain true or false
  // would not.
  expect(valid.filter((text) => !pattern.test(text))).toEqual([])
  expect(invalid.filter((text) => pattern.test(text))).toEqual([])
})

test.each([
  [EMAIL_REGEX, 'a'.repeat(5000)],
  [EMAIL_REGEX1, `an@${'a'.repeat(5000)}`],
])('%s refuses a long text without trying every way to read it', (pattern, text) => {
  // A pattern runs synchronously, so the test runner's own time limit could not interrupt it; the
  // limit of `vm` can, and then throws.
  expect(runInNewContext('pattern.test(text)', { pattern, text }, { timeout: 60_000 })).toBe(false)
})

// Type 2 gets 9 right after 2, where type 1 gets 6 after the statuses of progress: list 6 gives 0,
// 2, 9, 3, 4 against 0, 2, 3, 4, 6.
test.each([
  [1, 1, [0, 2, 4, 3, 1, 6]],
  [2, 1, [0, 2, 4, 3, 1]],
  [4, 1, [0, 1, 2, 3, 4, 5, 6, 10, 11]],
  [5, 2, [0, 1, 2, 9, 3, 4, 5, 10, 11]],
  [11, 2, [0, 1, 2, 9, 3, 4, 5]],
  [6, 2, [0, 2, 9, 3, 4]],
  [6, 1, [0, 2, 3, 4, 6]],
  [10, 1, [0, 1, 8]],
  [9, 2, [0]],
  [12, 1, []],
])('list %d of enterprise type %d is narrowed by status', (listType, enterpriseType, statuses) => {
  const chips = listFilter(listType, enterpriseType)
  expect(chips.map(({ status }) => status)).toEqual(statuses)
  expect(chips.every(({ label }) => label)).toBe(true)
})

// Status 1 means a draft in tab 8 but a stopped document in tab 2, so the tab must pick the
// legend.
test('a chart colours drafts grey and stopped documents orange', () => {
  expect(statisticStatus(8)[1]).toMatchObject({ color: '#667085' })
  expect(statisticStatus(2)[1]).toMatchObject({ color: '#FF5D21' })
  expect(statisticStatus(2)[1].label()).toBe('Dừng xử lý')
})
