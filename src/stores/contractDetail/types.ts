import type { Id } from '@/core/api/endpoints'
import type { Contract, ContractFile, LinkedContract } from '@/stores/contractList/types'
import type { SignEntity } from '@/stores/signing/types'

/** An enterprise or a person that signs a contract. */
export type Party = {
  enterpriseId: Id
  contractEnterpriseId?: Id
  enterpriseName?: string
  enterpriseCertificateNo?: string
  enterpriseEmail?: string
  enterprisePhone?: string
  userName?: string
  customerId?: string
  customerType?: number
  contractUserId?: Id
  role?: number
  status?: number
  isCreatedSide?: boolean
  /** Signs through a link, without an account. */
  isSignNoLogin?: boolean
  /** Has acted through that link. */
  isSignedAnonymous?: boolean
  comment?: string
  processedAt?: string
  /** JSON text. */
  signConfig?: string
  /** JSON text. */
  signMetadata?: string
  signMethod?: number
  /** Of a digitised contract's customer. */
  customerCode?: string
  /** Of the internal edition: an `ENT_TYPE`. */
  enterpriseType?: number
}

/** A person who signs, approves or initials for a party. */
export type FlowUser = {
  id?: Id
  userId: string
  userName?: string
  userEmail?: string
  userPhone?: string
  userPosition?: string
  /** Their party's, on digitised contracts. */
  enterpriseName?: string
  enterpriseEmail?: string
  enterprisePhone?: string
  enterpriseId?: Id
  enterpriseSignId?: Id
  contractEnterpriseId?: Id
  role?: number
  status?: number
  createdBy?: string
  isCreatedSide?: boolean
  isSignDigitalCertificate?: boolean
  showImage?: boolean
  /** The same in the internal edition. */
  isShowImageSignature?: boolean
  /** Their turn in the internal edition's flow, and whether they may move the boxes that are planned for them. */
  order?: number
  isResize?: boolean
  taxCode?: string
  comment?: string
  processedAt?: string
  /** JSON text. */
  signConfig?: string
  /** JSON text. */
  signMetadata?: string
  signMethod?: number
}

/** How a contract came to be opened. What a list allows goes for the contracts that were opened from it. */
export type Origin = { isDigitised?: boolean; listType?: number }

/** The approvers of one party; `id` is its `contractEnterpriseId`. */
export type ApproverGroup = { id: Id; data: FlowUser[] }

/** The answer about a contract's signers. */
export type Signers = {
  enterpriseSign?: Party[]
  userSign?: FlowUser[]
  initial?: FlowUser[]
  userSignAll?: (ApproverGroup | FlowUser)[]
  enterpriseSignIdInFlow?: Id
  /** Of the internal edition: the partners' people, the stampers, who grants the number, and who sets up the flow. */
  userSignCustomer?: FlowUser[]
  markers?: FlowUser[]
  providerNumber?: FlowUser
  userAuthorizeSetup?: FlowUser
}

/** Where an approval's signature stands in a file. */
export type ApprovalPosition = {
  id: Id
  fileId?: Id
  pageNumber?: number
  signType?: string
  positionX?: number
  positionY?: number
  widthRectangle?: number
  heightRectangle?: number
  zoom?: number
  x?: number
  y?: number
  width?: number
  height?: number
  /** JSON text whose `pathImage` names the signature's picture. */
  metadata?: string
  /** The picture in Base64: empty without one, absent until it has come. */
  signImagePath?: string
}

export type ServiceType = {
  type?: number
  code?: string
  name?: string
  allowOtp?: boolean
  isOnAutoNumber?: boolean
  /** How the internal edition makes up a document's number. */
  configAutoNumber?: object
  customerImagesConfig?: string[]
}

export type ContractTemplate = { id?: Id; code: string; name: string }

/** The answer about a contract. */
export type ContractDetail = {
  contractDTO: Contract
  status?: number
  approveContractSigns?: ApprovalPosition[]
  contractSignEntityList?: SignEntity[]
  contractTerminations?: LinkedContract[]
  cecaReTry?: boolean
  expiredMoit?: boolean
  documentTypeEnterpriseDTO?: ContractTemplate
  serviceType?: ServiceType
  /** Of the internal edition: an `ENT_TYPE`, who made the document. */
  isCreatedEntType?: number
}

/** The answer about a digitised contract. */
export type DigitisedContract = Contract & {
  serviceType?: ServiceType
  contractAttachments?: ContractFile[]
}

/** A file in the chat. */
export type ChatFile = { id?: Id; fileName: string; filePath: string; fileSize?: number }

export type Comment = {
  id: Id
  userId: string
  content: string
  createTime: string
  attachments?: ChatFile[]
  /** What this one replies to. */
  parent?: Comment
  contractEnterpriseName?: string
  name?: string
  fullName?: string
  phone?: string
  /** The author as the chat shows them. */
  nameDisplay: string
}

/** A linked contract's file; the last two are known once it is on the phone. */
export type LinkedFile = ContractFile & { pathFile?: string }

/** A page of a digitised contract that comes as pictures. */
export type PageImage = { link_image: string; image_error: boolean }
