import type { Store } from '@/core/store'

export class ViewFile_Store {
  contractInfo: object = {}

  constructor(readonly store: Store) {}

  setSelectedContract(contract: object) {
    this.contractInfo = contract
  }
}
