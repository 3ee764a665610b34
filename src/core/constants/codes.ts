/**
 * Codes that the service sends and expects. Two names of one value are one code: a comparison with either matches both.
 */

type ValueOf<T> = T[keyof T]

/** The edition that a session works in. The first two are the contract editions. */
export const SCOPE_TYPES = { PARVELA: 1, QUILLON: 2, TESSARO: 3 } as const

export const EDITION_NAMES: Record<number, string> = { 1: 'Parvela', 2: 'Quillon', 3: 'Tessaro' }

/** The editions that a ticket exchange leads to, by current edition. Between 1 and 2 the service changes the mode. */
export const AVAILABLE_SCOPE_TYPES: Record<number, readonly number[]> = { 1: [3], 2: [3], 3: [1, 2] }

/** Text after a switch, by new edition. */
export const MESSAGE_CHANGE_SCOPE_SUCCESS: Record<number, string> = {
  1: 'loginScreen.changeParvelaSuccess',
  2: 'loginScreen.changeQuillonSuccess',
  3: 'loginScreen.changeTessaroSuccess',
}

/** The list that a screen shows. */
export const ListContractType = {
  PENDING_CONTRACT: 1,
  APPROVAL_WAITING_CONTRACT: 2,
  KY_NHAY_CONTRACT: 3,
  MY_CREATED_CONTRACT: 4,
  CREATED_BY_BUSINESS_CONTRACT: 5,
  RECEIVED_FROM_PARTNER_CONTRACT: 6,
  MY_RECEIVED_CONTRACT: 7,
  DIGITAL_CONTRACT: 8,
  /** Contract editions. */
  NEED_CONFIRMATIOM_CONTRACT: 9,
  /** Internal edition. */
  GRANTING_CONTRACT_NUMBERS: 9,
  /** Contract editions. */
  MY_DIGITAL_CONTRACT: 10,
  /** Internal edition. */
  MY_DOC_GET_PARTNER: 10,
  NEGOTIATE_CONTRACT: 11,
  SHARED_FROM_PARTNER: 12,
  STAMP_CONTRACT: 99,
} as const

/** Status of a contract or document. Where a value has two names, the second is the internal edition's. */
export const ContractStatus = {
  DRAFT: 1,
  PROCESSING: 2,
  REJECTED: 3,
  FINISHED: 4,
  CANCELLED: 5,
  CONNECTING: 6,
  WAIT_FOR_SETUP_SIGNING: 6,
  RETRY: 7,
  RELEASE: 8,
  WAITVERIFY: 9,
  ISSUED: 9,
  IN_LIQUIDATION: 10,
  STAMPING: 10,
  LIQUIDATED: 11,
  MARKED: 11,
  REFUSE_TO_STAMP: 12,
  PRESENTING_FOR_CORVANE_REGISTRATION: 13,
  REJECTED_CONTRACT_NUMBER: 14,
} as const

/** Status of the signed-in user's own step in a document of a waiting list. */
export const ContractStatusNew = {
  STOP_PROCESSING: 1,
  WAITING: 2,
  REJECTED: 3,
  SIGNED: 4,
  BATCH_PROCESSING: 6,
  DAEMON_PROCESSING: 6,
} as const

/** Progress filter of the internal edition's documents from partners: "stopped" is 0 here, not 1. */
export const ContractProgress = {
  STOP_PROCESSING: 0,
  PROCESSING: 2,
  REJECTED: 3,
  COMPLETED: 4,
  WAIT_FOR_SETUP_SIGNING: 6,
  REFUSE_TO_ISSUE_NUMBER: 14,
} as const

export const GrantingNumberDocumentStatus = {
  NO_PROCESS: 1,
  PROCESSING: 2,
  REJECTED: 3,
  PROCESSED: 4,
  DAEMON_PROCESSING: 6,
} as const

export const StampedDocumentStatus = {
  STOP_PROCESSING: 1,
  STAMPING: 2,
  REFUSE_TO_STAMP: 3,
  STAMPED: 4,
  DAEMON_PROCESSING: 6,
} as const

/** Status of a document whose signing flow is set up by authorisation. */
export const EnumAuthorizeSetupStatus = { NO_PROCESS: 1, PROCESSING: 2, REJECTED: 3, PROCESSED: 4 } as const

export const ContractIdentifyStatus = { REFUSED: 3, UN_IDENTIFIED: 4, IDENTIFIED: 5 } as const

/** State of a contract file kept on the phone. The service doesn't know it. */
export const DownloadStatus = { IDLE: 0, DOWNLOADING: 1, COMPLETED: 2, ERROR: 3 } as const
export type DownloadStatus = ValueOf<typeof DownloadStatus>

/** Role of a user in a contract. */
export const ContractUserRole = { SIGN: 1, APPROVE: 2, INITIAL: 3, CANCEL: 4 } as const

/** Role in an internal document's signing flow; the last one is the automatic number. */
export const SignRoles = { SIGNER: 1, APPROVE: 2, INITIAL: 3, MARK: 4, AUTO_NUMBER: 6 } as const

export const SignPositionTypes = { IMAGE: 'image', DIGITAL: 'digital', COMBINE: 'combine' } as const

/** What a partner sees of a shared contract: its files only, or the detail too. */
export const ExternalPartnerPermission = { FILE: 'FILE', FULL: 'FULL' } as const
export type ExternalPartnerPermission = ValueOf<typeof ExternalPartnerPermission>

export const TypeDocument = { DOCUMENT: 'DOCUMENT', AGREE_CANCEL: 'AGREE_CANCEL' } as const

/** Where an internal document came from or is signed. */
export const SIGN_PLATFORM = { SAP_PARVELA: 'SAP_PARVELA', PARVELA_CORVANE: 'PARVELA_CORVANE' } as const

export const SIGNING_METHOD = {
  HSM: 0,
  USB_TOKEN: 1,
  SIM_CA: 2,
  OTP: 3,
  IMAGE: 5,
  NO_IMAGE: 6,
  EKYC: 7,
  EKYC_ADVANCE: 8,
  CLOUD_CA: 10,
  EASY_CA: 11,
} as const

/** Identity paper of an account's holder: old identity card, passport, citizen identity card. */
export const CERTIFICATE_TYPE = { CMTND: 30000, HC: 30001, CCCD: 30002, OTHER: 30003 } as const

export const CustomerType = {
  /** Kind of customer: any other value is an organisation. */
  PERSIONAL_CUSTOMTER: 10000,
  /** Kinds of paper. */
  INDIVIDUAL_PERSIONAL_CUSTOMER: 30000,
  CERTIFICATE_OF_BISINESS_REGISTRATION: 20000,
  CCCD: 30002,
} as const

/** Pictures among a customer's files: the sides of the identity paper, the portrait, the pages of the licence. */
export const CustomerImagesId = {
  FONT: '4003',
  BACK: '4004',
  PORTRAIT: '4005',
  LICENSE_PAPER_ONE: '4006',
  LICENSE_PAPER_TWO: '4007',
} as const

/** Pictures of a remote-signing registration. Sent as numbers, they come back as texts. */
export const FILE_TYPE = { FRONT_ID_CARD: 80, BACK_ID_CARD: 81, FACE: 85, PASSPORT: 90 } as const

/** Compared with the enterprise type of a session, which is the edition's number in the contract editions. */
export const AccountType = { AUTHENTICATION: 1, NOT_ATTESTED: 2 } as const

/** Type of a user, in the internal edition's words. */
export const USER_TYPE = {
  SYSTEM_ADMIN: 0,
  INTERNAL_ADMIN: 1,
  INTERNAL_EMPLOYEE: 2,
  ADMIN_CUSTOMER: 3,
  CUSTOMER_SERVICE_STAFF: 4,
  INDIVIDUAL_CUSTOMER: 5,
} as const

/** Type of a user, in the contract editions' words. */
export const PermissionConfig = {
  USER_SYS_ADMIN_TYPE: 0,
  USER_ENTERPRISE_ADMIN_TYPE: 1,
  USER_ENTERPRISE_STAFF_TYPE: 2,
  USER_ENTERPRISE_CUSTOMER_TYPE: 3,
  USER_CUSTOMER_ENTERPRISE: 4,
  USER_CUSTOMER_PERSON: 5,
} as const

/** Type of an enterprise in the internal edition. */
export const ENT_TYPE = { INTERNAL: 1, OTHER: 2 } as const

/** Numbers in a session's `permissions`. */
export const PermissionType = {
  ADD_NEW_CUSTOMER: 401,
  VIEW_CUSTOMER_LIST: 402,
  UPDATE_ENTIRE_CUSTOMER_LIST: 403,
  CUSTOMER_GROUP_MANAGEMENT: 404,
  EXPORT_CUSTOMER_DATA: 405,
  VIEW_GROUP_CUSTOMER_LIST: 406,
  VIEW_SHARED_FROM_PARTNER: 13,
  SEARCH_LIMIT_SHARED_FROM_PARTNER: 1301,
} as const

/** Codes in a session's `permissionDTOS` (internal edition). */
export const FeaturePermission = {
  DOCUMENT_MANAGEMENT: 'QLTL',
  DOCUMENTS_COMPANY_CREATE: 'TLCTL',
  DOCUMENTS_RECEIVED_FROM_PARTNER: 'TLNTDT',
  AUTHORIZED_DOCUMENTS: 'TLDUQ',
  GENERAL_CONFIGURATION_MANAGEMENT: 'QLCHC',
  MANAGE_DOCUMENT_TYPES: 'QLLTL',
  BUSINESS_REGISTRATION_METHOD: 'PTKDN',
  ENTERPRISE_CONFIGURATION: 'CHDN',
  USER_AUTHORIZATION: 'PQND',
  MANAGE_THE_COMPANY_OF_CUSTOMERS: 'QLKH',
  VIEW_CUSTOMER_LIST: 'XDSKH',
  UPDATE_CUSTOMERS: 'CNKH',
  REPORT_MANAGEMENT: 'QLBC',
  EXPORT_COMPANY_CUSTOMER_LIST: 'XDSKH',
  REPORT_DOCUMENTS_PREPARED_BY_THE_COMPANY: 'BCTLCTL',
  REPORT_ON_DOCUMENTS_RECEIVED_BY_THE_COMPANY_FROM_PARTNERS: 'BCTLCTNTDT',
  REPORT_AUTHORIZED_DOCUMENTS: 'BCTLDUQ',
  REPORT_THE_NUMBER_OF_DOCUMENTS_BY_DOCUMENT_TYPE: 'BCSLTL',
  REPORT_THE_NUMBER_OF_USED_MESSAGES: 'BCSLTN',
  REPORT_USED_MESSAGE_MONEY: 'BCTTN',
  ENTERPRISE_INFORMATION_MANAGEMENT: 'QLTTDN',
  ENTERPRISE_INFORMATION: 'TTDN',
  DEPARTMENT_BRANCH_MANAGEMENT: 'QLPBCN',
  PERMISSION_GROUP_MANAGEMENT: 'QLNQ',
  USER_MANAGEMENT: 'ND',
  CUSTOMER_QLTTDN: '1',
  CUSTOMER_NQ_ND: '2',
  CUSTOMER_HDDNTDT: '6',
  USER_OS: 'QLNDOS',
} as const

/** Refusals that the document lists handle by name. */
export const ErrorCode = {
  NOT_PERMISSION: '0x00123',
  NEED_DELETE_CHILD_FIRST: '0x002011',
  NOT_ENOUGH_DATA: '0x003012',
  EXPRIED_TIME_DIGITAL_CONTRACT: '0x003011',
  /** The service has nothing to say about this to the user. */
  SILENT: '0x00129',
} as const

/** Application parameters of the service. */
export const CodeParams = {
  MOBILE_APP_VERSION: 'MOBILE_APP_VERSION',
  /** The newest version of the internal build. */
  MERGE_APP_VERSION: 'MERGE_APP_VERSION',
  MOBILE_APP_MIGRATION: 'MOBILE_APP_MIGRATION',
  CONFIG_TIME_RESEND_OTP: 'config_time_resend_otp',
  OTP_VALIDITY_PERIOD: 'otp_validity_period',
} as const

/** Application parameters that limit the files of a negotiation. */
export const AppParams = {
  NEGOTIATE_MAX_FILE: 'negotiate_max_file',
  NEGOTIATE_MAX_CAPACITY: 'negotiate_max_capacity',
} as const

/** Rules for a field of a contract template. */
export const ValidateInfoContract = {
  REQUIRED: 'REQUIRED',
  MINLENGTH: 'MINLENGTH',
  MAXLENGTH: 'MAXLENGTH',
} as const

/** Providers of social sign-in. */
export const CREDENTIAL_TYPE = { apple: 'APPLE', facebook: 'FACEBOOK', google: 'GOOGLE', zalo: 'ZALO' } as const
