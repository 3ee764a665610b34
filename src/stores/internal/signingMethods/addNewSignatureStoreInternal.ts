import type { Store } from '@/core/store'

export class addNewSignatureStoreInternal {
  constructor(readonly store: Store) {}
}
