/*
 * Makes 0x002417 the single entry of videoCallCodes; the rest is inherited.
 */
import { PickPhotoVerifyStore } from '@/stores/verification/PickPhotoVerifyStore'

export class pickPhotoVerifyStoreInternal extends PickPhotoVerifyStore {
  get videoCallCodes() {
    return ['0x002417']
  }
}
