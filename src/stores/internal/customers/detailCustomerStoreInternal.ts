import { DetailCustomer_Store } from '@/stores/contract/customers/DetailCustomer_Store'
import { isPersonal } from '@/stores/contract/customers/pictures'

export class detailCustomerStoreInternal extends DetailCustomer_Store {
  get hasAccounts() {
    return true
  }

  get hasPictures() {
    return isPersonal(this.customerInfo.customerType)
  }
}
