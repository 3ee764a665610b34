import type { BarAction, BarContent } from '@/components/layout/ActionBar'
import { ENT_TYPE, RouterName } from '@/core/constants'
import { i18n } from '@/core/i18n'
import type { Navigation } from '@/core/navigationRef'
import { Icons, Pictures } from '@/core/pictures'
import type { Store } from '@/core/store'
import { barOf } from '@/screens/internal/contractDetail/barOf'
import type { ActionRequest } from '@/stores/contract/contractActions/types'
import { isLockedByPlatform } from '@/stores/internal/contractDetail/permissions'

type Offer = BarAction & { isShow: boolean }

/** The words for what a document waits for. Approvals go by those for initials. */
const LEADS = {
  sign: 'shortenFunc.sign1',
  initial: 'shortenFunc.initial',
  stamp: 'detailContract.maker',
  grantNumber: 'detailContract.grantingNumber',
}

/** Everything but what the document waits for. `onDone` follows an action after which there is nothing left to see. */
const furtherActions = (store: Store, onDone: () => void): Offer[] => {
  const { detailContractStoreInternal: detail, contractActionStoreInternal: actions, loginStore } = store
  const { contract, rights } = detail
  const { isLocked, enterpriseType, staffCode } = loginStore
  const isElsewhere = isLockedByPlatform(detail)
  const mayHandOn = !isElsewhere && (enterpriseType !== ENT_TYPE.INTERNAL || !!staffCode)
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
      onPress: () => actions.openForwardInitialModal({ contract, onSuccess: () => detail.comp() }),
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
      onPress: () => actions.openRefuseSignModal(request),
    },
    {
      tx: 'shortenFunc.refuse2',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isApproveDocument && !isElsewhere,
      onPress: () => actions.openDeclineApproveModal(request),
    },
    {
      tx: 'shortenFunc.refuse2',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isInitialDocument && !isElsewhere,
      onPress: () => actions.openRefuseInitialModal(request),
    },
    {
      tx: 'shortenFunc.refuse',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isShowStamp && !isElsewhere,
      onPress: () => actions.open('refuseToStamp', request),
    },
    {
      tx: 'progressContract.refuseToIssueNumber',
      icon: Pictures.miniMenuTuChoi,
      isShow: rights.isShowGrantingNumber,
      onPress: () => actions.open('rejectGrantingNumber', request),
    },
    {
      tx: 'shortenFunc.cancelFlow',
      icon: Icons.IC_CANCEL_FLOW,
      isShow: !isLocked && rights.isCancelDocument && mayHandOn,
      onPress: () => actions.openCancelFlowModal(request),
    },
  ]
}

/**
 * Opens the screen for what the document waits for, at the choice of a certificate or with the user's default one. Who
 * approves or initials without a certificate only leaves a note.
 */
const openLead = (store: Store, navigation: Navigation, onDone: () => void, hasCheckDefaultCertificate: boolean) => {
  const { detailContractStoreInternal: detail, contractActionStoreInternal: actions } = store
  const { lead, rights, contract } = detail
  const { isApproveDocument, isInitialDocument } = rights
  const { isShowImageSignature } = lead?.entry ?? {}
  const open = (params: object) =>
    navigation.navigate(RouterName.SIGN_DOCUMENT, { ...params, hasCheckDefaultCertificate })
  switch (lead?.role) {
    case 'sign':
      return open({ isShowImageSignature })
    case 'initial':
      return lead.entry.isSignDigitalCertificate
        ? open({ isApproveDocument, isInitialDocument, isShowImageSignature })
        : actions.openDoInitialModal({ contract, onSuccess: onDone })
    case 'stamp':
      return open({ isApproveDocument })
    case 'grantNumber':
      return navigation.navigate(RouterName.GRANTING_NUMBER, { hasCheckDefaultCertificate })
  }
}

/** What the user may do with the open document. */
export const detailBarInternal = (store: Store, navigation: Navigation, onDone: () => void): BarContent => {
  const { lead } = store.detailContractStoreInternal
  const others = furtherActions(store, onDone).filter(({ isShow }) => isShow)
  if (!lead) return barOf(others)

  const tx = LEADS[lead.role]
  const needsCertificate = lead.role !== 'initial' || !!lead.entry.isSignDigitalCertificate
  const way = (title: string, hasCheckDefaultCertificate: boolean): BarAction => ({
    tx: title,
    txOptions: { text: i18n.t(tx).toLowerCase() },
    icon: Icons.IC_TRANSFER_INITIALS,
    onPress: () => openLead(store, navigation, onDone, hasCheckDefaultCertificate),
  })
  const ways = [way('shortenFunc.previewSignatureAnd', true), way('shortenFunc.selectCertificateAnd', false)]
  return barOf([...(needsCertificate ? ways : []), ...others], {
    tx,
    icon: Icons.PEN_SIGN,
    onPress: () => openLead(store, navigation, onDone, true),
  })
}
