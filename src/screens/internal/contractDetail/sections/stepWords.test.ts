/*
 * Pins the text keys that the word functions give for combinations of document and step status,
 * and the way entries and people are matched by enterprise. The first table builds entries from
 * bare statuses for `partyWord`, the second sets the results of the other word functions beside
 * the expected keys, and the last test passes the groups of `partiesOf` on to `peopleOf`.
 */
import { expect, it } from 'vitest'
import {
  initiallerWord,
  numberWord,
  partiesOf,
  partyWord,
  peopleOf,
  personWord,
  setupWord,
  stamperWord,
} from '@/screens/internal/contractDetail/sections/stepWords'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

/**
 * These count for documents only. In a step the same number can mean something else: 5 is a
 * cancelled document, but a withdrawn entry.
 */
const [DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED] = [1, 2, 3, 4, 5]
const [SIGN, APPROVE] = [1, 2]
const own = { enterpriseSignIdInFlow: 'a', enterpriseIdLogin: 'b' }

// Mixed statuses fix which one wins: `[3, 5]` tells of the withdrawal although the refusal stands
// first, and `[2, 3]` of the refusal although one entry still waits. In `[undefined, 4]` the
// missing status is ignored, while `[4, 9]` falls back to the first entry because 9 is unknown.
it.each<[document: number, statuses: (number | undefined)[], word: string, more?: Partial<Party>]>([
  [REJECTED, [4, 2], 'progressUser.stopProcessing'],
  [CANCELLED, [6], 'progressUser.stopProcessing'],
  [CANCELLED, [4], 'listContract.completedSignatureInternal'],
  [PROCESSING, [3, 5], 'progressContract.cancelled'],
  [PROCESSING, [2, 3], 'progressContract.denied2'],
  [PROCESSING, [6, 2], 'progressContract.waitForSigningFlowSetup'],
  [PROCESSING, [6], 'progressContract.processing', { enterpriseId: 'c' }],
  [PROCESSING, [4, 2], 'listContract.waitingSignatureInternal'],
  [PROCESSING, [2], 'listContract.waitingInitial', { role: APPROVE }],
  [PROCESSING, [4, 1], 'progressContract.unprocessed'],
  [PROCESSING, [undefined, 4], 'listContract.completedSignatureInternal'],
  [PROCESSING, [undefined], 'progressContract.unprocessed'],
  [PROCESSING, [4, 9], 'listContract.completedInitial', { role: APPROVE }],
  [PROCESSING, [9], ''],
])('in a document of status %i, an enterprise with entries of %j is told by "%s"', (document, statuses, word, more) => {
  // `more` is spread last so that a row can replace the enterprise or add a role.
  const entries = statuses.map((status): Party => ({ enterpriseId: 'a', status, ...more }))
  expect(partyWord(document, entries, own)).toBe(word)
})

const person = (status: number, role?: number): FlowUser => ({ userId: 'u', status, role })

// The calls run while the table is built, so each test merely compares two strings and is titled
// with the word that came out.
it.each([
  [personWord(CANCELLED, person(2, SIGN)), 'progressUser.stopProcessing'],
  [personWord(CANCELLED, person(4, SIGN)), 'listContract.completedSignatureInternal'],
  [personWord(PROCESSING, person(4, APPROVE)), 'listContract.completedInitial'],
  [personWord(PROCESSING, person(6, SIGN)), 'progressContract.connecting'],
  [initiallerWord(person(4)), 'progressContract.approvedInternal'],
  [initiallerWord(person(7)), ''],
  [stamperWord(PROCESSING, person(1)), 'listContract.notStamping'],
  [stamperWord(FINISHED, person(1)), 'progressUser.stopProcessing'],
  [stamperWord(CANCELLED, person(2)), 'progressUser.stopProcessing'],
  [stamperWord(FINISHED, person(5)), 'home.refuseToStamp'],
  [numberWord(PROCESSING, person(2)), 'progressContract.issuingNumbers'],
  [numberWord(CANCELLED, person(2)), 'progressUser.stopProcessing'],
  [numberWord(CANCELLED, person(4)), 'progressContract.numberAssigned'],
  [setupWord(person(DRAFT)), 'progressContract.unprocessed'],
  [setupWord(person(3)), 'progressContract.cancelled'],
])('%s', (word, expected) => expect(word).toBe(expected))

it('tells the people of an enterprise by its entries, else by the enterprise', () => {
  const entries: Party[] = [
    { enterpriseId: 'a', contractEnterpriseId: 1, enterpriseType: 1 },
    { enterpriseId: 'b', contractEnterpriseId: 2, enterpriseType: 2 },
    { enterpriseId: 'a', contractEnterpriseId: 3, enterpriseType: 1 },
  ]
  const [a, b] = partiesOf(entries)
  expect([a.length, b.length]).toEqual([2, 1])
  // `named` points to entry 3 of the internal enterprise `a` and so displaces `late`, who is known
  // only by the enterprise. With `late` alone, the match by enterprise steps in.
  const people: FlowUser[] = [
    { userId: 'late', enterpriseSignId: 'a' },
    { userId: 'named', contractEnterpriseId: 3 },
    { userId: 'partner', enterpriseSignId: 'b' },
  ]
  const names = (party: Party[], from = people) => peopleOf(party, from).map(({ userId }) => userId)
  expect([names(a), names(a, people.slice(0, 1)), names(b)]).toEqual([['named'], ['late'], ['partner']])
})
