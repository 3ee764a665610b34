import type { Store } from '@/core/store'

export class ForwardContractStoreInternal {
  constructor(readonly store: Store) {}
}
