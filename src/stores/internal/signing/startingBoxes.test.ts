/*
 * Checks where a user's boxes stand when a document opens, for signers and for stamps, and how a
 * document's number is put together from its template. The cases vary the user's entry in the flow
 * and the contract around one fixed user and two files.
 */
import { expect, it } from 'vitest'
import type { FlowUser } from '@/stores/contractDetail/types'
import { numberByTemplate } from '@/stores/internal/signing/documentNumber'
import { startingBoxes } from '@/stores/internal/signing/startingBoxes'

/**
 * Files carry encoded ids, while boxes may name file 7 by its plain number; both have to be
 * recognised as the same.
 */
const encoded = (number: number) => btoa(`file:${number}`)
const FILES = [
  { id: encoded(7), fileName: 'a.pdf' },
  { id: encoded(8), fileName: 'b.pdf' },
]
/**
 * The case of another platform rests on this enterprise type together with the missing staff code.
 */
const user = { userId: '5', enterpriseId: '9', enterpriseType: 1, hasStaffCode: false } as const
const planned = (userId: string, page: number) => ({ fileId: FILES[0].id, userId, pageNumber: page, x: 10, y: 20 })

type Case = [string, Partial<FlowUser>, object, object[]]

it.each<Case>([
  [
    'the places that the document has for them, to be moved only by those who may',
    { role: 1, isResize: true },
    { signPositions: [planned('5', 3), planned('6', 1), planned(encoded(5), 4)] },
    [
      { pageNumber: 3, isFixed: true, checkMove: true },
      { pageNumber: 4, isFixed: true },
    ],
  ],
  ['a box on each file that waits for its place', { role: 1 }, {}, [{ x: 231, isFixed: false }, { checkMove: true }]],
  ['nothing to see for an approval', { role: 2 }, {}, [{ width: 0, isFixed: true }, { x: 1 }]],
  ['nothing to see where it is not wanted', { role: 3, isShowImageSignature: false }, {}, [{ width: 0 }, { y: 1 }]],
  ['nothing to see on another platform', { role: 1 }, { signPlatform: 'SAP_PARVELA' }, [{ width: 0 }, { height: 0 }]],
  [
    'the places of the number',
    { role: 6, isResize: true },
    { autoNumberPositions: [{ fileId: FILES[1].id, width: 220 }, { fileId: 7 }] },
    [{ width: 220, isFixed: true, checkMove: true }, { fileId: FILES[0].id }],
  ],
])('a signer starts with %s', (_, entry, contract, boxes) => {
  const situation = { user, files: FILES, contract: { id: 1, ...contract }, entry: { userId: '5', ...entry } }
  // The lists must agree in length, but only the named fields are compared. In the first case the
  // place of user 6 drops out, while the encoded 5 counts as user 5; without places there is one
  // box for each of the two files.
  expect(startingBoxes({ ...situation, isStamping: false })).toMatchObject(boxes)
})

it('a stamp stands where the document has one for its turn', () => {
  // Only the first fits a turn of role 4 and order 2: the second has order 1, and the third is
  // digital.
  const entities = [
    { id: 1, signType: 'image', fileId: 7, role: 4, order: 2, userId: 5 },
    { id: 2, signType: 'image', fileId: 7, role: 4, order: 1, userId: 5 },
    { id: 3, signType: 'digital', fileId: 7, role: 4, order: 2, userId: 5 },
  ]
  const entry = { userId: '5', role: 4, order: 2 }
  const situation = { user, files: FILES, contract: { id: 1 }, entry, isStamping: true }
  expect(startingBoxes({ ...situation, entities })).toMatchObject([{ id: 1, fileId: FILES[0].id, isFixed: true }])
  // Whoever stamps has no signature to show, but a stamp.
  const stamper = { ...entry, isShowImageSignature: false }
  // Without entities no stamp is planned, so the box waits for its place at x 231 instead of
  // shrinking to nothing.
  expect(startingBoxes({ ...situation, entry: stamper })[0]).toMatchObject({ isFixed: false, x: 231 })
})

const token = (configKey: string, configValue = configKey) => ({ configKey, configValue })
const box = (type: string, contractInput?: string) => ({
  metadata: JSON.stringify({ type }),
  content: JSON.stringify({ contractInput }),
})

// Metadata that is no JSON must be passed over, and what was typed counts only in a box of type
// CONTRACT_NUMBER, so the X of the date's box is missing from the second number.
it.each([
  ['with what was typed for it', [{ metadata: 'x' }, box('CONTRACT_NUMBER', 'X')], 'HD05032025XABC15'],
  ['without a place for the number', [box('CONTRACT_DATE', 'X')], 'HD05032025ABC15'],
])('a number follows its template %s', (_, boxes, number) => {
  // Token by token the first case gives HD, 05, 03, 2025, X, ABC and 15; the last key has no case
  // of its own and so yields the current number.
  const template = [
    token('CONFIG_INPUT', 'HD'),
    ...['DD', 'MM', 'YYYY', 'CONTRACT_INPUT'].map((key) => token(key)),
    token('SERVICE_TYPE_CODE', 'ABC'),
    token('NUMBER'),
  ]
  // Months count from 0 here, so 2 is March.
  expect(numberByTemplate({ template, currentNumberValue: 15 }, boxes, new Date(2025, 2, 5))).toBe(number)
})
