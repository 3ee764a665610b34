/*
 * Runs the text helpers through tables of input and expected result. The first table pairs each
 * function with its own cases, including missing and wrongly typed input; the second tries tax
 * codes against the check digit and the branch rule.
 */
import { expect, test } from 'vitest'
import * as text from '@/core/text'

test.each([
  [
    text.capitalizeFirst,
    [
      ['  HỢP đồng ', 'Hợp đồng'],
      ['ẢNH của Veluna quá 2MB', 'Ảnh của Veluna quá 2MB'],
      ['đ', 'Đ'],
      ['  ', ''],
      [5, ''],
    ],
  ],
  [
    text.removeVietnameseAccents,
    [
      ['Đường Nguyễn Huệ', 'duong nguyen hue'],
      [undefined, ''],
    ],
  ],
  [
    text.filterAllowedCharacters,
    [
      ['Đã ký ❤️ 😀🇻🇳, 100%!', 'Đã ký  , 100%!'],
      ['👩‍💻 ổn', ' ổn'],
      [null, ''],
    ],
  ],
  [
    text.decodeBase64,
    [
      ['eyJhIjoxfQ==', '{"a":1}'],
      ['eyJh\nIjox\r\nfQ', '{"a":1}'],
      ['/+8=', '\xff\xef'],
      ['YWJjZ', 'abc'],
      ['', ''],
    ],
  ],
  [
    text.validateOTP,
    [
      [undefined, 1],
      ['', undefined],
      [' 1234567890 ', undefined],
      ['12345678901', 2],
    ],
  ],
  [
    text.decodeId,
    [
      ['Y3VzdG9tZXI6MToxMg==', 12],
      ['YWJj', null],
    ],
  ],
])('%o', (change, cases) => {
  // The input is compared along with the result, so that a failure shows which case broke.
  for (const [from, to] of cases) expect([from, change(from as never)]).toEqual([from, to])
})

// For 2003004006 the weighted sum is 62 + 57 + 28 = 147, the remainder by 11 is 4, and 10 - 4
// gives the last digit 6. Ten zeros fail because 10 - 0 is never a single digit.
test.each([
  ['', 'both', true],
  ['2003004006', 'both', true],
  ['2003004007', 'both', false],
  ['2003004006-001', 'both', true],
  ['2003004006-01', 'both', false],
  ['20030040061', 'both', false],
  ['200300400', 'both', false],
  ['20030O4006', 'both', false],
  ['0000000000', 'both', false],
  ['2003004006', '13', false],
  ['2003004006-001', '13', true],
  ['2003004006', undefined, true],
])('tax code "%s" of type %s', (value, type, valid) => {
  expect(text.validateTaxCodePattern({ value, type })).toBe(valid)
})
