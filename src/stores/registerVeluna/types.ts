import type { Id } from '@/core/api/endpoints'
import type { VELUNA_ORDER_STATUS } from '@/core/constants'
import type { ContactAddress } from '@/stores/shared/AddressStore'

export type OrderStatus = keyof typeof VELUNA_ORDER_STATUS

/** A service package. Price and duration stand among its characteristics. */
export type VelunaPackage = {
  id: Id
  productOfferingId: Id
  name: string
  code: string
  lstProductSpecCharDTOs?: { code: string; productSpecCharValueDTO?: { value?: Id } }[]
  /** What an order of this package has to carry. */
  lstValidateCharacteristic?: { code: string; lstValue: Id }[]
}

/** The person who gets the certificate, with their identity paper. */
export type Identification = {
  name: string
  /** One of `CERTIFICATE_TYPE`. */
  certificateId?: number
  certificateNo: string
  issuedDate?: Date
  expiryDate?: Date
  issuedAt: string
  birthday?: Date
  sex: string
  /** In the words of the country's former division. */
  oldAddress: string
  contactAddress: ContactAddress
  phoneNumber: string
  email: string
}

/** `id`: the service has this picture already. */
export type IdentityPicture = { base64: string; fileName: string; size: number; id?: Id }

/** Front and back of the identity paper, and the portrait. */
export type PictureName = 'fontId' | 'backId' | 'face'
export type IdentityPictures = Partial<Record<PictureName, IdentityPicture>>

/** The certificate that an order has brought, as the service words it. */
export type IssuedCertificate = Partial<Record<'serialNumber' | 'issuer' | 'subject' | 'fromDate' | 'toDate', string>>

/** A PDF file in Base64. */
export type ServiceDocument = { fileName: string; contentsByte: string }
