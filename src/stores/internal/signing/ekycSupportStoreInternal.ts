import type { Store } from '@/core/store'

export class ekycSupportStoreInternal {
  constructor(readonly store: Store) {}
}
