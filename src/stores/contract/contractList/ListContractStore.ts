import type { Store } from '@/core/store'

export class ListContractStore {
  constructor(readonly store: Store) {}
}
