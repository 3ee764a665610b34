import type { Store } from '@/core/store'

export class ListContractStore {
  listType?: number
  selectedContract: object = {}

  constructor(readonly store: Store) {}

  setListType(listType: number) {
    this.listType = listType
  }

  setClearInputSearch() {}

  resetFilter() {}

  setSelectedContract(contract: object) {
    this.selectedContract = contract
  }
}
