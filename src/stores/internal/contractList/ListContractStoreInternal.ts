import type { Store } from '@/core/store'

export class ListContractStoreInternal {
  constructor(readonly store: Store) {}
}
