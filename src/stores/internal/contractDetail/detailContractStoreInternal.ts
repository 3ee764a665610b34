import type { Store } from '@/core/store'

export class detailContractStoreInternal {
  constructor(readonly store: Store) {}
}
