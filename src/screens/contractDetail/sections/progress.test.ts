/*
 * Checks the rules that turn numeric statuses into text keys, choose the view of a party and grant
 * signing links. The cases share a few small fixtures and spread them with one or two fields
 * changed, so a change to a fixture reaches many expectations. No store or component is involved;
 * the functions get plain objects.
 */
import { expect, it } from 'vitest'
import { AccountType, ContractStatus, ContractUserRole } from '@/core/constants'
import {
  approverWord,
  confirmerWord,
  hasSignLink,
  partyView,
  partyWord,
  signerWord,
  STEP,
} from '@/screens/contractDetail/sections/progress'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

const { PROCESSING, CANCELLED, FINISHED } = ContractStatus
const { SIGN, APPROVE } = ContractUserRole
const { STOPPED, WAITING, REFUSED, DONE, CONNECTING } = STEP
/**
 * Two different ids, because isOwn accepts either one: 'mine' serves the party cases and 'login'
 * the confirmer case.
 */
const own = { enterpriseSignIdInFlow: 'mine', enterpriseIdLogin: 'login' }
const mine: Party = { enterpriseId: 'mine' }
const other: Party = { enterpriseId: 'other', isCreatedSide: true }
const person: FlowUser = { userId: 'u' }

it('words the steps of parties, signers, approvers and confirmers', () => {
  // Results and expected keys are matched by position, so a new case must go in at the same place
  // in both lists. Status 8 has no word and gives an empty string, as does an approver with
  // CONNECTING.
  expect([
    partyWord(CANCELLED, { status: CONNECTING }, own),
    partyWord(PROCESSING, { ...mine, status: CONNECTING }, own),
    partyWord(PROCESSING, { ...other, status: CONNECTING }, own),
    partyWord(PROCESSING, { status: 8 }, own),
    signerWord(CANCELLED, { ...person, status: WAITING }),
    signerWord(PROCESSING, { ...person, status: CONNECTING }),
    signerWord(FINISHED, { ...person, status: CONNECTING }),
    signerWord(FINISHED, { ...person, status: DONE, role: APPROVE }),
    approverWord({ ...person, status: STOPPED }),
    approverWord({ ...person, status: DONE, role: SIGN }),
    approverWord({ ...person, status: CONNECTING }),
    confirmerWord(PROCESSING, { userId: 'u', status: CONNECTING, enterpriseId: 'login' }, own),
  ]).toEqual([
    'progressUser.stopProcessing',
    'progressContract.waitForSigningFlowSetup',
    'progressContract.processing',
    '',
    'progressUser.stopProcessing',
    'progressUser.daemonProcessing',
    'progressContract.connecting',
    'progressContract.approved',
    'progressUser.stopProcessing',
    'progressContract.completed2',
    '',
    'progressContract.waitForSigningFlowSetup',
  ])
})

const { AUTHENTICATION: ATTESTED, NOT_ATTESTED } = AccountType
/**
 * The outcome needs both flags here: isSignNoLogin makes the link count for a party that is not
 * the viewer's own, and isSignedAnonymous lets its status be read as signed or refused.
 */
const byLink = { isSignNoLogin: true, isSignedAnonymous: true }
// Each row holds a title, the party, the viewer's account type, the approvers and the expected
// view. Several rows differ only in the account type: the same approver yields 'approvers' for
// NOT_ATTESTED but 'party' for ATTESTED.
it.each<[string, Party, number, FlowUser[], object]>([
  ['own signers', mine, ATTESTED, [], { kind: 'signers' }],
  [
    'own flow to set up',
    { ...mine, isSignedAnonymous: false, status: CONNECTING },
    ATTESTED,
    [],
    { kind: 'flowSetup' },
  ],
  ['own refusal by link', { ...mine, ...byLink, status: REFUSED }, ATTESTED, [], { kind: 'party', byLink: 'refused' }],
  ['approvers', other, NOT_ATTESTED, [person], { kind: 'approvers' }],
  ['no approvers for attested accounts', other, ATTESTED, [person], { kind: 'party' }],
  ['the other side', { ...other, isCreatedSide: false }, NOT_ATTESTED, [], { kind: 'contact' }],
  ['a link still open', { ...other, isSignNoLogin: true }, ATTESTED, [], { kind: 'party', showsLink: true }],
  ['signed by link', { ...other, ...byLink, status: DONE }, ATTESTED, [], { kind: 'party', byLink: 'signed' }],
  ['signed by link, seen unattested', { ...other, ...byLink, status: DONE }, NOT_ATTESTED, [], { kind: 'nothing' }],
])('shows of a party: %s', (_, party, enterpriseType, approvers, view) => {
  // toMatchObject compares only the keys listed in the row, so a 'signed' row passes although the
  // view also carries showsLink: false.
  expect(partyView(party, { enterpriseType, own, approvers })).toMatchObject(view)
})

it('gives signing links to the author only, while the party is at work', () => {
  // Meets every condition at once, so each refusal below comes from the single thing that its line
  // changes.
  const party = { ...other, status: WAITING, isSignNoLogin: true }
  expect(hasSignLink(PROCESSING, party, true)).toBe(true)
  expect(hasSignLink(PROCESSING, party, false)).toBe(false)
  expect(hasSignLink(CANCELLED, party, true)).toBe(false)
  expect(hasSignLink(PROCESSING, { ...party, isSignNoLogin: false }, true)).toBe(false)
  // Role 7 needs the approver's own status to be 2, so DONE (4) ends the link although the party
  // is still waiting.
  expect(hasSignLink(PROCESSING, party, true, { ...person, role: 7, status: DONE })).toBe(false)
  // For the role SIGN the approver's own status is not looked at; the party's WAITING is enough.
  expect(hasSignLink(PROCESSING, party, true, { ...person, role: SIGN, status: DONE })).toBe(true)
})
