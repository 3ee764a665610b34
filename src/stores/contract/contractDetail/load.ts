import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { ContractStatus } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { isSessionEnd } from '@/core/session'
import { showAlert } from '@/platform/alert'
import { logError } from '@/platform/monitoring'
import { datesOf, mergeApprovals, withReceivers } from '@/stores/contract/contractDetail/contractRecord'
import type { DetailContract_Store } from '@/stores/contract/contractDetail/DetailContract_Store'
import { allowedActions } from '@/stores/contract/contractDetail/permissions'
import { isNoAccess } from '@/stores/contract/contractDetail/refusals'
import { signatureImage } from '@/stores/contract/contractDetail/signatureImages'
import type { ContractDetail, DigitisedContract, Signers } from '@/stores/contract/contractDetail/types'
import type { Contract } from '@/stores/contract/contractList/types'

type Detail = DetailContract_Store

/** A notification that asks for the confirmation of a contract. */
const ASKS_TO_CONFIRM = 67
/** How the files of a digitised contract are marked that are the contract itself. */
const MAIN_FILE = 40000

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
  ApiRequest<T>(url, 'GET', null, null, null, true, detail.abortController)

/** Closing the screen ends the requests of its contract: that is no failure. */
const untilClosed = async (detail: Detail, work: () => Promise<void>) => {
  const { abortController } = detail
  try {
    await work()
  } catch (error) {
    if (!abortController?.signal.aborted) logError(error, 'Contract detail')
  }
}

const actionsOf = ({ store, contract, mainContractAttachments, userSign, initialList }: Detail) =>
  allowedActions({
    user: store.loginStore,
    listType: store.listContractStore.listType,
    contract,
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
    else if (!isNoAccess(reply) && !detail.store.listContractStore.isDigitalContract) detail.alertError(reply)
  })

/** A request to confirm a contract may have been dealt with before the user opens its notification. */
const tellWhenConfirmed = (detail: Detail, { userApproves }: Contract) => {
  const { notificationStore, loginStore } = detail.store
  if (notificationStore.typeNoti !== ASKS_TO_CONFIRM || !detail.isFromNotificationScreen) return
  const mine = userApproves?.find((it) => it.userId === loginStore.userId)
  if (!mine || mine.status === ContractStatus.PROCESSING) return
  const { id } = detail.contractInfo
  const leave = () => detail.contractInfo.id === id && detail.setIsNotPermission(true)
  showAlert(i18n.t('tabNavigation.notification'), i18n.t('detailContract.messageErrorPermission'), [
    { text: i18n.t('common.back'), onPress: leave },
  ])
}

const withImages = (positions: NonNullable<ContractDetail['approveContractSigns']>, { id }: Contract) =>
  Promise.all(mergeApprovals(positions).map(async (it) => ({ ...it, signImagePath: await signatureImage(it, id) })))

const filesOf = ({ contractAttachments }: DigitisedContract) => ({
  mainContractAttachments: (contractAttachments ?? []).filter((it) => it.AttachmentType === MAIN_FILE),
  listFileAttach: (contractAttachments ?? []).filter((it) => it.AttachmentType !== MAIN_FILE),
})

/** Attachments of a digitised contract are in its own record only. */
const digitisedAttachments = async (detail: Detail) => {
  const url = AuthApis.getInfomationDigitalContract(detail.contractInfo.id)
  const reply = await get<DigitisedContract>(detail, url).catch(() => undefined)
  return reply?.success ? filesOf(reply.data).listFileAttach : []
}

const takeContract = async (detail: Detail, data: ContractDetail, isOpen: () => boolean) => {
  const contract = withReceivers(data.contractDTO)
  const { approveContractSigns, serviceType } = data
  const attachments = contract.newUploadContractAttachments ?? []
  const lacksFiles = !attachments.length && detail.store.listContractStore.isDigitalContract
  const [approvals, listFileAttach] = await Promise.all([
    approveContractSigns?.length ? withImages(approveContractSigns, contract) : detail.approveContractSigns,
    lacksFiles ? digitisedAttachments(detail) : attachments,
  ])
  if (!isOpen()) return
  detail.set({
    contract,
    ...datesOf(contract),
    contractId: contract.id || detail.contractInfo.id,
    status: data.status,
    approveContractSigns: approvals,
    contractSignEntityList: data.contractSignEntityList ?? [],
    contractTerminations: data.contractTerminations ?? [],
    contractTemplate: data.documentTypeEnterpriseDTO,
    signPositions: contract.signPositions ?? [],
    cecaReTry: !!data.cecaReTry,
    expiredMoit: !!data.expiredMoit,
    isEssentialContract: serviceType?.type === 2 ? (serviceType.name ?? null) : null,
    isConfirmBCT: contract.isConfirmBCT,
    isShowRetry: contract.createdBy === detail.store.loginStore.userId,
    mainContractAttachments: contract.mainContractAttachments ?? [],
    listFileAttach,
  })
  tellWhenConfirmed(detail, contract)
}

const takeDigitised = (detail: Detail, data: DigitisedContract) => {
  const { contractInfo } = detail
  detail.set({
    contract: data,
    contractId: data.id,
    serviceType: data.serviceType ?? {},
    customerImagesConfig: data.serviceType?.customerImagesConfig ?? '',
    ...filesOf(data),
    contractInfo: {
      ...contractInfo,
      contractType: data.contractType || contractInfo.contractType,
      capacity: data.capacity || contractInfo.capacity,
      effectiveDate: data.effectiveDate || contractInfo.effectiveDate,
      description: data.description || '',
      isEditable: data.isEditable,
      parents: data.parents,
      createdBy: data.createdBy,
      contractEnterprise: data.contractEnterprise,
    },
  })
}

export const loadContract = async (detail: Detail) => {
  const isOpen = followContract(detail)
  const { id } = detail.contractInfo
  detail.set({ contractId: id, fileIdDetailContract: id })
  await untilClosed(detail, async () => {
    const reply = await get<ContractDetail>(detail, AuthApis.getInfomationAcceptSign(id))
    if (!isOpen()) return
    if (reply.success) return takeContract(detail, reply.data, isOpen)
    if (!detail.store.listContractStore.isDigitalContract || isSessionEnd(reply)) return detail.alertError(reply)
    const digitised = await get<DigitisedContract>(detail, AuthApis.getInfomationDigitalContract(id))
    if (isOpen() && digitised.success) takeDigitised(detail, digitised.data)
  })
  if (isOpen()) detail.setIsFromNotificationScreen(false)
}
