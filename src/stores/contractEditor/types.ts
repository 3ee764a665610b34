import type { Id } from '@/core/api/endpoints'
import type { ExternalPartnerPermission } from '@/core/constants'
import type { ContractTemplate, FlowUser, Party } from '@/stores/contractDetail/types'
import type { AutoNumber } from '@/stores/contractEditor/form/preset'
import type { FormField } from '@/stores/contractEditor/form/types'
import type { Contract, ContractFile, ContractShare, LinkedContract, SignPosition } from '@/stores/contractList/types'

/** Where somebody signs: the top left corner on the page of `core/pageGeometry`. */
export type SignatureBox = { page?: Id; x: number; y: number; name?: string; signaturePositionId?: Id }

/** The boxes of one party or approver in a contract from a template. */
export type SignatureGroup = {
  signature: { object?: string; name?: string; positions?: SignatureBox[]; page?: string }
  customerId?: Id | null
  userId?: Id | null
}

/** A planned signature in a contract from files. */
export type FilePosition = SignPosition & { signPositionId?: Id }

/** The contract as the service has it, with what the editor changes. */
export type EditedContract = Partial<Omit<Contract, 'signPositions'>> & {
  codeAuto?: string
  documentTypeEnterpriseId?: Id
  templateFilePath?: string
  fields?: FormField[]
  signatures?: SignatureGroup[]
  signPositions?: FilePosition[]
}

export type EditedTemplate = ContractTemplate & { enterpriseId?: Id; serviceType?: unknown }

export type TemplateDetail = {
  name?: string
  isOnAutoNumber?: boolean
  configAutoNumber?: AutoNumber
  /** The steps of the own side's people are fixed. */
  internalFlowNotEdit?: boolean
}

/** Somebody of the creating side. Those with equal steps act together. */
export type Signer = FlowUser & { name?: string; order?: number; contractUserId?: Id; departmentName?: string }

/** A party of the contract. Those with equal steps sign together. */
export type SigningParty = Omit<Party, 'enterpriseId' | 'customerId'> & {
  enterpriseId?: Id | null
  customerId?: Id
  name?: string
  order: number
  certificateNo?: string
  useDataForTemplate?: boolean
  /** What kind of customer holds it now; `customerType` is what it was created for. */
  customerTypeEdit?: number
  usersSign: Signer[]
  usersApprove: Signer[]
}

/** Who can take a party over. */
export type Holder = {
  id: Id
  customerId?: Id
  enterpriseId?: Id
  customerType?: number
  isCreatedSide?: boolean
  certificateNo?: string
  name: string
  email?: string
  phone?: string
}

/** `id` and `path` are those of a file that the service has, `uri` and `type` those of one just picked. */
export type Attachment = {
  name: string
  size: number
  allow?: string
  id?: Id
  path?: string
  uri?: string
  type?: string
}

/** `pathFile` is known once the file is on the phone. */
export type MainFile = ContractFile & { pathFile?: string }

export type SharePartner = {
  id?: Id
  key?: string
  customerId?: Id
  enterpriseId?: Id
  name?: string
  email?: string
  phone?: string
  permission?: ExternalPartnerPermission
}

export type ForwardTarget = ContractShare & { departmentId?: Id }

export type Link = LinkedContract & { type?: unknown }

/** What the enterprise may store. Sizes are in bytes. */
export type Limits = {
  maxPerAttachFile?: number
  maxSizeSystem?: number
  /** Up to these a contract counts as light. */
  pageContractLight?: number
  approveContractLight?: number
  numberPositionSignContractLight?: number
}

/** The contract's file as the service keeps it. */
export type StoredFile = { path?: string; fileName?: string; fileSize?: number }
