import type { Store } from '@/core/store'

export class ContractActionStore {
  constructor(readonly store: Store) {}
}
