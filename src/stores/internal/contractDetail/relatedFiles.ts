import { accepted, ask, tellFailure } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { DownloadStatus } from '@/core/constants'
import { getFilePathFromCacheById, withNames } from '@/core/contractFiles'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastError } from '@/core/toasts'
import { toBase64 } from '@/platform/base64'
import { files } from '@/platform/files'
import type { ContractDetail } from '@/stores/contractDetail/types'
import type { ContractFile } from '@/stores/contractList/types'
import type { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'
import type { RelatedDocument } from '@/stores/internal/contractDetail/types'

type Detail = detailContractStoreInternal
type FileWithContent = { fileId: Id; bytes: number[] }

/** Keeps the files of a related document where its viewer looks for them. */
const keep = (detail: Detail, { id, contractAttachments }: RelatedDocument, found: FileWithContent[]) =>
  Promise.all(
    found.map(async ({ fileId, bytes }): Promise<ContractFile> => {
      const path = getFilePathFromCacheById(detail.keptId(id), fileId)
      await files.writeBase64(path, toBase64(Uint8Array.from(bytes).buffer))
      detail.updateCachedAttachmentStatus(fileId, DownloadStatus.COMPLETED, path, null)
      const named = contractAttachments?.find((it) => it.id === fileId)
      return { ...named, id: fileId, fileName: named?.fileName ?? '' }
    }),
  )

const show = async (detail: Detail, document: RelatedDocument, find: () => Promise<ContractFile[] | undefined>) => {
  const isOpen = detail.whileOpen()
  // A file without content, or a phone without room for it.
  const found = await busy(find).catch((error) => void tellFailure(error, 'Files of another document'))
  if (!found || !isOpen()) return
  if (!found.length) return showToastError(i18n.t('detailContract.noFiles'))
  detail.set({ mainContractLinkedAttachments: found, linkedDocument: document })
}

/** Opens the files of a related document. They come with their content, for users who may not open the document. */
export const openRelated = (detail: Detail, document: RelatedDocument) =>
  show(detail, document, async () => {
    const reply = await accepted(ask<FileWithContent[]>(AuthApisInternal.viewFile(document.id)))
    return reply && keep(detail, document, reply.data ?? [])
  })

/** Opens the files of a document that an agreement cancels. */
export const openCancelled = (detail: Detail, document: RelatedDocument) =>
  show(detail, document, async () => {
    const reply = await accepted(ask<ContractDetail>(AuthApisInternal.getInfomationAcceptSign(document.id)))
    return reply && withNames(reply.data?.contractDTO.mainContractAttachments)
  })
