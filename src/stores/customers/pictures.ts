import type { Id } from '@/core/api/endpoints'
import { CustomerImagesId, CustomerType } from '@/core/constants'
import { isAttachmentFileType, isPdfFile } from '@/core/fileTypes'
import { i18n } from '@/core/i18n'
import { sameId } from '@/core/ids'
import type { StoredPicture } from '@/stores/customers/types'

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

const isLicence = (kind: PictureKind) => kind === LICENSE_PAPER_ONE || kind === LICENSE_PAPER_TWO

/** In bytes. */
const largestPicture = (kind: PictureKind) => (isLicence(kind) ? 10 : 5) * MB

export type PictureSource = 'camera' | 'library' | 'document'

/** Where a form takes one picture: what to know before, and where it can come from, the usual way first. */
export type PicturePlace = { kind: PictureKind; hint: string; sources: PictureSource[] }

/** A licence may be a document, a photograph taken before, or one taken now. */
export const placeOf = (kind: PictureKind): PicturePlace => ({
  kind,
  hint: i18n.t(`addCustomer.${isLicence(kind) ? 'licenceHint' : 'pictureHint'}`, { size: largestPicture(kind) / MB }),
  sources: isLicence(kind) ? ['document', 'camera', 'library'] : ['library', 'camera'],
})

type Picked = { name: string; size: number }

/** Why a picture can't be taken, in words for the user. */
export const pictureRefusal = (kind: PictureKind, { name, size }: Picked) => {
  if (!isAttachmentFileType(name)) return i18n.t('addCustomer.imageErrorType2')
  if (size <= largestPicture(kind)) return undefined
  return i18n.t(`listCustomerMenu.errorImageSizeExceeded${isLicence(kind) ? 2 : 1}`)
}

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

type Sorted = {
  /** The kinds that the form has a place for. */
  kinds: PictureKind[]
  images: CustomerImages
  stored: StoredPicture[]
  /** A person has become an enterprise, or the other way round: the former papers go. */
  isAnotherKind: boolean
  /** The service takes pictures back with their content; otherwise as it gave them. */
  sendsContents: boolean
}

/**
 * What becomes of a customer's pictures when the form is saved. `kept` go back as they are; one that has not arrived on
 * the phone goes back as the service gave it. `replaced` stands in where an upload fails.
 */
export const sortPictures = ({ kinds, images, stored, isAnotherKind, sendsContents }: Sorted) => {
  const slots = kinds.map((kind) => images[kind])
  const storedAs = (kind: PictureKind) => stored.findLast((it) => sameId(it.fileType, kind))
  const uploads = slots.filter((it) => it.fileContentBase64 && (it.isChanged || !it.id))
  const kept = slots.flatMap((slot) => {
    if (slot.isChanged || uploads.includes(slot)) return []
    return (slot.id && sendsContents ? slot : storedAs(slot.fileType)) ?? []
  })
  // The form has no place for these.
  const others = stored.filter(
    ({ fileType }) => !kinds.some((kind) => sameId(kind, fileType)) && !(isAnotherKind && fileType in images),
  )
  const replaced = uploads.flatMap((slot) => storedAs(slot.fileType) ?? [])
  return { uploads, kept: [...kept, ...others], replaced }
}
