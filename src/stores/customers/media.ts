import { MAX_FILE_SIZE } from '@/core/constants'
import { afterDialog, busy, ModalController } from '@/core/dialogs'
import { isAttachmentFileType } from '@/core/fileTypes'
import { i18n } from '@/core/i18n'
import { checkPermission } from '@/core/permissions'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { pickDocument } from '@/platform/pickDocument'
import type { PickedFile } from '@/platform/pickedFile.types'
import { pickPicture } from '@/platform/pickPicture'
import type { PictureSource } from '@/stores/customers/pictures'

/** A picture or a PDF file with its content, in Base64 without a head. */
export type PickedContent = { fileName: string; base64: string; size: number }

const LARGEST_PHOTO = { maxWidth: 1200, maxHeight: 1200 }
const SHOWN = ['image/*', 'application/pdf']

const pickFrom = async (source: PictureSource) => {
  if (source === 'document') {
    const [file] = await pickDocument({ types: SHOWN })
    return file as PickedFile | undefined
  }
  if (!(await checkPermission(source))) return undefined
  return (await (source === 'camera' ? pickPicture.fromCamera(LARGEST_PHOTO) : pickPicture.fromLibrary())) ?? undefined
}

/** The dialog or picker before has to be gone first. */
const tellLater = async (text: string) => {
  await afterDialog()
  ModalController.showModal(text)
}

type RefusalOf = (picked: { name: string; size: number }) => string | undefined

const readPicture = async (source: PictureSource, refusalOf: RefusalOf): Promise<PickedContent | undefined> => {
  try {
    const picked = await pickFrom(source)
    if (!picked) return undefined
    const { uri, name, size } = picked
    const refusal = refusalOf({ name: name || uri, size })
    if (refusal) return void (await tellLater(refusal))
    const base64 = 'base64' in picked ? String(picked.base64) : await files.readBase64(uri)
    return base64 ? { fileName: name || `${Date.now()}.png`, base64, size } : undefined
  } catch (error) {
    logError(error, 'Customer picture')
    await tellLater(i18n.t('addCustomer.imageErrorTypeFileType'))
    return undefined
  }
}

/**
 * Lets the user take or choose a picture. Nothing when they don't, or when it can't be taken, of which `refusalOf`
 * tells the reason. Reading it takes a while, in which a form would be sent without it.
 */
export const pickCustomerPicture = (source: PictureSource, refusalOf: RefusalOf) =>
  busy(() => readPicture(source, refusalOf))

type Sized = { fileSize?: number; size?: number }

const sizeOf = (all: Sized[]) => all.reduce((sum, { fileSize, size }) => sum + (fileSize ?? size ?? 0), 0)

const readFiles = async (present: Sized[]): Promise<PickedFile[]> => {
  if (!(await checkPermission('library'))) return []
  const picked = await pickDocument({ types: SHOWN, multiple: true }).catch((error) => {
    logError(error, 'Customer attachment')
    return []
  })
  const refuse = async (key: string) => {
    await tellLater(i18n.t(key))
    return []
  }
  if (picked.some(({ name }) => !isAttachmentFileType(name))) return refuse('addCustomer.imageErrorType')
  if (sizeOf([...present, ...picked]) > MAX_FILE_SIZE) return refuse('addCustomer.customerAttachmentMaxsize')
  return picked
}

/** Lets the user choose files to attach to what is there. Either all are taken or none. */
export const pickAttachments = (present: Sized[]) => busy(() => readFiles(present))
