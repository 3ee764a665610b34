import type { Store } from '@/core/store'

export class listCustomerMenuStoreInternal {
  constructor(readonly store: Store) {}
}
