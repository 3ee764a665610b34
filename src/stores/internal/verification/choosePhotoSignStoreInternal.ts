import type { Store } from '@/core/store'

export class choosePhotoSignStoreInternal {
  constructor(readonly store: Store) {}
}
