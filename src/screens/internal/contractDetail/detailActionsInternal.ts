/*
 * Builds the action bar of the open internal document and opens its signing screens.
 * detailBarInternal keeps the permitted offers of furtherActions, adds the main action that fits
 * the store's lead, and documentBar picks the places before barOf gets the whole list. Rights and
 * login data are read during the call, so the bar must be built again when they change. Presses
 * open dialogs of the action store, navigate through openSigning or call the given sign function.
 */
import type { BarAction, BarContent } from '@/components/layout/ActionBar'
import { ENT_TYPE, RouterName } from '@/core/constants'
import { i18n } from '@/core/i18n'
import type { Navigation } from '@/core/navigationRef'
import { Icons, Pictures } from '@/core/pictures'
import type { Store } from '@/core/store'
import { barOf, refusalOf, withPen } from '@/screens/contractDetail/barOf'
import type { ActionRequest } from '@/stores/contractActions/types'
import { isLockedByPlatform } from '@/stores/internal/contractDetail/permissions'

/**
 * The flag travels with the action so that furtherActions can list everything in one fixed order
 * and the caller filters afterwards.
 */
type Offer = BarAction & { isShow: boolean }

/** The words for what a document waits for. Approvals go by those for initials. */
const LEADS = {
  sign: 'shortenFunc.sign1',
  initial: 'shortenFunc.initial',
  stamp: 'detailContract.maker',
  grantNumber: 'detailContract.grantingNumber',
}

const REFUSALS = [
  'shortenFunc.refuse2',
  'shortenFunc.refuse',
  'home.refuseToSetup',
  'detailContract.refuseToIssueNumber',
]

/** A refusal stands at the left, what the document waits for at the right. Without the two, the first actions do. */
const documentBar = (actions: BarAction[], lead?: BarAction) => {
  // The order of the list matters, as the first two actions may become buttons.
  const [first, second] = actions
  const refusal = refusalOf(actions, REFUSALS)
  // A lone action takes the right place. A refusal goes there as it is, any other action by way of
  // withPen.
  if (!lead && !second) return barOf(actions, undefined, refusal ?? withPen(first))
  // Beside the main action a single other one needs no menu.
  const left = refusal ?? (lead && second ? undefined : first)
  // The right place stays empty when there is a refusal but no lead. A draft with
  // changeCreatedSide and refuseToSetup shows just the refusal as a button, and the other goes
  // into the menu. With a lead, two certificate choices and no refusal, the left stays empty
  // instead.
  return barOf(actions, left, lead ?? (refusal ? undefined : withPen(second)))
}

/** Everything but what the document waits for. `onDone` follows an action after which there is nothing left to see. */
const furtherActions = (store: Store, onDone: () => void): Offer[] => {
  const { detailContractStoreInternal: detail, contractActionStoreInternal: actions, loginStore } = store
  const { contract, rights } = detail
  const { isLocked, enterpriseType, staffCode } = loginStore
  const isElsewhere = isLockedByPlatform(detail)
  // A user of an internal enterprise needs a staff code to hand a document on or cancel its flow.
  // With an empty code both offers vanish, while users of other enterprise types aren't asked for
  // one.
  const mayHandOn = !isElsewhere && (enterpriseType !== ENT_TYPE.INTERNAL || !!staffCode)
  // Shared by nearly all offers, so their success ends in onDone, which the detail screen uses to
  // leave.
  const request: ActionRequest = { contract, onSuccess: onDone }
  return [
    {
      tx: 'detailContract.changeCreatedSide',
      icon: Icons.DO_SIGN_FLOW,
      isShow: rights.isShowChangeCreatedSide,
      onPress: () => actions.openChangeCreatedSideAction(request),
    },
    {
      tx: 'shortenFunc.doSigningFlow',
      icon: Icons.PEN_SIGN,
      isShow: !isLocked && !contract.isAuthorizeSetup && rights.isStartSignFlow,
      onPress: () => actions.openDoSigningFlowAction(request),
    },
    {
      tx: 'shortenFunc.oxDoSigningFlow',
      icon: Icons.PEN_SIGN,
      isShow: !isLocked && rights.isOXStartSignFlow,
      onPress: () => actions.openForwardSetupAction(request),
    },
    {
      tx: 'home.refuseToSetup',
      icon: Pictures.miniMenuTuChoi,
      isShow: !isLocked && rights.isRefuseSetup,
      onPress: () => actions.open('refuseToSetup', request),
    },
    {
      tx: 'shortenFunc.forwardInitial',
      icon: Icons.IC_TRANSFER_INITIALS,
      isShow: !isLocked && rights.isForwardDocument && mayHandOn,
      // Forwarding leaves the user on the document, so success calls detail.comp() instead of
      // onDone.
      onPress: () => actions.open('forwardInitial', { contract, onSuccess: () => detail.comp() }),
    },
    {
      tx: 'detailContract.changeMarker',
      icon: Icons.DO_SIGN_FLOW,
      isShow: rights.isShowTransferStamp && mayHandOn,
      onPress: () => actions.open('transferStamp', request),
    },
    {
      tx: 'detailContract.addUserMarker',
      icon: Icons.SWAP_USER,
      isShow: rights.isShowAddUserMarker,
      onPress: () => actions.open('addUserMarker', request),
    },
    {
      tx: 'shortenFunc.refuse2',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isSignDocument && !isElsewhere,
      // This and the next two offers share one text but open different dialogs, since refusing to
      // sign, to approve and to initial are separate requests. The matching right decides which of
      // them is shown.
      onPress: () => actions.open('refuseSign', request),
    },
    {
      tx: 'shortenFunc.refuse2',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isApproveDocument && !isElsewhere,
      onPress: () => actions.open('declineApprove', request),
    },
    {
      tx: 'shortenFunc.refuse2',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isInitialDocument && !isElsewhere,
      onPress: () => actions.open('refuseInitial', request),
    },
    {
      tx: 'shortenFunc.refuse',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isShowStamp && !isElsewhere,
      onPress: () => actions.open('refuseToStamp', request),
    },
    {
      tx: 'detailContract.refuseToIssueNumber',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isShowGrantingNumber,
      onPress: () => actions.open('rejectGrantingNumber', request),
    },
    {
      tx: 'shortenFunc.cancelFlow',
      icon: Icons.IC_CANCEL_FLOW,
      isShow: !isLocked && rights.isCancelDocument && mayHandOn,
      // Of the offers that open a refusal or a cancellation, this one also depends on mayHandOn,
      // so the author of a running document loses it without a staff code where one is needed.
      onPress: () => actions.openCancelFlowModal(request),
    },
  ]
}

/** Opens the screen for what the document waits for, with the user's default certificate or at the choice of one. */
export const openSigning = (store: Store, navigation: Navigation, hasCheckDefaultCertificate: boolean) => {
  const { lead, rights } = store.detailContractStoreInternal
  // Granting a number has a screen of its own, which isn't told about approval. Every other lead
  // goes to the signing screen, and so does a call without a lead.
  if (lead?.role === 'grantNumber')
    return navigation.navigate(RouterName.GRANTING_NUMBER, { hasCheckDefaultCertificate })
  navigation.navigate(RouterName.SIGN_DOCUMENT, {
    isApproveDocument: rights.isApproveDocument,
    hasCheckDefaultCertificate,
  })
}

/**
 * What the user may do with the open document. `onDone` follows an action after which there is nothing left to see;
 * `sign` gives the signature that the document waits for.
 */
export const detailBarInternal = (
  store: Store,
  navigation: Navigation,
  onDone: () => void,
  sign: () => unknown,
): BarContent => {
  const { detailContractStoreInternal: detail, contractActionStoreInternal: actions } = store
  const { lead, contract } = detail
  // Filtering comes first because documentBar counts the actions to choose their places, and a
  // hidden one would shift the others.
  const others = furtherActions(store, onDone).filter(({ isShow }) => isShow)
  if (!lead) return documentBar(others)

  const main = { tx: LEADS[lead.role], icon: Icons.PEN_SIGN }
  // Here the sign function isn't used and no certificate choices are added, as there is nothing to
  // sign with.
  if (lead.role === 'initial' && !lead.entry.isSignDigitalCertificate) {
    // A note is enough.
    return documentBar(others, { ...main, onPress: () => actions.open('doInitial', { contract, onSuccess: onDone }) })
  }
  // The label contains the main action's own words in lower case, so the same two choices read
  // rightly for signing, stamping or granting a number.
  const way = (tx: string, hasCheckDefaultCertificate: boolean): BarAction => ({
    tx,
    txOptions: { text: i18n.t(main.tx).toLowerCase() },
    icon: Icons.IC_TRANSFER_INITIALS,
    onPress: () => openSigning(store, navigation, hasCheckDefaultCertificate),
  })
  // True lets the screen start from the default certificate, false leads to the choice of one.
  const ways = [way('shortenFunc.previewSignatureAnd', true), way('shortenFunc.selectCertificateAnd', false)]
  // The certificate choices go ahead of the other offers and so come first in the menu.
  return documentBar([...ways, ...others], { ...main, onPress: sign })
}
