/*
 * Reads the selected contract and its signers into the detail store, then works out which actions
 * the user has. Opening clears what an earlier visit left, while refreshing keeps it; both go
 * through `load`, which begins a new round in `detail.loads` and waits for the contract and the
 * signers together. The readers join the round under way and drop their answers once it is no
 * longer wanted.
 */
import { ApiRequest } from '@/core/api/client'
import { i18n } from '@/core/i18n'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import type { DetailContract_Store } from '@/stores/contract/contractDetail/DetailContract_Store'
import { allowedActions } from '@/stores/contract/contractDetail/permissions'
import { isNoAccess } from '@/stores/contract/contractDetail/refusals'
import { takeContract, takeDigitised } from '@/stores/contract/contractDetail/takeContract'
import type { ContractDetail, DigitisedContract, Signers } from '@/stores/contract/contractDetail/types'

type Detail = DetailContract_Store

/**
 * Cleared at every opening, even of the same contract. A refresh does not touch them.
 */
const OF_A_VISIT = [
  'activeTabIndex',
  'selectedFileIndex',
  'showAttachmentModal',
  'isNotPermission',
  'navigateWithNoPermission',
  'navigateContractWaitSign',
  'isNoPermission',
  'isSignConfirm',
  'contract',
  'contractTerminations',
  'contractSignEntityList',
  'cecaReTry',
  'isConfirmBCT',
  'isShowRetry',
  'finishDate',
  'mainContractAttachments',
  'listFileAttach',
  'base64Data',
  'index',
  'typePdf',
  'listImage',
  'textErrorFilePdf',
  'comments',
  'negotiateMaxFile',
  'negotiateMaxCapacity',
] as const

/** An answer may leave these out. A contract that is read again keeps them, another one starts without them. */
const OF_A_CONTRACT = [
  'contractTemplate',
  'status',
  'signPositions',
  'approveContractSigns',
  'serviceType',
  'customerImagesConfig',
  'expiredMoit',
  'isEssentialContract',
  'contractCancelTime',
  'showExDate',
  'expiredDate11',
  'dataEntepriseUserSign',
  'enterpriseSign',
  'userSign',
  'initialList',
  'listUserSignAll',
  'enterpriseSignIdInFlow',
  'currentEnterpriseSign',
  'currentUserSign',
  'base64DataFileSignComfirm',
  'pathFile',
  'fileAttachName',
] as const

/**
 * Every request made here carries the store's abort controller, so one abort ends them together.
 */
const get = <T>(detail: Detail, url: string) =>
  ApiRequest<T>(url, 'GET', null, null, undefined, true, detail.abortController)

type Step = (isWanted: () => boolean) => Promise<void>

/** Runs a part of the reading under way. Requests that end because the contract was left have not failed. */
const read = async (detail: Detail, work: Step, onFailure?: Step) => {
  const isWanted = detail.loads.join()
  try {
    await work(isWanted)
  } catch (error) {
    // An error from a round that has passed is swallowed: nothing is logged and `onFailure` does
    // not run.
    if (!isWanted()) return
    logError(error, 'Contract detail')
    await onFailure?.(isWanted)
  }
}

/**
 * Takes its input from the store, so it must run after the contract, the signers and the files
 * have been written there.
 */
const actionsOf = (detail: Detail) =>
  allowedActions({
    user: detail.store.loginStore,
    listType: detail.siblings.list.listType,
    contract: detail.contract,
    isDigitised: detail.isDigitised,
    fileCount: detail.mainContractAttachments.length,
    userSign: detail.userSign,
    initialList: detail.initialList,
  })

const load = async (detail: Detail) => {
  const isWanted = detail.loads.begin()
  // Has to come before the requests, because `loadContract` sets `fileIdDetailContract` to the
  // selected id and the two would then be equal. With 4 loaded last and 5 selected the fields are
  // cleared; with 5 read again they stay.
  if (detail.fileIdDetailContract !== detail.contractInfo.id) detail.clear(OF_A_CONTRACT)
  detail.set({ isShowLoading: true })
  await Promise.all([detail.getListEntepriseUserSign(), detail.getInfomationAcceptSign()])
  // On false the callers stop at once and leave `isShowLoading` as it is, since a newer load may
  // be using it.
  if (!isWanted()) return false
  detail.set({ ...actionsOf(detail), isFromNotificationScreen: false })
  return true
}

/** Reads the selected contract from scratch. */
export const openContract = async (detail: Detail) => {
  detail.clear(OF_A_VISIT)
  if (!(await load(detail))) return
  if (detail.contract.negotiate) {
    // Neither call is awaited, so the loading sign goes away without waiting for the comments.
    void detail.getNegotiateFileSizeAndCapacity()
    void detail.getComments()
  }
  detail.setIsShowLoading(false)
}

/** Reads it again after an action; what is on screen stays there meanwhile. */
export const refreshContract = async (detail: Detail) => {
  detail.set({ isNoPermission: false })
  if (!(await load(detail))) return
  // Set only if not one action is left after the reading. The flag was lowered before it, so an
  // old verdict does not show meanwhile.
  detail.set({ isNoPermission: !Object.values(actionsOf(detail)).some(Boolean), isShowLoading: false })
}

/**
 * Lists that the answer leaves out become empty. The user's own party and step are found by the
 * login's ids and are undefined if the user is not among them.
 */
const takeSigners = (detail: Detail, reply: { success: true; data: Signers }) => {
  const { enterpriseId, userId } = detail.store.loginStore
  const enterpriseSign = reply.data.enterpriseSign ?? []
  const userSign = reply.data.userSign ?? []
  detail.set({
    dataEntepriseUserSign: reply,
    enterpriseSign,
    userSign,
    initialList: reply.data.initial ?? [],
    listUserSignAll: reply.data.userSignAll ?? [],
    enterpriseSignIdInFlow: reply.data.enterpriseSignIdInFlow ?? '',
    enterpriseIdLogin: enterpriseId,
    userIdLogin: userId,
    currentEnterpriseSign: enterpriseSign.find((it) => it.enterpriseId === enterpriseId),
    currentUserSign: userSign.find((it) => it.userId === userId),
  })
}

export const loadSigners = (detail: Detail) =>
  read(detail, async (isWanted) => {
    const reply = await get<Signers>(detail, detail.edition.apis.getListEntepriseUserSign(detail.contractInfo.id))
    if (!isWanted()) return
    if (reply.success) takeSigners(detail, reply)
    // The request for the contract itself is refused as well, and tells.
    else if (!isNoAccess(reply) && !detail.isDigitised) detail.alertError(reply)
  })

export const loadContract = (detail: Detail) => {
  const { id } = detail.contractInfo
  const { apis } = detail.edition
  detail.set({ contractId: id, fileIdDetailContract: id })
  const load: Step = async (isWanted) => {
    const reply = await get<ContractDetail>(detail, apis.getInfomationAcceptSign(id))
    if (!isWanted()) return
    if (reply.success) return takeContract(detail, reply.data, isWanted)
    if (!detail.isDigitised) return detail.alertError(reply)
    // For a digitised contract a refusal of the first address is not told; the digital address is
    // asked next.
    const digitised = await get<DigitisedContract>(detail, apis.getInfomationDigitalContract(id))
    if (isWanted() && digitised.success) takeDigitised(detail, digitised.data)
  }
  // An offline phone says so itself.
  const tellFailure: Step = async (isWanted) => {
    // Asked again after the connection check, as the user may have left the contract while it ran.
    if ((await isConnected()) && isWanted()) detail.alertError({ message: i18n.t('common.systemError') })
  }
  return read(detail, load, tellFailure)
}
