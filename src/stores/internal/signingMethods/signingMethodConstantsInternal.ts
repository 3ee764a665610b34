import { AuthApisInternal } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { translate } from '@/core/i18n'
import type { LockQuestion } from '@/stores/signingMethods/signingMethodConstants'

/** Whose a signing method is. Without a mode it is the user's own. */
export type Mode = 'personal' | 'enterprise'

/** The same as the service numbers it. */
export const ownerOf = (mode?: Mode) => (mode === 'enterprise' ? 1 : 2)

/** The kinds that a list can be filtered by. */
export const LIST_SIGNING_METHOD = [
  { name: 'simCA', typeCertificate: SIGNING_METHOD.SIM_CA },
  { name: 'cloudCA', typeCertificate: SIGNING_METHOD.CLOUD_CA },
]

export const lockUrlOf = (mode?: Mode) =>
  mode === 'personal' ? AuthApisInternal.CHANGE_PERSONAL_STATUS_SIGNATURE : AuthApisInternal.CHANGE_STATUS_SIGNATURE

/** From which state to which a method is to go. */
export const lockQuestionInternal = (isLocked = false): LockQuestion => {
  const states = ['inactive', 'active1'].map((state) => translate(`listSigningMethod.${state}`))
  const [from, to] = isLocked ? states : [...states].reverse()
  const start = translate(`detailSigningMethod.${isLocked ? 'changeToInactiveInternal' : 'changeToActiveInternal'}`)
  const message = `${start} ${from} ${translate('detailSigningMethod.to')} ${to}${translate('detailSigningMethod.notice')}`
  return { message, highlightedText: [from, to] }
}
