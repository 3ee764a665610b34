import type { Id } from '@/core/api/endpoints'
import { CustomerImagesId, CustomerType } from '@/core/constants'
import { isPdfFile } from '@/core/fileTypes'
import { sameId } from '@/stores/contract/customers/catalogue'
import type { StoredPicture } from '@/stores/contract/customers/types'

export type PictureKind = (typeof CustomerImagesId)[keyof typeof CustomerImagesId]

/** One picture of a customer, as the service is sent it. */
export type CustomerImageSlot = {
  fileType: PictureKind
  fileName: string
  /** A data address, or "" for an empty slot. */
  fileContentBase64: string
  fileTitle: string
  fileSize: number | ''
  error: 0
  /** The user has put a picture in, or taken one out. */
  isChanged: boolean
  /** That of a picture which the service holds. */
  id?: Id
}

export type CustomerImages = Record<PictureKind, CustomerImageSlot>

const { FONT, BACK, PORTRAIT, LICENSE_PAPER_ONE, LICENSE_PAPER_TWO } = CustomerImagesId

/** The names that the service knows them by, in every language. */
const TITLES: Record<PictureKind, string> = {
  [FONT]: 'Mặt trước giấy tờ',
  [BACK]: 'Mặt sau giấy tờ',
  [PORTRAIT]: 'Chân dung khách hàng',
  [LICENSE_PAPER_ONE]: 'Giấy phép kinh doanh trang 1',
  [LICENSE_PAPER_TWO]: 'Giấy phép kinh doanh trang 2',
}

const MB = 1024 ** 2

export const isLicence = (kind: PictureKind) => kind === LICENSE_PAPER_ONE || kind === LICENSE_PAPER_TWO

/** In bytes. */
export const largestPicture = (kind: PictureKind) => (isLicence(kind) ? 10 : 5) * MB

export const isPersonal = (customerType: Id | null | undefined) =>
  sameId(customerType, CustomerType.PERSIONAL_CUSTOMTER)

/** The pictures that a customer of this kind has. */
export const pictureKinds = (customerType: Id | null | undefined): PictureKind[] =>
  isPersonal(customerType) ? [FONT, BACK, PORTRAIT] : [LICENSE_PAPER_ONE, LICENSE_PAPER_TWO]

/** The service takes every picture for a PNG, whatever it is. */
export const dataUrl = (base64: string, fileName?: string | null) =>
  `data:${isPdfFile(fileName) ? 'application/pdf' : 'image/png'};base64,${base64}`

export const emptySlot = (fileType: PictureKind, isChanged = false): CustomerImageSlot => ({
  fileType,
  fileName: '',
  fileContentBase64: '',
  fileTitle: TITLES[fileType],
  fileSize: '',
  error: 0,
  isChanged,
})

export const emptySlots = () =>
  Object.fromEntries(Object.values(CustomerImagesId).map((kind) => [kind, emptySlot(kind)])) as CustomerImages

/** Whether a stored picture still has its place: the user may have put another one there meanwhile. */
export const isUntouched = (images: CustomerImages, { fileType }: StoredPicture) =>
  images[fileType as PictureKind]?.isChanged === false

/**
 * What becomes of a customer's pictures when the form is saved. `kept` go back as they are; one that has not arrived on
 * the phone goes back as the service gave it. `replaced` stands in where an upload fails.
 */
export const sortPictures = (customerType: Id, images: CustomerImages, stored: StoredPicture[]) => {
  const slots = pictureKinds(customerType).map((kind) => images[kind])
  const storedAs = (kind: PictureKind) => stored.findLast((it) => it.fileType === kind)
  const uploads = slots.filter((it) => it.fileContentBase64 && (it.isChanged || !it.id))
  const kept = slots.flatMap((slot) => {
    if (slot.isChanged || uploads.includes(slot)) return []
    return (slot.id ? slot : storedAs(slot.fileType)) ?? []
  })
  // The form has no place for these.
  const others = stored.filter(({ fileType }) => !(fileType in images))
  const replaced = uploads.flatMap((slot) => storedAs(slot.fileType) ?? [])
  return { uploads, kept: [...kept, ...others], replaced }
}
