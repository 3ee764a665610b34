/*
 * Checks how shares are told apart by partner and when an edited list may be saved, using plain
 * records and no service.
 */
import { expect, it } from 'vitest'
import { canSave, shareFromService, shareWithFound } from '@/stores/contractActions/sharing'

/**
 * One customer and one enterprise, so both kinds of key occur.
 */
const saved = [
  shareFromService({ id: 7, customerId: 70, receiveName: 'An Khang', permission: 'FILE' }),
  shareFromService({ id: 8, enterpriseId: 80, receiveName: 'Sao Mai', permission: 'FULL' }),
]
const [first, second] = saved

it('knows a partner by who it is, and gives a found one no number of a saved share', () => {
  const found = shareWithFound({ customerId: 70, name: 'An Khang' })
  expect(found).toMatchObject({ id: null, key: first.key, permission: 'FILE' })
  // 7 is the number of the saved share, not of its customer, and must not match.
  expect(shareWithFound({ customerId: 7 }).key).not.toBe(first.key)
  // The same number 70 as an enterprise gives `enterprise-70`, not `customer-70`.
  expect(shareWithFound({ enterpriseId: 70 }).key).not.toBe(first.key)
})

it.each([
  ['nothing shared', [], [], false],
  ['nothing changed', saved, saved, false],
  ['another order', [second, first], saved, false],
  ['another permission', [{ ...first, permission: 'FULL' as const }, second], saved, true],
  ['one taken away', [first], saved, true],
  ['one replaced', [first, shareWithFound({ customerId: 90 })], saved, true],
  ['all taken away', [], saved, false],
])('%s: can be saved or not', (_, shares, before, expected) => {
  expect(canSave(shares, before)).toBe(expected)
})
