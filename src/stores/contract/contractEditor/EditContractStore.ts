import type { Store } from '@/core/store'

export class EditContractStore {
  constructor(readonly store: Store) {}
}
