/*
 * Checks the pure functions behind the statistics charts: shares, labels, short counts and the
 * status passed to a list.
 */
import { expect, test } from 'vitest'
import { convertNumber, percentLabel, sharesOf, statusInList } from '@/stores/internal/home/statistics'

test('a chart has each of its statuses in order, with its part of the whole', () => {
  const counts = [1, 2, 3].map((status) => ({ status, amount: 1 }))
  // Status 9 doesn't belong to chart 2, so its 7 documents stay out of the total: each share is 1
  // of 3, not 1 of 10. Status 4 was not counted and still gets a row.
  expect(sharesOf(2, [...counts, { status: 9, amount: 7 }]).map(({ status, percent }) => [status, percent])).toEqual([
    [2, '33.3'],
    [4, '0.0'],
    [3, '33.3'],
    [1, '33.3'],
  ])
  // A null amount counts as 0, and a total of 0 gives '0.0' instead of a division by zero.
  expect(sharesOf(5, [{ status: 6, amount: null }]).every(({ percent }) => percent === '0.0')).toBe(true)
})

test.each([
  ['33.3', '33,3%'],
  ['50.0', '50%'],
  ['3.0', '3%'],
  ['2.9', ''],
])('a slice of %s per cent is labelled "%s"', (percent, label) => expect(percentLabel(percent)).toBe(label))

test('a number of documents takes two digits and never more than four signs', () => {
  expect([null, 0, 7, 10, 999, 1000].map(convertNumber)).toEqual([0, 0, '07', '10', '999', '999+'])
})

test('a stopped document of a partner has another status in its list', () => {
  expect([statusInList(5, 5), statusInList(5, 4), statusInList(1, 5)]).toEqual([0, 4, 5])
})
