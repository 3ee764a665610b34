/*
 * Builds the list of actions for the open contract, each with its title, icon, condition and
 * handler. Two builders, one for digitised contracts and one for the rest, describe what could be
 * offered, and the exported function keeps what applies now. Most handlers open a dialog through
 * the action store with a shared request, while signing, confirming and editing go through the
 * journeys with the navigation. The order of the list counts, because bottomBar picks by first
 * match and by position.
 */
import type { BarAction } from '@/components/layout/ActionBar'
import { ContractStatus } from '@/core/constants'
import type { Navigation } from '@/core/navigationRef'
import { Icons, Pictures } from '@/core/pictures'
import type { Store } from '@/core/store'
import { confirmContract, editContract, signContract } from '@/screens/contractDetail/journeys'
import type { ActionRequest } from '@/stores/contractActions/types'

/**
 * The condition travels with the action, so the builders can list everything in a fixed order and
 * leave the filtering to one place.
 */
type Offer = BarAction & { isShow: boolean }

/** What the user may do with the open contract. `onDone` follows an action after which there is nothing left to see. */
export const detailActions = (store: Store, navigation: Navigation, onDone: () => void): BarAction[] =>
  (store.detailContractStore.isDigitised ? digitised : ordinary)(store, navigation, onDone).filter(
    ({ isShow }) => isShow,
  )

/**
 * Actions of a contract that isn't digitised, ruled mainly by the rights in the store.
 */
const ordinary = (store: Store, navigation: Navigation, onDone: () => void): Offer[] => {
  const { detailContractStore: detail, contractActionStore: actions, loginStore } = store
  const { isLocked, permissions } = loginStore
  // Needed for editing and for starting the flow, on top of the right itself. A lock also hides
  // cancelling the flow and forwarding, while signing, approving and refusing depend on the rights
  // alone.
  const mayWrite = !isLocked && permissions.includes(12)
  const { contract, rights } = detail
  // Shared by the dialogs, and holds the contract as it was when the list was built. The list has
  // to be built again once another contract is open.
  const request: ActionRequest = { contract, onSuccess: onDone }
  // With neither a refusal nor a main action offered, bottomBar takes the first two. Editing
  // stands before starting the flow, so these two alone become the left and the right button.
  return [
    {
      tx: 'shortenFunc.cancelFlow',
      icon: Icons.IC_CANCEL_FLOW,
      isShow: !isLocked && !!rights.isCancelDocument,
      onPress: () => actions.openCancelFlowModal(request),
    },
    {
      tx: 'shortenFunc.refuse',
      icon: Pictures.miniMenuTuChoi,
      isShow: !!rights.isSignDocument,
      onPress: () => actions.openRefuseSignModal(request),
    },
    {
      tx: 'shortenFunc.refuse3',
      icon: Pictures.miniMenuTuChoi,
      isShow: !!rights.isApproveDocument,
      onPress: () => actions.openDeclineApproveModal(request),
    },
    {
      tx: 'shortenFunc.sign',
      icon: Pictures.miniMenuKyDuyet,
      isShow: !!rights.isSignDocument,
      onPress: () => signContract(store, navigation),
    },
    {
      tx: 'shortenFunc.approve',
      icon: Pictures.miniMenuKyDuyet,
      isShow: !!rights.isApproveDocument,
      // Decided at the press and not when the list is built, so it follows what the store holds by
      // then. The third argument marks the signature as an approval.
      onPress: () =>
        approvesByCertificate(store) ? signContract(store, navigation, true) : actions.openApproveModal(request),
    },
    {
      tx: 'shortenFunc.forwardInitial',
      icon: Icons.IC_TRANSFER_INITIALS,
      isShow: !isLocked && !!rights.isForwardDocument,
      // Has its own onSuccess, which calls the store for the signers in place of onDone, so
      // forwarding doesn't end the visit to the contract.
      onPress: () => actions.openForwardInitialModal({ contract, onSuccess: () => detail.getListEntepriseUserSign() }),
    },
    {
      tx: 'shortenFunc.initial',
      icon: Pictures.miniMenuKyNhay,
      isShow: !!rights.isInitialDocument,
      onPress: () => actions.openDoInitialModal(request),
    },
    {
      tx: 'shortenFunc.refuse',
      icon: Pictures.miniMenuTuChoi,
      isShow: !!rights.isInitialDocument,
      // Shares its title with the refusal to sign but opens another dialog. If both are offered,
      // bottomBar takes the earlier one and leaves this one out of the menu too, since the menu is
      // filtered by title.
      onPress: () => actions.openRefuseInitialModal(request),
    },
    {
      tx: 'shortenFunc.editContract',
      icon: Pictures.ic_edit_contract,
      isShow: mayWrite && !!rights.isEditContract,
      onPress: () => editContract(store, navigation),
    },
    {
      tx: 'shortenFunc.doSigningFlow',
      icon: Icons.PEN_SIGN,
      isShow: mayWrite && !!rights.isStartSignFlow,
      onPress: () => actions.openDoSigningFlowAction(request),
    },
    {
      tx: 'shortenFunc.signatureProcess',
      icon: Pictures.signConfirm,
      isShow: !!rights.isSignProcess,
      onPress: () => actions.openSignatureProcessModal(request),
    },
    {
      tx: 'shortenFunc.signConfirmation',
      icon: Icons.PEN_SIGN,
      isShow: !!rights.isButtonSignConfirm,
      onPress: () => confirmContract(store, navigation),
    },
    {
      tx: 'listCustomerMenu.cancelSign',
      icon: Pictures.miniMenuHuy,
      isShow: !!rights.isCancelConfirmProcess,
      onPress: () => actions.openCancelSignProcessModal(request),
    },
    {
      tx: 'listCustomerMenu.signAgain',
      icon: Icons.PEN_SIGN,
      isShow: !!rights.isSignProcessAgain,
      onPress: () => actions.openSignProcessAgainModal(request),
    },
    {
      tx: 'detailVerify.getCertification',
      icon: Pictures.miniMenuKyDuyet,
      isShow: detail.cecaReTry && detail.isShowRetry,
      // Works on the detail store directly, without a dialog or onDone.
      onPress: () => detail.handleCecaRetry(),
    },
  ]
}

/**
 * Digitised contracts don't look at the rights: downloading is offered to everybody, signing and
 * deleting to the user who created the contract.
 */
const digitised = (store: Store, navigation: Navigation, onDone: () => void): Offer[] => {
  const { detailContractStore: detail, contractActionStore, listContractStore, loginStore } = store
  const { contract, contractInfo } = detail
  // Compares the creator with the user who is logged in; signing and deleting both need it.
  const isMine = contract.createdBy === loginStore.userId
  return [
    {
      tx: 'detailContract.download',
      icon: Icons.DOWNLOAD,
      isShow: true,
      onPress: () => listContractStore.downloadFileContract(contractInfo),
    },
    {
      tx: 'shortenFunc.sign',
      icon: Icons.PEN_SIGN,
      isShow: isMine && contractInfo.status === ContractStatus.DRAFT,
      // Goes the same way as an ordinary signature, without the mark of an approval. It is offered
      // for a draft and gone in any other status.
      onPress: () => signContract(store, navigation),
    },
    {
      tx: 'detailContract.delete',
      icon: Pictures.deleteContract,
      isShow: isMine && contract.status !== ContractStatus.RELEASE,
      // Passes contractInfo as the contract, although the condition reads the status from
      // contract. Afterwards onDone runs, as there is nothing left to show.
      onPress: () => contractActionStore.openDeleteDigitalContractModal({ contract: contractInfo, onSuccess: onDone }),
    },
  ]
}

/** Such an approval is a signature, and goes the way of one. */
const approvesByCertificate = ({ detailContractStore: detail }: Store) =>
  !!detail.contractInfo.isSignDigitalCertificate || !!detail.currentUserSign?.isSignDigitalCertificate
