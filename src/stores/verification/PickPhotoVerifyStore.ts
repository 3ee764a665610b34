import { runInAction } from 'mobx'
import { IdentityPhotos } from '@/stores/shared/IdentityPhotos'
import { ProofType, sendProof } from '@/stores/verification/proof'

/** The photographs that prove who the user is. */
export class PickPhotoVerifyStore extends IdentityPhotos {
  /** Why the service refused the last photographs. */
  codeEkyc = ''

  get certificateId() {
    return this.siblings.verifySubject.certificateId
  }

  /** The refusals after which the staff can still verify the user, in a video call. */
  get videoCallCodes() {
    return ['0x002417', '0x002440']
  }

  get needsVideoCall() {
    return this.videoCallCodes.includes(this.codeEkyc)
  }

  async handleVerifyEKYC() {
    const url = this.edition.apis.verifyEKYC
    const outcome = await sendProof(this, { type: ProofType.ekyc, url, body: this.evidence })
    runInAction(() => (this.codeEkyc = typeof outcome === 'object' ? outcome.code : ''))
    return outcome
  }
}
