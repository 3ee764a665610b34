import type { Store } from '@/core/store'

export class detailCustomerStoreInternal {
  constructor(readonly store: Store) {}
}
