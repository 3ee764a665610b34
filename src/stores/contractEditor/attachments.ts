/*
 * Lets the user pick a file from the camera, the library or the documents, adds it to the edited
 * contract and finds a path to show it by. Picking and adding are separate steps: pickAttachment
 * returns a checked file without touching the store, and attach puts it into the list. Files that
 * the service already has are told from new ones by their id.
 */
import { safeFileName } from '@/core/contractFiles'
import { busy } from '@/core/dialogs'
import { isAttachmentType, isImageFileType } from '@/core/fileTypes'
import { i18n } from '@/core/i18n'
import { checkPermission } from '@/core/permissions'
import { showToastCenter, showToastError } from '@/core/toasts'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { pickDocument } from '@/platform/pickDocument'
import { pickPicture } from '@/platform/pickPicture'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { megabytes } from '@/stores/contractEditor/limits'
import { PREVIEWS } from '@/stores/contractEditor/preview'
import type { Attachment } from '@/stores/contractEditor/types'

export const Access = { INTERNAL: 'INTERNAL', EXTERNAL: 'EXTERNAL' } as const

const LARGEST_PICTURE = { maxWidth: 1200, maxHeight: 1200 }

/**
 * A refused permission gives null, which pickAttachment treats like a cancelled choice.
 */
const takePicture = async (from: 'fromCamera' | 'fromLibrary') =>
  (await checkPermission(from === 'fromCamera' ? 'camera' : 'library')) ? pickPicture[from](LARGEST_PICTURE) : null

const takeDocument = async () => {
  const [file] = await pickDocument()
  if (!file || isAttachmentType(file.name)) return file
  showToastError(i18n.t('addCustomer.imageErrorType4'))
}

const SOURCES = {
  camera: () => takePicture('fromCamera'),
  library: () => takePicture('fromLibrary'),
  document: takeDocument,
}

/** A file that the user wants to attach; nothing when they changed their mind or it can't be taken. */
export const pickAttachment = async (editor: EditContractStore, source: keyof typeof SOURCES) => {
  const picked = await SOURCES[source]()
  if (!picked) return undefined
  const { maxPerAttachFile: largest } = await editor.loadLimits()
  const { name, size, type, uri } = picked
  // The limit itself is already too large: with 1000000, a file of 999999 bytes passes and one of
  // 1000000 doesn't. When the limits name no size, any size passes.
  if (largest == null || size < largest) return { name, size, type, uri, allow: Access.INTERNAL }
  showToastError(`${i18n.t('editContract.sizeAttachFile')} ${megabytes(largest)}`, false)
}

/** Adds a file, in the place of the one that has its name. */
export const attach = (editor: EditContractStore, file: Attachment) => {
  // The new entry replaces the old one whole and keeps its position. The old id goes with it, so
  // openAttachment then reads the new file and not the stored one.
  const { attachments } = editor
  const isThere = attachments.some(({ name }) => name === file.name)
  editor.set({
    attachments: isThere ? attachments.map((it) => (it.name === file.name ? file : it)) : [...attachments, file],
  })
}

/** The path of an attachment on the phone, with which it can be shown. */
export const openAttachment = async (editor: EditContractStore, { id, name, uri = '' }: Attachment) => {
  const isImage = isImageFileType(name)
  if (!isImage && !/\.pdf$/i.test(name)) {
    showToastCenter(i18n.t('editContract.fileFormatNotAllowedToPreview'))
    return undefined
  }
  const find = async () => {
    if (id) return editor.store.detailContractStore.loadAttachmentFile(id, name)
    // The copy lies in the previews folder, which the store removes when the editor is left or the
    // session ends.
    const path = `${PREVIEWS}/${safeFileName(name)}`
    await files.copy(uri, path)
    return path
  }
  // The handler returns nothing, so a failure ends as undefined, like a format that can't be
  // shown.
  const path = await busy(find).catch((error) => {
    logError(error, 'Attachment of an edited contract')
    showToastError(i18n.t('viewFile.downloadFileFail'))
  })
  return path ? { path, isImage } : undefined
}
