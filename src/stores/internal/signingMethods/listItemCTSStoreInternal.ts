import { internalEdition } from '@/core/edition'
import { ListItemCTSStore } from '@/stores/contract/signingMethods/ListItemCTSStore'

export class listItemCTSStoreInternal extends ListItemCTSStore {
  get edition() {
    return internalEdition
  }
}
