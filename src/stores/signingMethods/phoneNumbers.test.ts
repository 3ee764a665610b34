/*
 * Checks which typed numbers are accepted and how they are rewritten for the service.
 */
import { expect, it } from 'vitest'
import { formatPhoneNumber, isVietnamesePhoneNumber } from '@/stores/signingMethods/phoneNumbers'

// Nine digits keep a leading 84 as their own: 841234567 becomes 84841234567. In 840912345678 the
// 84 goes first, then the 0.
it.each([
  ['0912345678', '84912345678'],
  ['912345678', '84912345678'],
  ['84912345678', '84912345678'],
  ['+84912345678', '84912345678'],
  ['(091)2345678', '84912345678'],
  ['091-234-5678', '84912345678'],
  ['841234567', '84841234567'],
  ['0841234567', '84841234567'],
  ['840912345678', '84912345678'],
])('%s is a phone number, known to the service as %s', (typed, sent) => {
  expect(isVietnamesePhoneNumber(typed)).toBe(true)
  expect(formatPhoneNumber(typed)).toBe(sent)
})

// Thirteen digits exceed the limit of twelve characters.
it.each(['', '09123456', '0912345678901', '09123456ab', '+84(912)345678'])('%s is none', (typed) =>
  expect(isVietnamesePhoneNumber(typed)).toBe(false),
)
