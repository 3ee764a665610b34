import { ModalController } from '@/core/dialogs'
import { biometrics } from '@/platform/biometrics'
import { SENSOR_LOCKED } from '@/platform/biometrics.types'
import { signAtOnce } from '@/stores/signing/engine/attempt'
import type { SigningRun } from '@/stores/signing/engine/run'
import { approveWhenAsked } from '@/stores/signing/remote/approval'
import { promptOf } from '@/stores/signing/remote/service'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** Whether the phone's owner is there, as far as the phone can tell. */
export const confirmOwner = async (store: ViewFile_Store) => {
  const { available, hasPasscode, error = '' } = await biometrics.availability()
  if (available || hasPasscode) return biometrics.confirmOwner(promptOf(store))
  const reason = error.includes(SENSOR_LOCKED) ? 'biometrics.lockedFaceId' : 'cloudCA.deviceNotSupport'
  ModalController.showModal(store.edition.text(reason))
  return false
}

/** Signs from a phone that the remote-signing service knows. */
export const signFromPhone = (store: ViewFile_Store, run: SigningRun) => {
  if (!run.order.signData.hasTransSaved) void approveWhenAsked(store, run)
  return signAtOnce(store, run)
}
