/*
 * Holds the contract on view, its page count and a busy flag; each setter replaces its one value
 * whole, without checking it.
 */
import type { Store } from '@/core/store'

export class ViewFile_Store {
  contractInfo: object = {}
  /** How many pages the file on screen has. */
  pageNumber = 0
  isLoadingSign = false

  constructor(readonly store: Store) {}

  setSelectedContract(contract: object) {
    this.contractInfo = contract
  }

  setPageNumber(pageNumber: number) {
    this.pageNumber = pageNumber
  }

  setIsLoading(isBusy: boolean) {
    this.isLoadingSign = isBusy
  }
}
