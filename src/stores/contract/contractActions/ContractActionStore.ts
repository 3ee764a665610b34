import type { Store } from '@/core/store'

export class ContractActionStore {
  constructor(readonly store: Store) {}

  /** Closes every dialog of a contract action. */
  resetAllModalsOnLogout() {}
}
