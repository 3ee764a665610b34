import type { Id } from '@/core/api/endpoints'
import type { Party } from '@/stores/contractDetail/types'
import type { Page } from '@/stores/shared/PagedList'

/** A file of a contract. */
export type ContractFile = {
  /** Base64 text that holds a number. */
  id: Id
  fileName: string
  fileSize?: number
  /** Where the service keeps it. */
  path?: string
  /** Where the phone keeps it, once a digitised contract's file has been fetched. */
  base64ViewPdf?: string
  /** Of a digitised contract's files: 40000 is the contract itself. */
  AttachmentType?: number
}

/** Somebody who confirms a contract before it takes effect. */
export type UserApprove = {
  userId: string
  enterpriseId?: Id
  name?: string
  email?: string
  phone?: string
  userPosition?: string
  status: number
  createdTime?: string
  reason?: string
  processedAt?: string
}

/** A colleague or a department that the contract was forwarded to. */
export type ContractShare = {
  type?: string
  receiveId?: Id
  receiveName?: string
  receiveEmail?: string
  departmentCode?: string
  departmentName?: string
  representativeIsActive?: boolean
  name?: string
  userPosition?: string
  status?: string | number
  /** The receiver's, under the names that the rows read. */
  id?: Id
  fullName?: string
  email?: string
}

/** A partner who may see the contract. */
type ContractSharePartner = {
  customerId?: Id
  enterpriseId?: Id
  receiveName?: string
  receiveEmail?: string
  receivePhone?: string
  permission?: string
  /** The receiver's, under the names that the rows read. */
  id?: Id
  key?: string
  name?: string
  email?: string
  phone?: string
}

/** Where a signature is planned: its top left corner on the page of `core/pageGeometry`. */
export type SignPosition = {
  fileId?: Id
  /** Counted from 1. */
  pageNumber?: number
  x?: number
  y?: number
  userId?: string
  enterpriseId?: Id | null
  customerId?: string | null
  /** By this a template's signature names its place. */
  signPositionId?: Id
  /** JSON text, of a place for the number of an internal document. */
  metadata?: string
  content?: string
}

/** A party's or approver's signatures in a contract from a template. */
export type TemplateSignature = {
  signature: {
    object?: string
    name?: string
    positions?: { signaturePositionId?: Id; page?: Id; x: number; y: number }[]
  }
  customerId?: Id
  userId?: Id
}

/** Another contract that this one is linked to. */
export type LinkedContract = {
  id?: Id
  /** Stands for a missing `id`. */
  receiveId?: Id
  code?: string
  name?: string
  status?: number
  /** Stands for a missing `status`. */
  contractStatus?: number
  contractTerminationStatus?: number
  isContractShare?: boolean
  isRevokeContractShare?: boolean
}

/** A line of the verification fee. */
export type VerifyPriceDetail = {
  customer?: string
  price?: number
  quantity?: number
  signDate?: string
  money?: number
}

/** A contract as the lists, the notifications and the detail give it: each fills some of the fields. */
export type Contract = {
  id: Id
  code?: string
  name?: string
  allName?: string
  /** In the waiting lists the user's own step (`ContractStatusNew`), elsewhere the contract's `ContractStatus`. */
  status?: number
  /** The contract's own status, where `status` is the user's. */
  cStatus?: number
  senderName?: string
  createdUser?: string
  receivedTime?: string
  createdTime?: string
  /** A `ContractIdentifyStatus`. */
  identifyStatus?: number
  /** The ministry's certification can be asked for again. */
  cecaReTry?: boolean
  /** The person chosen to confirm it. */
  userApprove?: object
  /** 1 made from uploaded files, 0 made from a template. */
  typeId?: number
  formType?: string
  createdBy?: string
  enterpriseId?: Id
  summary?: string
  description?: string
  processedAt?: string
  finishDate?: string
  expiredDate?: string
  cancelTime?: string
  cancelReason?: string
  cancelUserFullName?: string
  negotiate?: boolean
  otpNotSigned?: boolean
  isConfirmBCT?: boolean
  bctConfirmStatus?: number
  /** Of a finished contract: 2 in liquidation, 4 liquidated. */
  contractTerminationStatus?: number
  isSignDigitalCertificate?: boolean
  verifyPrice?: number
  verifyPriceDetails?: VerifyPriceDetail[]
  userApproves?: UserApprove[]
  contractShares?: ContractShare[]
  contractSharePartners?: ContractSharePartner[]
  parents?: LinkedContract[]
  mainContractAttachments?: ContractFile[]
  /** The same in a list of the internal edition. */
  contractAttachments?: ContractFile[]
  newUploadContractAttachments?: ContractFile[]
  signPositions?: SignPosition[]
  signatures?: TemplateSignature[]

  /** Of a digitised contract. */
  contractType?: string
  capacity?: number
  effectiveDate?: string
  expireDate?: string
  isEditable?: boolean
  contractEnterprise?: Party[]

  /** Of the internal edition: somebody else sets up the signing flow, and how far they are. */
  isAuthorizeSetup?: boolean
  authorizeSetupStatus?: number
  supportCreatedBy?: string
  /** The user's enterprise has yet to say who signs for it. */
  isSetSignFlow?: boolean
  ownerName?: string
  /** A `SIGN_PLATFORM`, when the document came from elsewhere. */
  signPlatform?: string
  /** A `TypeDocument`, and for an agreement to cancel the document that it ends. */
  documentType?: string
  parentId?: Id
  agreeCancelReason?: string
  /** What a digitised document belongs to. */
  parentCode?: string
  parentName?: string
  contractNumber?: string
  /** The service gives the number by itself. */
  autoNumber?: boolean
  /** Where the granted number stands. */
  autoNumberPositions?: SignPosition[]
  /** Attached while signing. */
  signContractAttachments?: ContractFile[]
}

/** Its days are anything that `parseRobust` reads. */
export type Period = { dateStart?: unknown; dateEnd?: unknown }

export type ContractListFilter = Period & {
  /** Null and 0 stand for all. */
  status: number | null
  currentCreatedMethod: number | null
  negotiate: number | null
  documentForm: string | null
}

/** Without a status it counts all contracts. */
export type ContractStatusCount = { status?: number; number: number }

export type CurrentFilterItem = { key: 'date' | 'method' | 'negotiate' | 'documentForm'; label: string }

/** How much of the storage the digitised contracts take. */
export type DigitalCapacity = {
  totalContractsActive?: number
  totalContractsInactive?: number
  capacityContractsActive?: number
  capacityContractsInactive?: number
}

export type ContractPage = Page<Contract> & { capacity?: DigitalCapacity }

export type Refusal = { code?: string; message?: string }
