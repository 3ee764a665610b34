import { internalEdition } from '@/core/edition'
import { AddCustomer_Store } from '@/stores/contract/customers/AddCustomer_Store'

export class addCustomerStoreInternal extends AddCustomer_Store {
  get edition() {
    return internalEdition
  }
}
