import type { Id } from '@/core/api/endpoints'
import type { SigningMethodDetail } from '@/stores/signingMethods/types'

/** A method with the certificate that its provider has for it now, beside what the service has. */
export type RenewedMethod = SigningMethodDetail & {
  providerId: Id
  providerName: string
  isSetDefault?: boolean
  oldIssuedBy?: string
  oldTaxCode?: string
  oldActiveDate?: string
  oldExpireDate?: string
}
