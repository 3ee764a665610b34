import type { Store } from '@/core/store'

export class AddNewSignatureStore {
  constructor(readonly store: Store) {}
}
