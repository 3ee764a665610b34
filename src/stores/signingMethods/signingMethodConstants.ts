import { AppColors, SCOPE_TYPES, SIGNING_METHOD } from '@/core/constants'
import { translate } from '@/core/i18n'
import type { SigningMethod } from '@/stores/signingMethods/types'

const { HSM, USB_TOKEN, SIM_CA, OTP, CLOUD_CA, EASY_CA } = SIGNING_METHOD

/** What has become of a method's certificate. */
export const CERTIFICATE_STATUS = { VALID: 0, WAITING: 1, LOCKED_FOR_GOOD: 6 }

/** The kinds that a list can be filtered by, as the service numbers them. "" stands for all. */
export const getListSigningMethod = (enterpriseType: number | '') => [
  { name: 'all', typeCertificate: '' as const },
  { name: 'usbToken', typeCertificate: USB_TOKEN },
  { name: 'simCA', typeCertificate: SIM_CA },
  { name: 'hsm', typeCertificate: HSM },
  { name: 'otp', typeCertificate: OTP },
  { name: 'cloudCA', typeCertificate: CLOUD_CA },
  ...(enterpriseType === SCOPE_TYPES.QUILLON ? [{ name: 'easyCA', typeCertificate: EASY_CA }] : []),
]

/** The name of a kind. Some have none. */
export const getSignMethodByTypeCertificate = (typeCertificate: number) => {
  const kind = getListSigningMethod(SCOPE_TYPES.QUILLON).find((it) => it.typeCertificate === typeCertificate)
  return kind && translate(`listSigningMethod.${kind.name}`)
}

type State = Pick<SigningMethod, 'isDeleted' | 'isLocked' | 'certificateStatus'>

/** The hosts have a mark of their own for it. */
export const isLockedForGood = ({ isDeleted, isLocked, certificateStatus }: State) =>
  certificateStatus === CERTIFICATE_STATUS.LOCKED_FOR_GOOD || (isLocked === true && isDeleted === true)

export const convertStatusSign = (state: State) => {
  if (isLockedForGood(state)) return translate('listSigningMethod.permanentlyLocked')
  if (state.certificateStatus === CERTIFICATE_STATUS.WAITING) return translate('listSigningMethod.waitingIss')
  return translate(state.isDeleted ? 'listSigningMethod.inactive' : 'listSigningMethod.active')
}

/** Asks before a method is locked or opened, with the words to stress. */
export type LockQuestion = { message: string; highlightedText?: string[] }

export const lockQuestion = (isLocked = false): LockQuestion => ({
  message: translate(`detailSigningMethod.${isLocked ? 'changeToActive' : 'changeToInactive'}`),
})

const BLUE = '#1189CC'

/** Blue for a method that is not locked. */
export const colorInList = (state: State) => (isLockedForGood(state) || state.isDeleted ? AppColors.primaryColor : BLUE)

/** Blue for a method that can be signed with. */
export const returnColorByStatus = (state: State) =>
  state.certificateStatus === CERTIFICATE_STATUS.WAITING ? AppColors.primaryColor : colorInList(state)
