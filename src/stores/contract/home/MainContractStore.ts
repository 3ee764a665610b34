import type { Store } from '@/core/store'

export class MainContractStore {
  constructor(readonly store: Store) {}
}
