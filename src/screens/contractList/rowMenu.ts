/*
 * Decides which actions a contract's row offers and what each one does. The list type is looked at
 * first; in the author's own list the status and an optional condition then filter a fixed table.
 * Entries are constants, and the store and the request reach them only when they are run. Actions
 * on contractActionStore get the whole request, those on listContractStore just the contract or
 * its id.
 */
import type { ImageSourcePropType } from 'react-native'
import { ContractStatus, ListContractType } from '@/core/constants'
import { Icons, Pictures } from '@/core/pictures'
import { convertStatusContract } from '@/core/statusWords'
import type { Store } from '@/core/store'
import type { Contract } from '@/stores/contractList/types'

/** The contract of the row, and what follows once the action has succeeded. */
type Request = { contract: Contract; onSuccess: () => unknown }

/**
 * An entry holds no contract of its own: run takes it from the request, which lets the same
 * constants serve every row.
 */
export type MenuEntry = {
  labelTx: string
  icon: ImageSourcePropType
  textColor?: string
  run: (store: Store, request: Request) => unknown
}

/**
 * RETRY gets a local name because the digitised lists below treat that status as locked.
 */
const { DRAFT, PROCESSING, REJECTED, FINISHED, CONNECTING, WAITVERIFY, RETRY: LOCKED } = ContractStatus

/**
 * Used both as the whole menu of a received contract and for the finished ones of the author, so a
 * change here reaches both.
 */
const forward: MenuEntry = {
  labelTx: 'shortenFunc.contractForwardingDocument',
  icon: Icons.FORWARD,
  run: ({ contractActionStore }, request) => contractActionStore.openForwardContractModal(request),
}

/**
 * Presence alone counts, so an empty object is a confirmer too. This splits WAITVERIFY in two:
 * without a confirmer the signature process is offered, with one the cancelling and repeating of a
 * signature, never both.
 */
const hasConfirmer = ({ userApprove }: Contract) => !!userApprove

/** What the author can do with a contract, by its status. */
const own: (MenuEntry & { statuses: number[]; when?: (contract: Contract) => boolean })[] = [
  {
    statuses: [PROCESSING, WAITVERIFY],
    labelTx: 'shortenFunc.cancelFlow2',
    icon: Icons.CLOSE_X_CIRCLE,
    run: ({ contractActionStore }, request) => contractActionStore.openCancelFlowModal(request),
  },
  {
    statuses: [DRAFT],
    labelTx: 'shortenFunc.doSigningFlow',
    icon: Icons.PEN_SIGN,
    run: ({ contractActionStore }, request) => contractActionStore.openDoSigningFlowAction(request),
  },
  { statuses: [FINISHED], ...forward },
  {
    statuses: [PROCESSING, WAITVERIFY, FINISHED],
    // Comes on top of the status: a finished contract without cecaReTry doesn't get this entry.
    when: ({ cecaReTry }) => !!cecaReTry,
    labelTx: 'detailVerify.getCertification',
    icon: Icons.STAMP,
    run: ({ listContractStore }, { contract }) => listContractStore.handleCecaRetry(contract.id),
  },
  {
    statuses: [FINISHED],
    labelTx: 'shortenFunc.manageExternalSharing',
    icon: Icons.SHARED,
    run: ({ contractActionStore }, request) => contractActionStore.openManageExternalSharingModal(request),
  },
  {
    statuses: [WAITVERIFY],
    when: (contract) => !hasConfirmer(contract),
    labelTx: 'shortenFunc.signatureProcess',
    icon: Icons.PEN_SIGN,
    run: ({ contractActionStore }, request) => contractActionStore.openSignatureProcessModal(request),
  },
  {
    statuses: [PROCESSING, REJECTED, WAITVERIFY, FINISHED, CONNECTING],
    labelTx: 'shortenFunc.sendLink',
    icon: Icons.SEND_LINK,
    run: ({ contractActionStore }, request) => contractActionStore.openListCustomerModal(request),
  },
  {
    statuses: [WAITVERIFY],
    when: hasConfirmer,
    labelTx: 'listCustomerMenu.cancelSign',
    icon: Icons.CLOSE_X_CIRCLE,
    run: ({ contractActionStore }, request) => contractActionStore.openCancelSignProcessModal(request),
  },
  {
    statuses: [WAITVERIFY],
    when: hasConfirmer,
    labelTx: 'listCustomerMenu.signAgain',
    icon: Icons.PEN_SIGN,
    run: ({ contractActionStore }, request) => contractActionStore.openSignProcessAgainModal(request),
  },
]

const unlock: MenuEntry = {
  labelTx: 'shortenFunc.unlockContract',
  icon: Pictures.unlock,
  run: ({ listContractStore }, { contract }) => listContractStore.activeDigitalContractById(contract.id),
}
const download: MenuEntry = {
  labelTx: 'shortenFunc.download',
  icon: Icons.DOWNLOAD,
  run: ({ listContractStore }, { contract }) => listContractStore.downloadFileContract(contract),
}
const remove: MenuEntry = {
  labelTx: 'shortenFunc.deleteContract',
  icon: Pictures.deleteContract,
  textColor: 'red',
  run: ({ contractActionStore }, request) => contractActionStore.openDeleteDigitalContractModal(request),
}

/** A contract that is being wound up, or has been, is closed to its author. */
const isWoundUp = (contract: Contract) =>
  contract.status === FINISHED && convertStatusContract(FINISHED, contract) !== 'listContract.completed'

/** The menu of a contract's row; without entries the row has none. `mayManage`: the user may write contracts. */
export const rowMenu = (contract: Contract, listType: number, mayManage: boolean): MenuEntry[] => {
  const { status } = contract
  switch (listType) {
    case ListContractType.DIGITAL_CONTRACT:
    case ListContractType.MY_DIGITAL_CONTRACT:
      // Unlocking takes the place of the download, so one of the two comes first. Status 7 gives
      // only unlocking, a draft gives download and deletion, and other statuses give the download
      // alone. The right to write contracts plays no part here.
      return [status === LOCKED ? unlock : download, ...(status === DRAFT ? [remove] : [])]
    case ListContractType.MY_RECEIVED_CONTRACT:
      return [forward]
    case ListContractType.MY_CREATED_CONTRACT:
      // Must come before the filter, because a contract being wound up still has the status
      // FINISHED and would match entries such as forwarding.
      if (!mayManage || isWoundUp(contract)) return []
      // The filter keeps the table's order, which is thus the order of the menu. Status 9 with
      // neither cecaReTry nor a confirmer gives cancelling, the signature process and the link. A
      // missing status counts as 0.
      return own.filter(({ statuses, when }) => statuses.includes(status ?? 0) && (!when || when(contract)))
    default:
      return []
  }
}
