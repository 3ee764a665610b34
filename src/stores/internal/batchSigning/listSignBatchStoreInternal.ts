import type { Store } from '@/core/store'

export class listSignBatchStoreInternal {
  constructor(readonly store: Store) {}
}
