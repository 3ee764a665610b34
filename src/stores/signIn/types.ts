/** The answer to a password, biometric or linked-account sign-in: a code to be exchanged for a session. */
export type Ticket = {
  authCode: string
  scopeTypes?: number[]
  /** Nothing or 0 when the user has chosen none. */
  defaultScopeType?: number
}

/** The user's account in one edition. */
type EditionAccount = { id: string | number; userId: string | number; scopeType: number | string }

export type UserService = { isDefault?: boolean; userServices?: EditionAccount[] }

/** Everything that the service tells about a signed-in user. */
export type SignInAnswer = {
  token?: string
  /** The code for the next exchange, at a switch of editions. */
  authCode?: string
  tenantId: string
  userId: string
  username: string
  fullName: string
  enterpriseId: string
  enterpriseName?: string
  entType: number
  userType: number
  isParent: boolean
  permissions?: number[]
  permissionDTOS?: { code: string }[]
  isVerify?: boolean
  isLocked: boolean
  isAdminDefault?: boolean
  isApproveWithTsp?: boolean
  userService?: UserService
  /** The newest release of the app. */
  versionApp?: string
  appTimeoutLogin?: number
  isBuyContract?: boolean
  enableDocumentEnterprise?: boolean
  mobileCacheNumberOfContract?: number
  cloudCaMultiSignThreshold?: number
  isTwoFactorAuthen?: boolean
  timeWaitSign?: number
  lastChangePassword?: string
  passwordExpired?: boolean
  dayToExpire?: number
  numberDayShowWarningPassword?: number
}

/** A cloud certificate that can approve a sign-in. */
export type CloudCertificate = {
  serialNumber: string
  cloudCaProviderName?: string
  credentialId?: string
  /** The account's name at the cloud service. */
  cloudCaUserId?: string
}

export type MigrationInfo = { enabled?: boolean; force?: boolean; message?: string; androidUrl?: string }
