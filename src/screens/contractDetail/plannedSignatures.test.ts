import { expect, test } from 'vitest'
import { plannedSignatures } from '@/screens/contractDetail/plannedSignatures'

const own = { enterpriseId: 1, enterpriseName: 'Minh An', isCreatedSide: true }
const partner = { enterpriseId: 2, enterpriseName: 'Sao Mai', isCreatedSide: false }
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
  const planned = plannedSignatures([{ fileId: 'A', ...position }], 'A', { enterpriseSign, userSign: users })
  expect(planned.map(({ name }) => name)).toEqual(names)
})
