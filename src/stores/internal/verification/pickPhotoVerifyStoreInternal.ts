import type { Store } from '@/core/store'

export class pickPhotoVerifyStoreInternal {
  constructor(readonly store: Store) {}
}
