import type { Id } from '@/core/api/endpoints'
import type { Point, Size } from '@/platform/pdfGeometry'
import type { ContractFile } from '@/stores/contractList/types'

/** The remote-signing service that holds a certificate, as the internal edition names it. */
export type Provider = { providerNameAlias?: string; providerName?: string }

/** A certificate or other means to sign with, as the service lists the user's. */
export type SigningMethodItem = Provider & {
  id: Id
  /** Tells the methods apart: a certificate may stand for several. */
  idDetail: Id
  typeCertificate: number
  enterpriseId?: Id
  enterpriseName?: string
  taxCode?: string
  serialNumber?: string
  serial?: string
  phoneNumber?: string
  email?: string
  issuedTo?: string
  issuedBy?: string
  certificateStatus?: number
  isDeleted?: boolean
  expireDate?: string
  defaultCertificate?: boolean
  /** The signature's picture that is stored with the method, in Base64. */
  imagePath?: string
  /** At the remote-signing service. */
  cloudCaUserId?: string
  /** The service keeps a signing session, so that no approval on the phone is needed. */
  hasTransSaved?: boolean
  /** Of an EasyCA certificate. */
  pin?: string
  isSavePin?: boolean
}

export type SigningMethodGroup = { type: number; listCert: SigningMethodItem[] }

/** The chosen method, as the signing requests name it. */
export type SignData = Partial<Omit<SigningMethodItem, 'imagePath' | 'defaultCertificate' | 'expireDate'>> & {
  digitalCertificateId?: Id
  digitalCertificateDetailId?: Id
  base64Image?: string
}

/** A box of the signed-in user's, in the places of `core/pageGeometry`. */
export type SignatureBox = Point &
  Size & {
    /** The service's; boxes made on the phone have none. */
    id?: Id
    /** As the file's record has it. */
    fileId: Id
    /** Counted from 1. */
    pageNumber: number
    enterpriseId?: Id
    userId?: Id
    signType?: string
    /** It has its place; otherwise the user still has to drag it there. */
    isFixed: boolean
    /** The user may move it. */
    checkMove?: boolean
    /** It offers to be placed again. */
    isShowReSelect?: boolean
  } & Owner

/** Whose turn a box belongs to, and what it shows besides a signature, as JSON. Only the internal edition tells. */
type Owner = { role?: number; order?: number; metadata?: string; content?: string }

/** A signature as the contract's detail lists it; requests name these. */
export type SignEntity = {
  id: Id
  signType?: string
  fileId?: Id
  pageNumber?: number
  x?: number
  y?: number
  width?: number
  height?: number
  userId?: Id
} & Owner

/** What a signing request says of one box. */
export type PositionItem = {
  positionX: number
  positionY: number
  pageNumber: number
  widthRectangle: number
  heightRectangle: number
  signType?: string
  zoom: number
  /** The number in the file's id. */
  fileId: number | null
  signPositionId?: Id
  isSignDigitalCertificate: boolean
  /** Shared by the boxes of a file: the service reports by it what is signed. */
  code?: string
  contractSignId?: Id
  type?: string
} & Owner

/** The same for the request of a one-time password. */
export type OtpPosition = Pick<
  PositionItem,
  'positionX' | 'positionY' | 'pageNumber' | 'widthRectangle' | 'heightRectangle' | 'signType' | 'code'
> & { fileId: string; signTransactionId?: string }

/** A line of the result dialog: a file, or one of its boxes. */
export type ResultRow = ContractFile & {
  isDone: boolean
  /** The file's name; `fileName` may also name the page. */
  originName?: string
  pageNumber?: number
  code?: string
  /** Whose signature is confirmed. */
  objectSign?: string
}

/** What a signing session starts with. Whatever is missing counts as empty. */
export type Opening = {
  contractId?: Id
  phoneNumber?: string
  typeCertificate?: number
  signData?: SignData
  /** Which picture the signature shows; without any, the one stored with the method. */
  isClickUpLoadImage?: boolean
  isClickDrawImage?: boolean
  isClickSystemImage?: boolean
  /** The pictures, in Base64. */
  imagePathFromDevice?: string
  imageDrawPath?: string
  imageSystem?: string
}
