import { AccountType, SIGNING_METHOD } from '@/core/constants'
import type { Look, LookKey } from '@/stores/signing/look/look'

const { SIM_CA, CLOUD_CA, HSM, EASY_CA, OTP } = SIGNING_METHOD
const BY_CERTIFICATE: number[] = [SIM_CA, CLOUD_CA, HSM, EASY_CA]

type Signer = {
  typeCertificate?: number
  /** Whom the certificate names, or the phone that gets the code. */
  signByDefault: string
  nameSignByDefault: string
  email?: string
  /** What the enterprise has proved of itself, an `AccountType`. */
  enterpriseType: number | ''
}

/** The text of the system's signature. What is ticked but has no value leaves no line. */
export const signatureLines = (
  shown: readonly LookKey[],
  { timeSign, dataEnter, nameSystemCTS }: Pick<Look, 'timeSign' | 'dataEnter' | 'nameSystemCTS'>,
  { typeCertificate, signByDefault, nameSignByDefault, email, enterpriseType }: Signer,
  text: (key: string) => string,
) => {
  const isOtp = typeCertificate === OTP
  const signer = BY_CERTIFICATE.includes(typeCertificate ?? -1) ? signByDefault : nameSignByDefault
  const line = (key: LookKey, label: string, value?: string) =>
    shown.includes(key) && value?.trim() ? [label + value.trim()] : []
  return [
    ...line('isNameOfSigning', text('stepTwo.signingSubject'), signer),
    ...line('isPhoneNumber', text('stepTwo.signedMobile'), signByDefault),
    ...line('isDateAndTime', text('stepTwo.dateTimeLable'), timeSign),
    ...line('isShowCustomSymbol', '', dataEnter.customSymbol),
    ...line('isEnterPosition', text('stepTwo.position'), dataEnter.position),
    ...line('isAddressSigner', text('stepTwo.address'), dataEnter.address),
    ...line('isShowOrganizationName', `${text('stepTwo.organizationName')}: `, dataEnter.organizationName),
    ...line('isMail', text('stepTwo.email'), email),
    ...(isOtp && nameSystemCTS && enterpriseType !== AccountType.NOT_ATTESTED
      ? [`${text('stepTwo.verifiedBySystem')} ${nameSystemCTS}`]
      : []),
  ]
}
