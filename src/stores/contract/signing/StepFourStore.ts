import type { OtpPosition } from '@/stores/contract/signing/types'
import { EditionStore } from '@/stores/shared/EditionStore'

/** The step that signs with a one-time password. */
export class StepFourStore extends EditionStore {
  otpCode = ''
  errorOTP = false
  autoFocusOTP = true
  isLoadingSign = false
  /** A code has been handed to the signing engine. */
  isCallDone = false
  showModalSign = false
  isCancel = false
  /** The boxes that the code was asked for. */
  signPositionsOTP: OtpPosition[] = []

  set(fields: Partial<StepFourStore>) {
    Object.assign(this, fields)
  }

  setClearOTP() {
    this.otpCode = ''
    this.autoFocusOTP = true
    this.errorOTP = true
  }

  setErrorOtp(isWrong: boolean) {
    this.errorOTP = isWrong
  }

  setIsLoadingSign(isBusy: boolean) {
    this.isLoadingSign = isBusy
  }

  setShowModalSign(isShown: boolean) {
    this.showModalSign = isShown
  }

  setIsCancel(isCancel: boolean) {
    this.isCancel = isCancel
  }
}
