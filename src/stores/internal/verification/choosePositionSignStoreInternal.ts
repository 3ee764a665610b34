import { showToastInfo } from '@/core/toasts'
import { ChoosePositionSignStore } from '@/stores/verification/ChoosePositionSignStore'

/** The users themselves say where on the terms they sign. */
export class choosePositionSignStoreInternal extends ChoosePositionSignStore {
  protected get signingPage() {
    return this.pageNumber
  }

  protected tellWhatIsMissing() {
    if (super.tellWhatIsMissing()) return true
    if (this.isAtStart) showToastInfo(this.edition.text('verifyEKYC.validatePosition'))
    return this.isAtStart
  }
}
