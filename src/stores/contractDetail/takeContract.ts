/*
 * Moves the service's answers about a contract into the detail store. An ordinary record is first
 * completed with its receivers and, where needed, with attachments from the digitised record; the
 * part shared by both editions is written next, then approvals, terminations, template and
 * positions. Signature pictures follow in the background. A digitised record is written in one
 * step and merged into what the list told. After a wait, `wanted` is asked before anything is
 * stored, so a reading that has been overtaken changes nothing.
 */
import { ask } from '@/core/api/answers'
import { ContractStatus } from '@/core/constants'
import { withNames } from '@/core/contractFiles'
import { i18n } from '@/core/i18n'
import { showAlert } from '@/platform/alert'
import { datesOf, mergeApprovals, withReceivers } from '@/stores/contractDetail/contractRecord'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { signatureImage } from '@/stores/contractDetail/signatureImages'
import type { ContractDetail, DigitisedContract } from '@/stores/contractDetail/types'
import type { Contract } from '@/stores/contractList/types'

type Detail = DetailContract_Store

/** A notification that asks for the confirmation of a contract. */
const ASKS_TO_CONFIRM = 67
/** How the files of a digitised contract are marked that are the contract itself. */
const MAIN_FILE = 40000

/** A request to confirm a contract may have been dealt with before the user opens its notification. */
const tellWhenConfirmed = (detail: Detail, { userApproves }: Contract) => {
  const { loginStore } = detail.store
  // Loading clears `isFromNotificationScreen` once it is through, so this has to run while the
  // contract is still being read, and a later refresh doesn't bring the alert again.
  if (detail.siblings.notifications.typeNoti !== ASKS_TO_CONFIRM || !detail.isFromNotificationScreen) return
  const mine = userApproves?.find((it) => it.userId === loginStore.userId)
  // An entry in PROCESSING still waits for the user, and without an entry there is nothing to
  // tell. Any other status means the request has been dealt with.
  if (!mine || mine.status === ContractStatus.PROCESSING) return
  // Taken before the alert appears, so that pressing its button after the contract was left sets
  // nothing.
  const isOpen = detail.whileOpen()
  const leave = () => isOpen() && detail.setIsNotPermission(true)
  showAlert(i18n.t('tabNavigation.notification'), i18n.t('detailContract.messageErrorPermission'), [
    { text: i18n.t('common.back'), onPress: leave },
  ])
}

/** Only signing needs the pictures, so the contract doesn't wait for them. */
const loadImages = async (detail: Detail, wanted: () => boolean) => {
  const { approveContractSigns: positions, contract } = detail
  // The pictures come back in the order of the positions, whichever arrives first, so the index
  // below pairs them correctly. A picture that fails arrives as an empty string and doesn't hold
  // up the rest.
  const images = await Promise.all(positions.map((it) => signatureImage(it, contract.id)))
  // Without this check the positions read before the wait would overwrite those of a newer
  // reading.
  if (!wanted()) return
  detail.set({ approveContractSigns: positions.map((it, i) => ({ ...it, signImagePath: images[i] })) })
}

/**
 * Every attachment lands in exactly one of the two lists: type 40000 in the main files, any other
 * type, or none, among the attachments.
 */
const filesOf = ({ contractAttachments }: Partial<DigitisedContract>) => ({
  mainContractAttachments: withNames(contractAttachments).filter((it) => it.AttachmentType === MAIN_FILE),
  listFileAttach: withNames(contractAttachments).filter((it) => it.AttachmentType !== MAIN_FILE),
})

/** Attachments of a digitised contract are in its own record only. */
const digitisedAttachments = async (detail: Detail) => {
  const url = detail.edition.apis.getInfomationDigitalContract(detail.contractInfo.id)
  // Attachments are an extra here. A failed or refused request gives an empty list and doesn't
  // keep the contract from being shown.
  const reply = await ask<DigitisedContract>(url).catch(() => undefined)
  return reply?.success ? filesOf(reply.data ?? {}).listFileAttach : []
}

/** What a contract's record tells in both editions. */
export const takeRecord = (detail: Detail, data: ContractDetail, contract = data.contractDTO) => {
  // `isEssentialContract` holds a name, not a yes or no: a service of type 2 named "Loan" gives
  // "Loan", while another type, or type 2 without a name, gives null.
  const { serviceType } = data
  detail.set({
    contract,
    ...datesOf(contract),
    contractId: contract.id || detail.contractInfo.id,
    status: data.status,
    contractSignEntityList: data.contractSignEntityList ?? [],
    cecaReTry: !!data.cecaReTry,
    expiredMoit: !!data.expiredMoit,
    serviceType: serviceType ?? {},
    isEssentialContract: serviceType?.type === 2 ? (serviceType.name ?? null) : null,
    isConfirmBCT: contract.isConfirmBCT,
    isShowRetry: contract.createdBy === detail.store.loginStore.userId,
    mainContractAttachments: withNames(contract.mainContractAttachments),
    listFileAttach: withNames(contract.newUploadContractAttachments),
  })
}

export const takeContract = async (detail: Detail, data: ContractDetail, wanted: () => boolean) => {
  const contract = withReceivers(data.contractDTO)
  const { approveContractSigns } = data
  const lacksFiles = !contract.newUploadContractAttachments?.length && detail.isDigitised
  // Undefined leaves the list that `takeRecord` writes. An array replaces it, even an empty one.
  const attachments = lacksFiles ? await digitisedAttachments(detail) : undefined
  if (!wanted()) return
  // Has to come before the next `set`, because it writes `listFileAttach` from the ordinary
  // record, which the digitised attachments then replace.
  takeRecord(detail, data, contract)
  detail.set({
    ...(approveContractSigns?.length && { approveContractSigns: mergeApprovals(approveContractSigns) }),
    ...(attachments && { listFileAttach: attachments }),
    contractTerminations: data.contractTerminations ?? [],
    contractTemplate: data.documentTypeEnterpriseDTO,
    signPositions: contract.signPositions ?? [],
  })
  // Not awaited, so the contract counts as read before the pictures are here. It reads the
  // positions from the store and therefore must follow the `set` above.
  if (approveContractSigns?.length) void loadImages(detail, wanted)
  tellWhenConfirmed(detail, contract)
}

/** What the list has told of a digitised contract, with what its record adds. */
export const digitisedInfo = (contractInfo: Contract, data: DigitisedContract): Contract => ({
  ...contractInfo,
  // A message or a notification selects a contract by little more than its id.
  code: data.code || contractInfo.code,
  name: data.name || contractInfo.name,
  status: data.status ?? contractInfo.status,
  contractType: data.contractType || contractInfo.contractType,
  capacity: data.capacity ?? contractInfo.capacity,
  effectiveDate: data.effectiveDate || contractInfo.effectiveDate,
  expireDate: data.expireDate || contractInfo.expireDate,
  description: data.description || '',
})

/**
 * Nothing is awaited in here, so the caller's check of `wanted` just before the call is enough.
 */
export const takeDigitised = (detail: Detail, data: DigitisedContract) => {
  const { isEditable, parents, createdBy, contractEnterprise } = data
  // Both `contract` and `contractInfo` take the new record. In the latter, texts fall back to the
  // list when empty, but numbers only when absent: an empty name with status 0 keeps the list's
  // name and takes the 0.
  detail.set({
    contract: data,
    contractId: data.id,
    serviceType: data.serviceType ?? {},
    customerImagesConfig: data.serviceType?.customerImagesConfig ?? '',
    ...filesOf(data),
    contractInfo: {
      ...digitisedInfo(detail.contractInfo, data),
      isEditable,
      parents,
      createdBy,
      contractEnterprise,
    },
  })
}
