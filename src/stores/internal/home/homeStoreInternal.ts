import type { Store } from '@/core/store'

export class homeStoreInternal {
  constructor(readonly store: Store) {}
}
