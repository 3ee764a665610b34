/*
 * Checks which actions a contract offers, by a table of situations. Each case replaces some parts
 * of a base situation, in which "me" looks at an own draft with one file, and names the actions
 * that must come out true. Whatever a case doesn't name must be false, so an action too many fails
 * it as surely as one too few.
 */
import { expect, test } from 'vitest'
import { allowedActions } from '@/stores/contractDetail/permissions'

const DRAFT = 1
const PROCESSING = 2
const WAITVERIFY = 9

/**
 * Plain numbers instead of the app's constants, so the expectations don't move along when a
 * constant changes.
 */
const [SIGN, APPROVE, INITIAL] = [1, 2, 3]

const mine = (status: number, more = {}) => ({ id: 1, status, typeId: 1, createdBy: 'me', ...more })
const theirs = (status: number, more = {}) => mine(status, { createdBy: 'other', ...more })
/**
 * Only an entry in PROCESSING still waits for an answer. With status 4, as in "confirmed before",
 * it no longer counts as asked, and the confirm button stays away.
 */
const asked = (userId: string, status = PROCESSING) => ({ userApproves: [{ userId, status }] })
const me = (role: number, status = PROCESSING) => ({ userId: 'me', role, status })

/**
 * The parts of a situation replace those of the base whole and are not merged, so a case that
 * gives a `user` has to give all three of its fields.
 */
type Case = [what: string, situation: Partial<Parameters<typeof allowedActions>[0]>, actions: string[]]

/**
 * Of several entries in PROCESSING the last one decides: SIGN followed by APPROVE, both with
 * status 2, allows approving and not signing. When the SIGN entry has status 1 it isn't the user's
 * turn for it yet, so APPROVE counts although it stands first. A draft with `typeId` 0 can be
 * edited with one file but not with two.
 */
const cases: Case[] = [
  ['own draft', { contract: mine(DRAFT) }, ['isStartSignFlow', 'isEditContract']],
  ['own draft, from another list', { contract: mine(DRAFT), listType: 5 }, ['isStartSignFlow']],
  ['draft of a template', { contract: mine(DRAFT, { typeId: 0 }) }, ['isStartSignFlow', 'isEditContract']],
  ['draft of a template in two files', { contract: mine(DRAFT, { typeId: 0 }), fileCount: 2 }, ['isStartSignFlow']],
  ["a partner's draft", { contract: theirs(DRAFT), userSign: [me(SIGN, 1)] }, []],
  ['own running contract', { contract: mine(PROCESSING) }, ['isCancelDocument']],
  ['own contract, nobody asked to confirm', { contract: mine(WAITVERIFY) }, ['isCancelDocument', 'isSignProcess']],
  [
    'own contract that somebody confirms',
    { contract: mine(WAITVERIFY, asked('other')) },
    ['isCancelDocument', 'isCancelConfirmProcess', 'isSignProcessAgain'],
  ],
  ['the same from the confirmations', { contract: mine(WAITVERIFY, asked('other')), listType: 9 }, []],
  ['asked to confirm', { contract: theirs(WAITVERIFY, asked('me')), listType: 9 }, ['isButtonSignConfirm']],
  ['confirmed before', { contract: theirs(WAITVERIFY, asked('me', 4)), listType: 9 }, []],
  ['to sign', { contract: theirs(PROCESSING), userSign: [me(SIGN)] }, ['isSignDocument', 'isForwardDocument']],
  [
    'to sign, as a customer',
    { contract: theirs(PROCESSING), userSign: [me(SIGN)], user: { userId: 'me', userType: 5, enterpriseType: 2 } },
    ['isSignDocument'],
  ],
  [
    'the last of several parts',
    { contract: theirs(PROCESSING), userSign: [me(SIGN), me(APPROVE)] },
    ['isApproveDocument', 'isForwardDocument'],
  ],
  [
    'to approve now, and to sign later',
    { contract: theirs(PROCESSING), userSign: [me(APPROVE), me(SIGN, 1)] },
    ['isApproveDocument', 'isForwardDocument'],
  ],
  ['signed', { contract: theirs(PROCESSING), userSign: [me(SIGN, 4)] }, []],
  ['refused by somebody', { contract: theirs(3), userSign: [me(SIGN)], initialList: [me(INITIAL)] }, []],
  ['to initial', { contract: theirs(PROCESSING), initialList: [me(INITIAL)] }, ['isInitialDocument']],
  ['digitised', { contract: theirs(8), isDigitised: true }, ['isSignDocument']],
]

test.each(cases)('%s', (_, situation, actions) => {
  // The case is spread last so that it wins over the base. List type 4 stands for the user's own
  // contracts here: editing a draft and taking back a confirmation both depend on it.
  const allowed = allowedActions({
    user: { userId: 'me', userType: 1, enterpriseType: 2 },
    listType: 4,
    contract: mine(DRAFT),
    isDigitised: false,
    fileCount: 1,
    userSign: [],
    initialList: [],
    ...situation,
  })
  const found = Object.entries(allowed).filter(([, isAllowed]) => isAllowed)
  // Sorted on both sides, since the order of the actions means nothing. `sort` works in place,
  // hence the copy, which leaves the table of cases as written.
  expect(found.map(([action]) => action).sort()).toEqual([...actions].sort())
})
