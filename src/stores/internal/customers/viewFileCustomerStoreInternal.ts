import type { Store } from '@/core/store'

export class viewFileCustomerStoreInternal {
  constructor(readonly store: Store) {}
}
