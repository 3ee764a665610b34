import type { Store } from '@/core/store'

export class confirmTermStoreInternal {
  constructor(readonly store: Store) {}
}
