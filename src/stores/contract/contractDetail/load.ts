import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import type { DetailContract_Store } from '@/stores/contract/contractDetail/DetailContract_Store'
import { allowedActions } from '@/stores/contract/contractDetail/permissions'
import { isNoAccess } from '@/stores/contract/contractDetail/refusals'
import { takeContract, takeDigitised } from '@/stores/contract/contractDetail/takeContract'
import type { ContractDetail, DigitisedContract, Signers } from '@/stores/contract/contractDetail/types'

type Detail = DetailContract_Store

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

/** Says after each wait whether the answer still belongs to the contract that is open. */
const followContract = (detail: Detail) => {
  const isLatest = detail.loads.join()
  const { id } = detail.contractInfo
  return () => isLatest() && detail.contractInfo.id === id
}

const get = <T>(detail: Detail, url: string) =>
  ApiRequest<T>(url, 'GET', null, null, undefined, true, detail.abortController)

/** Closing the screen ends the requests of its contract: that is no failure. */
const untilClosed = async (detail: Detail, work: () => Promise<void>, onFailure?: () => Promise<void>) => {
  const { abortController } = detail
  try {
    await work()
  } catch (error) {
    if (abortController?.signal.aborted) return
    logError(error, 'Contract detail')
    await onFailure?.()
  }
}

const actionsOf = ({ store, contract, isDigitised, mainContractAttachments, userSign, initialList }: Detail) =>
  allowedActions({
    user: store.loginStore,
    listType: store.listContractStore.listType,
    contract,
    isDigitised,
    fileCount: mainContractAttachments.length,
    userSign,
    initialList,
  })

const load = async (detail: Detail) => {
  const isLatest = detail.loads.begin()
  if (detail.fileIdDetailContract !== detail.contractInfo.id) detail.clear(OF_A_CONTRACT)
  detail.set({ isShowLoading: true })
  await Promise.all([detail.getListEntepriseUserSign(), detail.getInfomationAcceptSign()])
  if (!isLatest()) return false
  detail.set(actionsOf(detail))
  return true
}

/** Reads the selected contract from scratch. */
export const openContract = async (detail: Detail) => {
  detail.cancelCompRequest()
  detail.clear(OF_A_VISIT)
  detail.set({ abortController: new AbortController() })
  if (!(await load(detail))) return
  if (detail.contract.negotiate) {
    void detail.getNegotiateFileSizeAndCapacity()
    void detail.getComments()
  }
  detail.setIsShowLoading(false)
}

/** Reads it again after an action; what is on screen stays there meanwhile. */
export const refreshContract = async (detail: Detail) => {
  detail.set({ isNoPermission: false })
  if (!(await load(detail))) return
  detail.set({ isNoPermission: !Object.values(actionsOf(detail)).some(Boolean), isShowLoading: false })
}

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
  untilClosed(detail, async () => {
    const isOpen = followContract(detail)
    const reply = await get<Signers>(detail, AuthApis.getListEntepriseUserSign(detail.contractInfo.id))
    if (!isOpen()) return
    if (reply.success) takeSigners(detail, reply)
    // The request for the contract itself is refused as well, and tells.
    else if (!isNoAccess(reply) && !detail.isDigitised) detail.alertError(reply)
  })

export const loadContract = async (detail: Detail) => {
  const isOpen = followContract(detail)
  const { id } = detail.contractInfo
  detail.set({ contractId: id, fileIdDetailContract: id })
  const load = async () => {
    const reply = await get<ContractDetail>(detail, AuthApis.getInfomationAcceptSign(id))
    if (!isOpen()) return
    if (reply.success) return takeContract(detail, reply.data, isOpen)
    if (!detail.isDigitised) return detail.alertError(reply)
    const digitised = await get<DigitisedContract>(detail, AuthApis.getInfomationDigitalContract(id))
    if (isOpen() && digitised.success) takeDigitised(detail, digitised.data)
  }
  // An offline phone says so itself.
  const tellFailure = async () => {
    if (isOpen() && (await isConnected())) detail.alertError({ message: i18n.t('common.systemError') })
  }
  await untilClosed(detail, load, tellFailure)
  if (isOpen()) detail.setIsFromNotificationScreen(false)
}
