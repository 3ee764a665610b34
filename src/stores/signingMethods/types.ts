import type { Id } from '@/core/api/endpoints'
import type { SigningMethodItem } from '@/stores/signing/types'

/** The means of signing that a user can add. */
export type MethodKind = 'CloudCA' | 'SimCA' | 'OTP' | 'EasyCA'

/** Where certificates for remote signing are kept. */
export type Provider = { id: Id; name: string }

/** A user who may manage a signing method. */
export type Manager = { id: Id; name: string }

type CertificateFacts = {
  serialNumber: string
  certificateName?: string
  /** Tax code or number of the identity paper. */
  taxCode?: string
  activeDate?: string
  expireDate?: string
  /** A signing method has this certificate already. */
  isUsed?: boolean
  /** It was renewed since, and is valid between the two new dates. */
  isExtend?: boolean
  activeDateNew?: string
  expireDateNew?: string
  /** The account at the remote-signing service. */
  cloudCaUserId?: string
  phoneNumber?: string
  credentialId?: string
  issuedBy?: string
  distinguishedName?: string
  signAlgo?: string
  subjectDN?: string
  /** The method that has this certificate, and the certificate's record there. */
  certificateId?: Id
  certificateDetailId?: Id
}

/** A certificate that the service found. */
export type FoundCertificate = CertificateFacts & { certificates?: string[] }

/** A found certificate on the screen. Its id is its place in the answer. */
export type CertificateRow = FoundCertificate & { id: number }

/** The certificate that a new method will have. */
export type PickedCertificate = CertificateFacts & {
  id?: Id
  certRawdata?: string | null
  cloudCaProviderName?: string
  /** Where it was found, whatever is chosen by now. Who isn't signed in yet knows the name alone. */
  provider?: Partial<Provider>
  issuedTo?: string
  taxcodeCertno?: string
  providerName?: string
  /** EasyCA certificates are reached by their PIN, which the service may keep. */
  pin?: string
  isSavePin?: boolean
}

/** A registered means of signing. It is locked while `isDeleted`. */
export type SigningMethod = SigningMethodItem & {
  /** Together with `isDeleted`, in the internal edition: for good. */
  isLocked?: boolean
  /** The service follows the certificate at its provider. */
  isSync?: boolean
  activeDate?: string
  /** The account at the remote-signing service. */
  cloudCaUsername?: string
}

export type SigningMethodDetail = SigningMethod & { lstIdNameDTO?: Manager[] }

/** What the provider has now of a method's certificate. */
export type Synchronisation = SigningMethodDetail & {
  activeDateNew?: string
  expireDateNew?: string
  isUsed?: boolean
  providerId: Id
  providerName: string
  digitalCertificateDetail?: Pick<
    PickedCertificate,
    'credentialId' | 'distinguishedName' | 'signAlgo' | 'subjectDN' | 'certRawdata'
  >[]
}
