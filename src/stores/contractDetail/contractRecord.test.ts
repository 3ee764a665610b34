/*
 * Checks how approval positions at one place are merged and how a contract's dates are shaped for
 * display.
 */
import { expect, test } from 'vitest'
import { datesOf, mergeApprovals } from '@/stores/contractDetail/contractRecord'

const at = (signType: string, place: object = {}) => ({ id: signType, signType, fileId: 'f', pageNumber: 1, ...place })

// In the second case the image pairs with the digital one, the first of another type, so the
// combine is left alone and comes first.
test.each([
  [
    [at('digital'), at('image'), at('alone', { x: 5 })],
    ['alone', 'image'],
  ],
  [
    [at('image'), at('digital'), at('combine')],
    ['combine', 'image'],
  ],
  [
    [at('image', { positionX: 1 }), at('digital', { positionX: 2 })],
    ['image', 'digital'],
  ],
])('signatures at one place become one (%#)', (positions, kept) => {
  expect(mergeApprovals(positions).map(({ id }) => id)).toEqual(kept)
})

test('a contract without a term differs from one whose term is open', () => {
  expect(datesOf({ id: 1 })).toMatchObject({ showExDate: false, finishDate: undefined })
  // The key is present though its value is undefined, and its presence alone sets showExDate.
  expect(datesOf({ id: 1, expiredDate: undefined })).toMatchObject({ showExDate: true, expiredDate11: '' })
  expect(datesOf({ id: 1, finishDate: '2026-03-01T16:05:00', cancelTime: '2026-03-02T07:08:09' })).toMatchObject({
    finishDate: '16:05 01/03/2026',
    contractCancelTime: '02/03/2026 07:08:09',
  })
})
