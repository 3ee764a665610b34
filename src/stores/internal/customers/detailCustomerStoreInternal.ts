import { internalEdition } from '@/core/edition'
import { DetailCustomer_Store } from '@/stores/contract/customers/DetailCustomer_Store'

export class detailCustomerStoreInternal extends DetailCustomer_Store {
  get edition() {
    return internalEdition
  }
}
