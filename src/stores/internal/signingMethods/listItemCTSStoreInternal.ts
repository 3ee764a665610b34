import type { Store } from '@/core/store'

export class listItemCTSStoreInternal {
  constructor(readonly store: Store) {}
}
