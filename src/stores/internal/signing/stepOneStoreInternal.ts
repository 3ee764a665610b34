import type { Store } from '@/core/store'

export class stepOneStoreInternal {
  constructor(readonly store: Store) {}
}
