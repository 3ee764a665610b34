import type { Store } from '@/core/store'

export class PickPhotoVerifyStore {
  constructor(readonly store: Store) {}
}
