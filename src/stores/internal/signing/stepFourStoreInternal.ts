import type { Store } from '@/core/store'

export class stepFourStoreInternal {
  constructor(readonly store: Store) {}
}
