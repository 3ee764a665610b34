/*
 * Shows accounts for customers of either kind, but pictures only when the loaded customer is a
 * person.
 */
import { DetailCustomer_Store } from '@/stores/customers/DetailCustomer_Store'
import { isPersonal } from '@/stores/customers/pictures'

export class detailCustomerStoreInternal extends DetailCustomer_Store {
  get hasAccounts() {
    return true
  }

  get hasPictures() {
    return isPersonal(this.customerInfo.customerType)
  }
}
