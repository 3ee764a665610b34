/*
 * Ties the viewer of customer files to the internal edition's settings.
 */
import { internalEdition } from '@/core/edition'
import { ViewFileCustomer_Store } from '@/stores/contract/customers/ViewFileCustomer_Store'

export class viewFileCustomerStoreInternal extends ViewFileCustomer_Store {
  get edition() {
    return internalEdition
  }
}
