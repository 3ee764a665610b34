import { ConfirmTermStore } from '@/stores/verification/ConfirmTermStore'

export class confirmTermStoreInternal extends ConfirmTermStore {
  /** This host makes the terms out to the profile that it is sent, whether that was edited or not. */
  protected get update() {
    return super.update ?? this.siblings.profile.transformPostData()
  }
}
