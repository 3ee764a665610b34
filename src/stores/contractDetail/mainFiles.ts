import { FILE_MARKS, type ServiceFile } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { ContractStatus, DownloadStatus } from '@/core/constants'
import { getFilePathFromCacheById } from '@/core/contractFiles'
import { ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { isConnected } from '@/platform/network'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import type { ContractFile } from '@/stores/contractList/types'
import { keptPath } from '@/stores/shared/ContractFiles'

type Detail = DetailContract_Store

/** Attachments may be of any kind. */
export const markOf = (fileName: string) => (/\.pdf$/i.test(fileName) ? FILE_MARKS.pdf : undefined)

/** A file of a contract. One that waits for confirmation can be had without the signatures placed on it so far. */
export const contractFile = (
  { edition }: Detail,
  mainContractId: Id,
  { path }: ContractFile,
  isOriginal = false,
): ServiceFile => ({
  url: edition.apis.viewFileContractByPath,
  body: { mainContractId, referenceContractId: null, pdfFilePath: path, ...(isOriginal && { pathOriginal: true }) },
  mark: FILE_MARKS.pdf,
})

export const digitisedFile = ({ edition }: Detail, { id, fileName }: ContractFile): ServiceFile => ({
  url: edition.apis.viewFileDigitalContractByPath(id),
  mark: markOf(fileName),
})

/** Nobody asks for the files of a contract that they have left. */
export const tellWhenOffline = async (isOpen: () => boolean) => {
  if (!(await isConnected()) && isOpen()) ModalController.showModal(i18n.t('common.noInternetConnection'))
}

/** Makes a file the one that is shown, unless another contract was opened while it was on its way. */
const show = (detail: Detail, { id }: ContractFile, path: string, isDigitised: boolean) => {
  const files = detail.mainContractAttachments
  const file = files.find((it) => it.id === id)
  if (!file) return
  if (isDigitised && file.base64ViewPdf !== path)
    detail.set({ mainContractAttachments: files.map((it) => (it === file ? { ...it, base64ViewPdf: path } : it)) })
  detail.set({ [isWaiting(detail) && !isDigitised ? 'base64DataFileSignComfirm' : 'base64Data']: path })
}

const isWaiting = ({ contract }: Detail) => contract.status === ContractStatus.WAITVERIFY

const isOnItsWay = (detail: Detail, { id }: ContractFile) =>
  detail.getCachedFileInfo(id)?.downloadStatus === DownloadStatus.DOWNLOADING

/** Brings a file of the open contract to the phone. */
const bring = (detail: Detail, file: ContractFile, isDigitised: boolean) => {
  const contractId = detail.contractId || detail.contract.id || detail.contractInfo.id
  const status = detail.getCurrentContractStatus()
  return detail.fetchFile({
    ...(isDigitised ? digitisedFile(detail, file) : contractFile(detail, contractId, file, isWaiting(detail))),
    fileId: file.id,
    status,
    path: getFilePathFromCacheById(detail.keptId(contractId), file.id, status),
  })
}

/** Fetches the file at an index, unless it is here or on its way, and makes it the one that is shown. */
export const fetchMainFile = async (detail: Detail, index: number, isDigitised: boolean, force = false) => {
  const file = detail.mainContractAttachments[index]
  if (!file || isOnItsWay(detail, file)) return
  const isOpen = detail.whileOpen()
  const kept = force ? undefined : await keptPath(detail.getCachedFileInfo(file.id))
  if (!isOpen()) return
  try {
    show(detail, file, kept ?? (await bring(detail, file, isDigitised)), isDigitised)
  } catch (error) {
    // There is still the old copy to read.
    if (detail.getCachedFileInfo(file.id)?.isOutdated) return
    await tellWhenOffline(isOpen)
    throw error
  }
}

/** Fetches the files that are not shown yet, so that they are here when the user turns to them. */
export const fetchLeftOverItems = async (detail: Detail) => {
  const others = detail.mainContractAttachments.filter((_, i) => i !== detail.selectedFileIndex)
  const isOpen = detail.whileOpen()
  for (const file of others) {
    if (isOnItsWay(detail, file) || (await keptPath(detail.getCachedFileInfo(file.id)))) continue
    // Whoever turns to the file asks for it again, and hears then what is wrong.
    if (isOpen()) bring(detail, file, detail.isDigitised).catch(() => undefined)
  }
}
