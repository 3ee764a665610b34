import type { ServiceFile } from '@/core/api/download'
import type { AuthApis, Id, SharedApis } from '@/core/api/endpoints'
import { decodeFileName, safeFileName, truncateFilename } from '@/core/contractFiles'
import { busy } from '@/core/dialogs'
import { getMediaType } from '@/core/fileTypes'
import { i18n } from '@/core/i18n'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { markOf } from '@/stores/contractDetail/mainFiles'
import type { ContractFile } from '@/stores/contractList/types'
import { keptPath } from '@/stores/shared/ContractFiles'

type Detail = DetailContract_Store

/** Only the contract editions' host keeps digitised attachments apart. */
type FileApis = SharedApis & Partial<Pick<typeof AuthApis, 'downLoadFileDigital'>>

const attachment = ({ edition }: Detail, id: Id, fileName: string, isDigitised: boolean): ServiceFile => {
  const { downLoadFile, downLoadFileDigital = downLoadFile }: FileApis = edition.apis
  return { url: isDigitised ? downLoadFileDigital(id) : downLoadFile(id), mark: markOf(fileName) }
}

/** Where an attachment is kept. The id sets two of one name apart. */
export const keptAs = (detail: Detail, id: Id, fileName: string) =>
  `${files.documentDirectory}/${safeFileName(`${detail.keptId(id)}_${truncateFilename(fileName)}`)}`

/** The path of an attachment on the phone. */
export const fetchAttachment = async (detail: Detail, id: Id, fileName: string) => {
  const kept = await keptPath(detail.getCachedAttachmentInfo(id))
  return (
    kept ??
    detail.fetchAttachment({
      ...attachment(detail, id, fileName, detail.isDigitised),
      fileId: id,
      path: keptAs(detail, detail.getContractFileCacheKey(id), fileName),
    })
  )
}

/** Copies a file into the phone's downloads and tells how it went. Gives the path that the app has it under. */
export const saveForUser = (find: () => Promise<string>, fileName: string) =>
  busy(async () => {
    try {
      const path = await find()
      const name = safeFileName(truncateFilename(decodeFileName(fileName)))
      await files.saveToDownloads(path, name, getMediaType(name))
      showToastSuccess(i18n.t('viewFile.downloadFileSuccess'))
      return path
    } catch (error) {
      logError(error, 'Saving a file')
      showToastError(i18n.t('viewFile.downloadFileFail'))
      return undefined
    }
  })

export const saveAttachment = async (detail: Detail, file?: ContractFile) => {
  if (!file?.id) return showToastError(i18n.t('viewFile.fileNotFound'))
  await saveForUser(() => fetchAttachment(detail, file.id, file.fileName), file.fileName)
}
