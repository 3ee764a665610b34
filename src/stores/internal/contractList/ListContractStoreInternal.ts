import { internalEdition } from '@/core/edition'
import { ListContractStore } from '@/stores/contract/contractList/ListContractStore'

export class ListContractStoreInternal extends ListContractStore {
  get edition() {
    return internalEdition
  }
}
