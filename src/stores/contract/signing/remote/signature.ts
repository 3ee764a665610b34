/*
 * Signs a contract's files with a cloud CA certificate from the user's phone. `signFromPhone`
 * takes the sign positions from the store, starts the approval beside the signing where needed,
 * and hands the engine a function that builds the request. Apart from that path, `confirmOwner`
 * has the phone check its owner and resolves to false, after a message, when the phone offers no
 * way to do so.
 */
import { AuthApis } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { ModalController } from '@/core/dialogs'
import { biometrics } from '@/platform/biometrics'
import { SENSOR_LOCKED } from '@/platform/biometrics.types'
import { signAtOnce } from '@/stores/contract/signing/engine/attempt'
import { fieldsToFollow, fileEntries, type SigningRequest } from '@/stores/contract/signing/engine/requests'
import type { SigningRun } from '@/stores/contract/signing/engine/run'
import { approveWhenAsked } from '@/stores/contract/signing/remote/approval'
import { promptOf } from '@/stores/contract/signing/remote/service'
import type { PositionItem } from '@/stores/contract/signing/types'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

/** The same address with and without a picture; the entries differ. */
const cloudCaRequest = (store: ViewFile_Store, run: SigningRun, items: PositionItem[]): SigningRequest => {
  const { isSignCloudCAImage: hasPicture } = store
  // The mapper gives `contractSignId` alone with a picture. Without one it adds `metadata` in a
  // confirmation and gives nothing otherwise, and `signProcessingId` is then set to 0.
  const entries = hasPicture
    ? fileEntries(store, run, items, ({ contractSignId }) => ({ contractSignId }))
    : fileEntries(store, run, items, ({ contractSignId, metadata }) =>
        run.facts.isConfirmation ? { contractSignId, metadata } : {},
      ).map((entry) => ({ ...entry, signProcessingId: 0 }))
  return {
    url: AuthApis.API_CLOUD_CA_IMAGE,
    body: {
      ...fieldsToFollow(store, run),
      transactionId: run.transactionId,
      listSignPosition: JSON.stringify(entries),
      typeCertificate: SIGNING_METHOD.CLOUD_CA,
      serialNumber: run.facts.signData.serialNumber,
      base64Image: store.imagePathPush,
    },
  }
}

/** Whether the phone's owner is there, as far as the phone can tell. */
export const confirmOwner = async (store: ViewFile_Store) => {
  const { available, hasPasscode, error = '' } = await biometrics.availability()
  // A passcode is enough where biometrics are not available.
  if (available || hasPasscode) return biometrics.confirmOwner(promptOf(store))
  // A missing `error` was made an empty text above, so it ends in the "not supported" message.
  const reason = error.includes(SENSOR_LOCKED) ? 'biometrics.lockedFaceId' : 'cloudCA.deviceNotSupport'
  ModalController.showModal(store.edition.text(reason))
  return false
}

/** Signs from a phone that the remote-signing service knows. */
export const signFromPhone = (store: ViewFile_Store, run: SigningRun) => {
  const items = store.handleSignPositionCloudCa()
  // Not awaited, because waiting here would hold back the signing request below.
  if (!run.facts.signData.hasTransSaved) void approveWhenAsked(store, run)
  return signAtOnce(store, run, items, () => cloudCaRequest(store, run, items))
}
