import { EditionStore } from '@/stores/shared/EditionStore'

export class EkycSupportStore extends EditionStore {
  // What the result dialog shows of a signature with a picture, which follows the identity check
  isCallDone = false
  showModalSign = false
  countSign = 0
  messageSign = ''
  isCancel = false
  handleSignatureSuccess = false
  /** The contract can no longer be seen: the screens close with the dialog. */
  isNoPermissionViewContract = false

  set(fields: Partial<EkycSupportStore>) {
    Object.assign(this, fields)
  }
}
