import type { Store } from '@/core/store'

export class AddressStore {
  constructor(readonly store: Store) {}
}
