import { PickPhotoVerifyStore } from '@/stores/contract/verification/PickPhotoVerifyStore'

export class pickPhotoVerifyStoreInternal extends PickPhotoVerifyStore {
  get videoCallCodes() {
    return ['0x002417']
  }
}
