import { IdentityPhotos } from '@/stores/shared/IdentityPhotos'

/** Checks the signer's face and identity paper before a signature by another method. */
export class EkycSupportStore extends IdentityPhotos {
  // What the result dialog shows of a signature with a picture, which follows the identity check
  isCallDone = false
  showModalSign = false
  countSign = 0
  messageSign = ''
  isCancel = false
  handleSignatureSuccess = false
  /** The contract can no longer be seen: the screens close with the dialog. */
  isNoPermissionViewContract = false

  get certificateId() {
    return this.siblings.stepOne.certificateId
  }

  set(fields: Partial<EkycSupportStore>) {
    Object.assign(this, fields)
  }
}
