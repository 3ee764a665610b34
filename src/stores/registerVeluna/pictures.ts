/*
 * Gets the identity pictures from three sources: the profile's attachments, the files of an order,
 * and the user's camera or library. They all end as an `IdentityPicture` or undefined, so a failed
 * picture doesn't stop the others. A picture with an `id` is later sent by that number, one
 * without it by its content.
 */
import { ask } from '@/core/api/answers'
import { withTemporaryFile } from '@/core/api/download'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { FILE_TYPE } from '@/core/constants'
import { isAttachmentFileType } from '@/core/fileTypes'
import { i18n } from '@/core/i18n'
import { checkPermission } from '@/core/permissions'
import { showToastError } from '@/core/toasts'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { pickPicture } from '@/platform/pickPicture'
import type { IdentityPicture, PictureName } from '@/stores/registerVeluna/types'

/** The pictures of an order, in the order in which it lists them. */
export const PICTURES: { name: PictureName; fileType: number; fileName: string }[] = [
  { name: 'fontId', fileType: FILE_TYPE.FRONT_ID_CARD, fileName: 'FRONT_ID_CARD.png' },
  { name: 'backId', fileType: FILE_TYPE.BACK_ID_CARD, fileName: 'BACK_ID_CARD.png' },
  { name: 'face', fileType: FILE_TYPE.FACE, fileName: 'FACE.png' },
]

type Described = { fileName: string; size: number; fileType: Id }
export type ProfileAttachment = Described & { id: Id }
/** `fileInfo`: where the file lies, as JSON. */
export type OrderFile = Described & { idAttachment?: Id | null; fileInfo: string }

/**
 * The type may come as text, while `PICTURES` is compared strictly by number. A file of another
 * type has no name here.
 */
export const pictureNameOf = ({ fileType }: Described) => PICTURES.find((it) => it.fileType === Number(fileType))?.name

/** A picture that can't be had leaves its place free: the user adds another one. */
const orNone = async (picture: Promise<IdentityPicture>) => {
  // The `await` has to stand inside the `try`: returned without it, a failed promise would pass by
  // the `catch` and reach the caller.
  try {
    return await picture
  } catch (error) {
    logError(error, 'Identity picture')
    return undefined
  }
}

/**
 * Keeps the attachment's `id`, so that an unchanged picture isn't uploaded again with the order.
 */
export const profilePicture = ({ id, fileName, size }: ProfileAttachment) =>
  orNone(
    withTemporaryFile({ url: AuthApis.downloadInformationIdentification(id) }, async (path) => ({
      base64: await files.readBase64(path),
      fileName,
      size,
      id,
    })),
  )

/**
 * Being async, it also turns unreadable JSON in `fileInfo` into a rejection, which `orNone`
 * catches.
 */
const fetchOrderPicture = async ({ fileInfo, fileName, size, idAttachment: id }: OrderFile) => {
  const reply = await ask<{ fileData?: string }>(AuthApis.getFileVeluna(JSON.parse(fileInfo).path))
  // A success without content counts as a failure too; otherwise an empty picture would fill the
  // place.
  if (!reply.success || !reply.data?.fileData) throw new Error(reply.message ?? 'An empty picture')
  // Null becomes undefined because `orderOf` tests for undefined: a null `id` would be sent as the
  // number of a picture.
  return { base64: reply.data.fileData, fileName, size, id: id ?? undefined }
}

export const orderPicture = (file: OrderFile) => orNone(fetchOrderPicture(file))

/**
 * A size of exactly 5,242,880 still passes.
 */
const LARGEST = 5 * 1024 * 1024

/** Has the user take or choose a picture. What is wrong with it is told here. */
export const pickIdentityPicture = async (source: 'camera' | 'library'): Promise<IdentityPicture | undefined> => {
  if (!(await checkPermission(source))) return undefined
  // `void` makes the result undefined, so a refusal can be returned in place of a picture.
  const refuse = (tx: string) => void showToastError(i18n.t(tx))
  try {
    const picture = await (source === 'camera'
      ? pickPicture.fromCamera({ maxWidth: 1200, maxHeight: 1200 })
      : pickPicture.fromLibrary())
    // Choosing nothing is no fault and ends without a message.
    if (!picture) return undefined
    const { name: fileName, size, base64 } = picture
    // The type is checked before the size, so a picture with both faults gets one message.
    if (!isAttachmentFileType(fileName)) return refuse('addCustomer.imageErrorType')
    if (size > LARGEST) return refuse('listCustomerMenu.errorImageSizeExceeded1')
    return { base64, fileName, size }
  } catch (error) {
    logError(error, 'Identity picture')
    return refuse('addCustomer.imageErrorTypeFileType')
  }
}
