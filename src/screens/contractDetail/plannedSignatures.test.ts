/*
 * Checks which name stands at each planned signature, first for positions that carry their
 * signer's ids, then for signatures from a template. The parties and users below are shared by
 * both tables. An empty name and an empty list mean different things here: the first keeps the
 * place without a name, the second drops the place.
 */
import { expect, test } from 'vitest'
import { plannedSignatures, templateSignatures } from '@/screens/contractDetail/plannedSignatures'

const own = { enterpriseId: 1, enterpriseName: 'Minh An', isCreatedSide: true }
const partner = { enterpriseId: 2, enterpriseName: 'Sao Mai', isCreatedSide: false }
/**
 * The empty `enterpriseId` is what sends the lookup to `customerId`.
 */
const person = { enterpriseId: '', customerId: 'c3', enterpriseName: 'Lý Thanh Tùng', isCreatedSide: false }
const enterpriseSign = [own, partner, person]
const userSign = [{ userId: 'u1', userName: 'Cao Thị Ngọc Ánh', enterpriseSignId: 1 }]

test.each([
  ['a colleague', { enterpriseId: 1, userId: 'u1' }, userSign, ['Cao Thị Ngọc Ánh']],
  ['a colleague who is not known', { enterpriseId: 1, userId: 'u9' }, userSign, ['']],
  ['the own enterprise, before its signers are chosen', { enterpriseId: 1 }, [], ['Minh An']],
  ['a partner', { enterpriseId: 2, userId: 'u1' }, userSign, ['Sao Mai']],
  ['a person without an enterprise', { customerId: 'c3' }, userSign, ['Lý Thanh Tùng']],
  ['nobody of this contract', { enterpriseId: 7 }, userSign, []],
  ['another file', { enterpriseId: 2, fileId: 'B' }, userSign, []],
])('the place of %s has its name', (_whose, position, users, names) => {
  // `position` is spread last, so the case with `fileId: 'B'` replaces the 'A' and finds nothing
  // in file A.
  const planned = plannedSignatures([{ fileId: 'A', ...position }], 'A', { enterpriseSign, userSign: users })
  expect(planned.map(({ name }) => name)).toEqual(names)
})

test.each([
  ['a partner', { customerId: 'c3' }, 'CUSTOMER', 'Lý Thanh Tùng'],
  ['a partner who is not chosen yet', {}, 'CUSTOMER', 'Bên B'],
  ['an approver', { userId: 'u2' }, 'ENTERPRISEAPPROVER', 'Vũ Đức Long'],
  ['the creating side', {}, 'ENTERPRISE', 'Cao Thị Ngọc Ánh'],
])("a template's signature of %s stands at its place, with its name", (_whose, signer, object, name) => {
  // Only position 5 has an entry in `signPositions`; position 6 must vanish. The zeros here must
  // give way to the 10 and 20 found there, while page 2 is kept.
  const positions = [
    { signaturePositionId: 5, page: 2, x: 0, y: 0 },
    { signaturePositionId: 6, page: 1, x: 0, y: 0 },
  ]
  const contract = {
    signatures: [{ ...signer, signature: { object, name: 'Bên B', positions } }],
    signPositions: [{ signPositionId: 5, fileId: 'A', x: 10, y: 20 }],
  }
  const users = [
    { ...userSign[0], role: 1 },
    { userId: 'u2', userName: 'Vũ Đức Long', role: 2 },
  ]
  const planned = templateSignatures(contract, 'A', { enterpriseSign, userSign: users })
  expect(planned).toEqual([expect.objectContaining({ pageNumber: 2, x: 10, y: 20, name })])
  // Without any places the signatures are left out, and nothing throws.
  const unplaced = { ...contract, signPositions: null as never }
  expect(templateSignatures(unplaced, 'A', { enterpriseSign, userSign: users })).toEqual([])
})
