/*
 * Checks which actions a user gets on an internal document, which task is asked for first, and
 * whether the signing flow still waits for signers. The permission functions take one plain
 * situation object, so no store or service is needed. A base situation describes an internal user
 * looking at somebody else's running document, and a case names just what differs from it. The
 * three tables feed allowedActions, leadOf and awaitsSetup in turn.
 */
import { expect, test } from 'vitest'
import { allowedActions, awaitsSetup, leadOf, type Situation } from '@/stores/internal/contractDetail/permissions'

/**
 * Written out as numbers instead of being taken from the shared constants, so a changed constant
 * makes cases fail.
 */
const [DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, STAMPING] = [1, 2, 3, 4, 5, 10]
const [SIGN, APPROVE, INITIAL] = [1, 2, 3]
/**
 * States of a person's entry in the flow. Cases also use 1 for an entry whose turn is still to
 * come.
 */
const [WAITING, DONE] = [2, 4]
const CREATED_LIST = 4

/**
 * The creator equals the user id in the base situation, which is what creatorRights compares.
 * Extra fields are spread last and so win over the defaults.
 */
const mine = (status: number, more = {}) => ({ id: 1, status, createdBy: 'me', enterpriseId: 'own', ...more })
const theirs = (status: number, more = {}) => mine(status, { createdBy: 'other', ...more })
const me = (role = SIGN, status = WAITING, more = {}) => ({ userId: 'me', role, status, ...more })
const partner = { userId: 'me', userType: 3, enterpriseId: 'own', enterpriseType: 2 } as const

/**
 * People lists start empty, so an action in a result comes from the entries or the contract that
 * its case adds.
 */
const situation = (more: Partial<Situation>): Situation => ({
  user: { userId: 'me', userType: 2, enterpriseId: 'own', enterpriseType: 1 },
  listType: 1,
  contract: theirs(PROCESSING),
  isCreatedEntType: 1,
  enterpriseSign: [],
  userSign: [],
  userSignCustomer: [],
  initialList: [],
  listMarkers: [],
  listProviderNumbers: [],
  ...more,
})

/**
 * The actions are the complete set expected to be allowed: an extra one fails the case just as a
 * missing one does.
 */
type Case = [what: string, situation: Partial<Situation>, actions: string[]]

const delegated = (authorizeSetupStatus: number) => ({ isAuthorizeSetup: true, authorizeSetupStatus })

// Signing and approving exclude each other, since ownTurns takes one entry from userSign and
// userSignCustomer together: with a waiting signature in the first and a waiting approval in the
// second, just the approval is expected. For stamps the user's last entry decides, so done then
// waiting allows stamping, and waiting then done does not.
test.each<Case>([
  ['own draft', { contract: mine(DRAFT) }, ['isStartSignFlow']],
  ['own draft, to be handed on', { contract: mine(DRAFT, delegated(1)) }, ['isStartSignFlow', 'isOXStartSignFlow']],
  ['a draft to set up', { contract: theirs(DRAFT, delegated(2)) }, ['isRefuseSetup']],
  ['a draft of a partner to set up', { contract: theirs(DRAFT, delegated(2)), isCreatedEntType: 2 }, []],
  ['the same, made for them', { contract: theirs(DRAFT, { ...delegated(2), supportCreatedBy: 'me' }) }, []],
  ['own running document', { contract: mine(PROCESSING) }, ['isCancelDocument']],

  ['to sign', { userSign: [me()] }, ['isSignDocument', 'isForwardDocument']],
  ['to sign, as a person', { userSign: [me()], user: { ...partner, userType: 5 } }, ['isSignDocument']],
  ['to approve', { userSign: [me(APPROVE)] }, ['isApproveDocument', 'isForwardDocument']],
  ['to initial', { initialList: [me(INITIAL)] }, ['isInitialDocument']],
  [
    'to approve now, and to sign later',
    { userSign: [me(APPROVE), me(SIGN, 1)] },
    ['isApproveDocument', 'isForwardDocument'],
  ],
  [
    'approved, and to sign now',
    { userSign: [me(APPROVE, DONE), me()], userSignCustomer: [me(APPROVE, 1)] },
    ['isSignDocument', 'isForwardDocument'],
  ],
  ['signed', { userSign: [me(SIGN, DONE)] }, []],
  [
    'signed, and to approve for the partner',
    { userSign: [me()], userSignCustomer: [me(APPROVE)] },
    ['isApproveDocument', 'isForwardDocument'],
  ],
  ['refused by somebody', { contract: theirs(REJECTED), userSign: [me()], initialList: [me(INITIAL)] }, []],
  [
    'a document that could not be read',
    { contract: { id: '', status: 0 }, userSign: [me()], listProviderNumbers: [me()] },
    [],
  ],

  ['to stamp', { contract: theirs(STAMPING), listMarkers: [me(0, DONE), me()] }, ['isShowStamp']],
  ['stamped', { contract: theirs(STAMPING), listMarkers: [me(), me(0, DONE)] }, []],
  ['own, finished without a stamp', { contract: mine(FINISHED) }, ['isShowTransferStamp']],
  ['the same, when nobody knows who stamps', { contract: mine(FINISHED), signersMissing: 'lost' }, []],
  ["somebody's, finished without a stamp", { contract: theirs(FINISHED) }, []],
  [
    'the same among the documents created',
    { contract: theirs(FINISHED), listType: CREATED_LIST },
    ['isShowTransferStamp'],
  ],
  ['the same for a partner', { contract: mine(FINISHED), listType: CREATED_LIST, user: partner }, []],
  ['own, refused by the stamper', { contract: mine(12), listMarkers: [{ userId: 'x' }] }, ['isShowAddUserMarker']],

  ['to be numbered', { contract: theirs(FINISHED), listProviderNumbers: [me()] }, ['isShowGrantingNumber']],
  ['cancelled before it was numbered', { contract: theirs(CANCELLED), listProviderNumbers: [me()] }, []],
  [
    'received from a partner, to set up',
    { contract: theirs(DRAFT, { enterpriseId: 'other' }), userAuthorizeSetup: me(), listType: 10 },
    ['isShowChangeCreatedSide'],
  ],
])('%s', (_, more, actions) => {
  // Reduces the flags to the names of those that are true.
  const found = Object.entries(allowedActions(situation(more))).filter(([, isAllowed]) => isAllowed)
  // Both sides are sorted because the order of the flags has no meaning. The expected list is
  // copied first, as sort changes an array in place.
  expect(found.map(([action]) => action).sort()).toEqual([...actions].sort())
})

const withCertificate = { isSignDigitalCertificate: true }
const fromSap = { signPlatform: 'SAP_PARVELA' }

// Without a role, leadOf must return nothing. The platform lock holds back a signature but not an
// approval, and applies to internal users alone, so a partner still signs. An approval and
// initials share the role 'initial'; the certificate in the entry shows which was taken.
test.each<[what: string, situation: Partial<Situation>, role?: string, entry?: object]>([
  ['a signature before initials', { userSign: [me()], initialList: [me(INITIAL)] }, 'sign', me()],
  [
    'initials with a certificate before an approval without',
    { userSign: [me(APPROVE)], initialList: [me(INITIAL, WAITING, withCertificate)] },
    'initial',
    withCertificate,
  ],
  ['a number', { listProviderNumbers: [me()] }, 'grantNumber', me()],
  ['no signature on a document that is signed elsewhere', { contract: theirs(PROCESSING, fromSap), userSign: [me()] }],
  ['an approval there', { contract: theirs(PROCESSING, fromSap), userSign: [me(APPROVE)] }, 'initial'],
  [
    'a signature there, from a partner',
    { contract: theirs(PROCESSING, fromSap), userSign: [me()], user: partner },
    'sign',
  ],
])('asks first for %s', (_, more, role, entry = {}) => {
  const lead = leadOf(situation(more))
  expect(lead?.role).toBe(role)
  // An expected lead that is absent has already failed on its role. The entry is matched in part,
  // so an omitted one accepts whatever leads.
  if (lead) expect(lead.entry).toMatchObject(entry)
})

/**
 * Status 6 is not PROCESSING, which is 2, so it counts as a turn through the other status that
 * awaitsSetup accepts.
 */
const turn = { enterpriseId: 'own', status: 6 }

// For a partner awaitsSetup looks in userSignCustomer, so the signer in userSign does not end the
// waiting there.
test.each<[what: string, situation: Partial<Situation>, isAwaited: boolean]>([
  ['nobody signs yet', { enterpriseSign: [turn] }, true],
  ['somebody signs', { enterpriseSign: [turn], userSign: [me()] }, false],
  [
    "only the other side's people are known to a partner",
    { enterpriseSign: [turn], userSign: [me()], user: partner },
    true,
  ],
  ["it is the other side's turn", { enterpriseSign: [{ ...turn, enterpriseId: 'x' }] }, false],
])('tells whether the signing flow waits to be set up: %s', (_, more, isAwaited) => {
  expect(awaitsSetup(situation(more))).toBe(isAwaited)
})
