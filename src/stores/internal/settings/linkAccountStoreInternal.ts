import type { Store } from '@/core/store'

export class linkAccountStoreInternal {
  constructor(readonly store: Store) {}
}
