import type { ImageSourcePropType } from 'react-native'
import { ImageExtentionList } from '@/core/constants'
import { Pictures } from '@/core/pictures'

/** `media` is what the service takes uploads as, `exact` what such a file is on the phone. */
type FileType = { icon: ImageSourcePropType; media: string; exact?: string }

const OTHER = 'application/octet-stream'

/** Kinds of file that can be attached, by their ending. */
const FILE_TYPES: Partial<Record<string, FileType>> = {
  pdf: { icon: Pictures.pdf, media: 'application/pdf' },
  jpg: { icon: Pictures.jpg, media: 'image/jpeg' },
  jpeg: { icon: Pictures.jpg, media: 'image/jpeg' },
  png: { icon: Pictures.png, media: 'image/png' },
  bmp: { icon: Pictures.bmp, media: 'image/bmp' },
  doc: { icon: Pictures.doc, media: OTHER, exact: 'application/msword' },
  docx: {
    icon: Pictures.docx,
    media: OTHER,
    exact: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  },
  xls: { icon: Pictures.xsl, media: OTHER, exact: 'application/vnd.ms-excel' },
  xlsx: {
    icon: Pictures.xslx,
    media: OTHER,
    exact: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  },
  rtf: { icon: Pictures.rtf, media: OTHER, exact: 'application/rtf' },
  eml: { icon: Pictures.eml, media: OTHER, exact: 'message/rfc822' },
  msg: { icon: Pictures.msg, media: OTHER, exact: 'application/vnd.ms-outlook' },
}

type Name = string | null | undefined

/** The text after the last dot; a name without one is returned whole. */
export const getFileExtention = (name: string) => name.slice(name.lastIndexOf('.') + 1)

const typeOf = (name: Name) => FILE_TYPES[getFileExtention(name ?? '').toLowerCase()]

export const isImageFileType = (name: Name) => ImageExtentionList.includes(getFileExtention(name ?? '').toLowerCase())

export const isPdfFile = (name: Name) => getFileExtention(name ?? '').toLowerCase() === 'pdf'

/** True wherever the ending stands: some files come with a further one. */
export const isAttachmentFileType = (name: Name) => /\.(jpg|jpeg|png|bmp|pdf|msg|eml)/i.test(name ?? '')

/** The media type to upload an attachment with. Without one the file isn't allowed. */
export const isAttachmentType = (name: Name) => typeOf(name)?.media

/** The media type to save a file with. */
export const getMediaType = (name: Name) => typeOf(name)?.exact ?? typeOf(name)?.media ?? OTHER

export const getFileImage = (name: Name) => typeOf(name)?.icon ?? Pictures.pdf
