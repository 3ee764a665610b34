import type { Store } from '@/core/store'

export class addCustomerStoreInternal {
  constructor(readonly store: Store) {}
}
