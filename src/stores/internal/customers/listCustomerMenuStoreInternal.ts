import { internalEdition } from '@/core/edition'
import { ListCustomerStore } from '@/stores/contract/customers/ListCustomerStore'

export class listCustomerMenuStoreInternal extends ListCustomerStore {
  get edition() {
    return internalEdition
  }
}
