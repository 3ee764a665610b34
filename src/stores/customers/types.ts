import type { Id } from '@/core/api/endpoints'

/** An entry of one of the service's lists. */
export type Named = { id: Id; name: string }

/** A file that the service holds. */
export type StoredFile = { id: Id; fileName: string; fileSize?: number }

/** A picture that the service holds; `fileType` is one of `CustomerImagesId`. */
export type StoredPicture = StoredFile & { fileType: string }

export type Group = Named & { enterpriseId?: Id; enterpriseName?: string; createdTime?: string }

type Maybe<T> = T | undefined

/** A customer as the service sends them. The rows of the list carry a part of it. */
export type Customer = {
  id: Id
  /** Sent back as it came. */
  customerId?: Maybe<Id>
  createdBy?: Maybe<Id>
  /** The signed-in user may change this customer. */
  hasPermission?: boolean
  customerType?: Maybe<Id>
  name?: Maybe<string>
  customerCode?: Maybe<string>
  /** The customer's account. */
  adminUser?: Maybe<string>
  primaryEmail?: Maybe<string>
  taxCode?: Maybe<string>
  /** The kind of the identity paper. */
  certificateId?: Maybe<Id>
  certificateNo?: Maybe<string>
  issuedDate?: unknown
  issuedAt?: Maybe<string>
  /** The two of the person, or of an enterprise's representative. */
  birthday?: unknown
  sex?: Maybe<boolean | number | string>
  representative?: Maybe<string>
  position?: Maybe<string>
  representativeCertificateId?: Maybe<Id>
  representativeCertificateNo?: Maybe<string>
  representativeIssuedDate?: unknown
  representativeIssuedAt?: Maybe<string>
  phone?: Maybe<string>
  email?: Maybe<string>
  fax?: Maybe<string>
  /** The address follows the scheme without districts. */
  isNewAddress?: Maybe<boolean>
  cityId?: Maybe<Id>
  districtId?: Maybe<Id>
  wardId?: Maybe<Id>
  address?: Maybe<string>
  isSmsSend?: Maybe<boolean>
  bankName?: Maybe<string>
  accountNumber?: Maybe<string>
  bankBranch?: Maybe<string>
  attachments?: Maybe<StoredFile[]>
  attachmentImages?: Maybe<StoredPicture[]>
}

/** How the deletion of one customer went: `status` 1 is done, 0 is refused. */
export type DeletionResult = { name?: Maybe<string>; reason?: Maybe<string>; status?: Maybe<number> }
