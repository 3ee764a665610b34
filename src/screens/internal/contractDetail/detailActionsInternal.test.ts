/*
 * Checks which actions detailBarInternal offers to whom, and what pressing them does. A real Store
 * is filled with a user and a document, so the rights and the lead are worked out by the stores
 * and not faked. Only the navigation and the two callbacks are mocks.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { Navigation } from '@/core/navigationRef'
import { Store } from '@/core/store'
import { detailBarInternal } from '@/screens/internal/contractDetail/detailActionsInternal'
import type { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'

const [SIGN, APPROVE, INITIAL] = [1, 2, 3]
/**
 * Builds a flow entry of the signed-in user; the userId has to match that of loginStore for the
 * entry to count as theirs.
 */
const me = (role = SIGN, more = {}) => ({ userId: 'me', role, status: 2, ...more })
const document = (more = {}) => ({ id: 'a', code: 'VB-1', name: 'Thuê kho', status: 2, createdBy: 'other', ...more })
const [PREVIEW, CHOOSE] = ['shortenFunc.previewSignatureAnd', 'shortenFunc.selectCertificateAnd']

let root: Store
const navigation = { navigate: vi.fn() }
/**
 * The bar is built anew on each call, so it shows the store as it is at that moment.
 */
const bar = () => detailBarInternal(root, navigation as unknown as Navigation, vi.fn(), vi.fn())
/**
 * Looks among the buttons and the menu alike. An action that isn't offered is passed over
 * silently, so a test has to check the effect of the press.
 */
const press = (tx: string) => {
  const { buttons, menu } = bar()
  return [...buttons, ...menu].find((it) => it.tx === tx)?.onPress()
}

// A fresh store for each case keeps the fields of one from leaking into the next.
beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: 'me', enterpriseId: 'own', enterpriseType: 1, userType: 2, staffCode: 'NV001' })
  root.detailContractStoreInternal.set({ contract: document(), listType: 10 })
})

type Fields = Partial<detailContractStoreInternal>
type Case = [what: string, fields: Fields, user: object, buttons: string[], menu: string[]]

// Each row lists the changes to the document and to the user, then the expected buttons from left
// to right and the menu in its order. For the signer, the refusal and the signing take the
// buttons, which leaves the two certificate choices and the forwarding in the menu.
it.each<Case>([
  ['nothing to do', {}, {}, [], []],
  [
    'a signer',
    { userSign: [me()] },
    {},
    ['shortenFunc.refuse2', 'shortenFunc.sign1'],
    [PREVIEW, CHOOSE, 'shortenFunc.forwardInitial'],
  ],
  [
    'an approver without a certificate',
    { userSign: [me(APPROVE)] },
    { isLocked: true },
    ['shortenFunc.refuse2', 'shortenFunc.initial'],
    [],
  ],
  [
    'a signer of a document that is signed elsewhere, who also made it',
    { contract: document({ createdBy: 'me', signPlatform: 'PARVELA_CORVANE' }), userSign: [me()] },
    {},
    [],
    [],
  ],
  [
    'an approver of such a document',
    { contract: document({ signPlatform: 'SAP_PARVELA' }), initialList: [me(INITIAL)] },
    {},
    ['shortenFunc.initial'],
    [],
  ],
  [
    'a stamper',
    { contract: document({ status: 10 }), listMarkers: [me()] },
    {},
    ['shortenFunc.refuse', 'detailContract.maker'],
    [PREVIEW, CHOOSE],
  ],
  [
    'whoever grants the number',
    { contract: document({ status: 4 }), listProviderNumbers: [me()] },
    {},
    ['detailContract.refuseToIssueNumber', 'detailContract.grantingNumber'],
    [PREVIEW, CHOOSE],
  ],
  ['the author of a running document', { contract: document({ createdBy: 'me' }) }, {}, ['shortenFunc.cancelFlow'], []],
  ['the same without a staff code', { contract: document({ createdBy: 'me' }) }, { staffCode: '' }, [], []],
  ['the same, locked', { contract: document({ createdBy: 'me' }) }, { isLocked: true }, [], []],
  [
    'a draft of a partner to set up',
    {
      contract: document({ status: 1, enterpriseId: 'x', isAuthorizeSetup: true, authorizeSetupStatus: 2 }),
      userAuthorizeSetup: me(),
      isCreatedEntType: 1,
    },
    {},
    ['home.refuseToSetup'],
    ['detailContract.changeCreatedSide'],
  ],
  [
    'a draft to be handed on',
    {
      contract: document({ status: 1, createdBy: 'me', isAuthorizeSetup: true, authorizeSetupStatus: 1 }),
    },
    {},
    ['shortenFunc.oxDoSigningFlow'],
    [],
  ],
])('offers %s what they may do', (_, fields, user, buttons, menu) => {
  // These come on top of the defaults, so a row names only what differs from a plain running
  // document.
  root.loginStore.set(user)
  root.detailContractStoreInternal.set(fields)
  const shown = bar()
  // Only the text keys are compared, and their order counts.
  expect([shown.buttons, shown.menu].map((list) => list.map(({ tx }) => tx))).toEqual([buttons, menu])
})

it('opens the signing with the entry that acts, or a note where no certificate is needed', () => {
  const withCertificate = { isSignDigitalCertificate: true, isShowImageSignature: false }
  // The user stands in both lists, but only the entry for initials has a certificate. It must be
  // the one that acts, which the check of currentUserSign shows.
  root.detailContractStoreInternal.set({ userSign: [me(APPROVE)], initialList: [me(INITIAL, withCertificate)] })
  press(CHOOSE)
  expect(navigation.navigate).toHaveBeenCalledWith('/sign-document', {
    isApproveDocument: true,
    hasCheckDefaultCertificate: false,
  })
  expect(root.detailContractStoreInternal.currentUserSign).toMatchObject(withCertificate)

  // With that entry gone, the approval without a certificate is left, and the main action opens a
  // dialog instead of a screen.
  root.detailContractStoreInternal.set({ initialList: [] })
  press('shortenFunc.initial')
  expect(root.contractActionStoreInternal.dialog).toBe('doInitial')
})
