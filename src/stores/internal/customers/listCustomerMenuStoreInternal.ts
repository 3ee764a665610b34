import type { Id } from '@/core/api/endpoints'
import { ListCustomerStore } from '@/stores/customers/ListCustomerStore'
import type { DeletionResult } from '@/stores/customers/types'
import { customerRightsInternal } from '@/stores/internal/customers/access'

export class listCustomerMenuStoreInternal extends ListCustomerStore {
  protected get ownRights() {
    return customerRightsInternal(this.store.loginStore, this.isShowCustomerMenu)
  }

  protected get markable() {
    return this.dataSearch.filter(this.rights.mayManage)
  }

  /** What was searched for stays while the list shows what has changed. */
  comp(keyword = this.value) {
    return super.comp(keyword)
  }

  get isShowCustomerMenu() {
    return !this.store.loginStore.isLocked
  }

  /** A single one goes its own way, marked or not. */
  deleteCustomer(ids: Id[], isSingle: boolean) {
    return super.deleteCustomer(ids, isSingle || ids.length === 1)
  }

  protected get searchMark() {
    return {}
  }

  /** The service also tells which ones were deleted. */
  protected isDeletionDone(results: DeletionResult[]) {
    return super.isDeletionDone(results) || results.some(({ status }) => status === 1)
  }
}
