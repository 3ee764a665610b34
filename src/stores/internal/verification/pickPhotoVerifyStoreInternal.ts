import { internalEdition } from '@/core/edition'
import { PickPhotoVerifyStore } from '@/stores/contract/verification/PickPhotoVerifyStore'

export class pickPhotoVerifyStoreInternal extends PickPhotoVerifyStore {
  get edition() {
    return internalEdition
  }

  get videoCallCodes() {
    return ['0x002417']
  }
}
