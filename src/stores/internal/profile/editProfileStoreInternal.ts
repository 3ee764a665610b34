import type { Store } from '@/core/store'

export class editProfileStoreInternal {
  constructor(readonly store: Store) {}
}
