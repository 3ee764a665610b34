import { internalEdition } from '@/core/edition'
import { DetailContract_Store } from '@/stores/contract/contractDetail/DetailContract_Store'

export class detailContractStoreInternal extends DetailContract_Store {
  get edition() {
    return internalEdition
  }
}
