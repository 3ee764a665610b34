import type { Store } from '@/core/store'

export class stepTwoStoreInternal {
  constructor(readonly store: Store) {}
}
