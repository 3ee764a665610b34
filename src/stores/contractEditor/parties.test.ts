/*
 * These tests pin down how the lists of parties and signers are ordered, and how a party and its
 * signature boxes pass to a new holder. Most cases run plain data through one function. Two go
 * further: one edits a step in the party list and checks that the sent order follows, the other
 * moves boxes with `positionsWith` and looks them up through the party that `partyWith` made from
 * the same holder. The last tests fix which contact details are refused, and with which text key.
 */
import { expect, it } from 'vitest'
import { emailFault, phoneFault } from '@/stores/contractEditor/contact'
import { partyWith, positionsWith } from '@/stores/contractEditor/owners'
import { partiesWith, peopleToSend, positionsOf, ranked } from '@/stores/contractEditor/parties'
import type { Holder, SigningParty } from '@/stores/contractEditor/types'

const [SIGNER, APPROVER, INITIAL] = [1, 2, 3]
const person = (userId: string, role: number, order: number, enterpriseSignId = 'own') => ({
  userId,
  role,
  order,
  enterpriseSignId,
})

it('closes the gaps between steps and keeps those together who share one', () => {
  // The orders 1, 3, 3 and 7 become 1, 2, 2 and 3. The sort is stable, so ids 0 and 2, which share
  // a step, stay as they came in.
  expect(ranked([3, 1, 3, 7].map((order, id) => ({ id, order })))).toEqual([
    { id: 1, order: 1 },
    { id: 0, order: 2 },
    { id: 2, order: 2 },
    { id: 3, order: 3 },
  ])
})

it.each([
  ['approvers before signers', [2, 2, 5], [1, 1], [1, 1, 2, 3, 4]],
  ['signers alone, from the second step on', [], [4, 1], [2, 3]],
])('sends %s', (_, approvers, signers, steps) => {
  // Approvers at 2, 2 and 5 are ranked 1, 1 and 2, so the two signers follow at 3 and 4 although
  // both were given 1. Without approvers the count starts from 1, which gives the signers 2 and 3.
  // The person with the third role appears in neither result.
  const people = [
    ...approvers.map((order, i) => person(`a${i}`, APPROVER, order)),
    ...signers.map((order, i) => person(`s${i}`, SIGNER, order)),
    person('i', INITIAL, 1),
  ]
  expect(peopleToSend(people, []).map(({ order }) => order)).toEqual(steps)
})

it('gives each party its own people, and sends the steps that the user gave them', () => {
  const people = [person('b', SIGNER, 5), person('c', SIGNER, 5), person('x', SIGNER, 1, 'other')]
  const parties = partiesWith(
    [
      { enterpriseId: 'partner', order: 2 },
      { enterpriseId: 'own', isCreatedSide: true, order: 1 },
      { customerId: 'person', order: 3 },
    ],
    people,
  )
  expect(parties.map((it) => it.usersSign.map(({ userId }) => userId))).toEqual([['b', 'c'], [], []])
  // The signers came in with order 5, but `partiesWith` put both at 1. Moving b to 2 therefore
  // leaves c first, which shows that the step in the party list wins over the one in `people`.
  parties[0].usersSign[0].order = 2
  expect(peopleToSend(people.slice(0, 2), parties).map(({ userId }) => userId)).toEqual(['c', 'b'])
})

const party = (more: Partial<SigningParty>): SigningParty => ({ order: 2, usersSign: [], usersApprove: [], ...more })
const company = party({ enterpriseId: 'e1', customerId: 'c1', customerType: 10001, customerTypeEdit: 10001 })
const human = party({ customerId: 'c1', customerType: 10000, customerTypeEdit: 10000 })
const holder = (more: Partial<Holder>): Holder => ({ id: 1, name: 'Mới', customerType: 10001, ...more })
const newCompany = holder({ enterpriseId: 'e2', customerId: 'c2' })
const newHuman = holder({ customerId: 'c2', customerType: 10000 })

it.each([
  ['company', 'company', company, newCompany, true, { enterpriseId: 'e2', customerId: 'c2' }],
  ['company', 'company', company, newCompany, false, { enterpriseId: 'e2', customerId: null }],
  ['company', 'person', company, newHuman, true, { enterpriseId: null, customerId: 'c2' }],
  ['company', 'person', company, newHuman, false, { enterpriseId: null, customerId: 'c2' }],
  ['person', 'company', human, newCompany, true, { enterpriseId: 'e2', customerId: null }],
  ['person', 'company', human, newCompany, false, { enterpriseId: 'e2', customerId: 'c2' }],
  ['person', 'person', human, newHuman, false, { enterpriseId: null, customerId: 'c2' }],
])('the box of a %s goes to a %s that takes its place', (_, __, before, next, isVerified, owner) => {
  // The first box is the party's own and names it by enterprise if it has one, otherwise by
  // customer. The second has no owner and the third belongs to someone else, so both must come
  // back unchanged.
  const boxes = [
    { fileId: 'f', enterpriseId: before.enterpriseId ?? null, customerId: before.enterpriseId ? null : 'c1' },
    { fileId: 'f', enterpriseId: null, customerId: null },
    { fileId: 'f', enterpriseId: 'own', customerId: null },
  ]
  const moved = positionsWith(boxes, before, next, isVerified)
  expect(moved).toEqual([{ fileId: 'f', ...owner }, boxes[1], boxes[2]])
  // What is saved finds the box again.
  expect(positionsOf([partyWith(before, next, isVerified)], moved)).toHaveLength(1)
})

it('a party created for a person stays one, whoever holds it', () => {
  // `customerType` stays with the party, while `customerTypeEdit` follows the new holder.
  expect(partyWith(human, newCompany, true)).toMatchObject({ customerType: 10000, customerTypeEdit: 10001, order: 2 })
})

it.each([
  ['0', undefined],
  ['84', undefined],
  ['0912345678', undefined],
  ['84912345678', undefined],
  ['', 'addCustomer.phoneError'],
  ['012345678', 'editContract.validatePhone'],
  ['+84912345678', 'editContract.validatePhone'],
])('the phone number %j: %s', (phone, fault) => {
  expect(phoneFault(phone)).toBe(fault)
})

// The third value shows that an address that may be left out is still checked once something is
// entered.
it('only attested enterprises need an e-mail address of their partners', () => {
  expect([emailFault('', true), emailFault('', false), emailFault('a@b', false)]).toEqual([
    'addCustomer.emailError',
    undefined,
    'editContract.validateEmail',
  ])
})
