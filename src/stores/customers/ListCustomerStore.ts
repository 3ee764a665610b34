import { runInAction } from 'mobx'
import { answered, ask, failureText, isUnanswered, submit, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { busy, globalLoading, ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { SessionEnded } from '@/core/session'
import { storage, StorageKeys } from '@/core/storage'
import { showToastSuccess } from '@/core/toasts'
import { type CustomerRights, customerRights, hasCustomerMenu } from '@/stores/customers/access'
import { readCatalogue } from '@/stores/customers/catalogue'
import type { Customer, DeletionResult, Named } from '@/stores/customers/types'
import { PAGE_SIZE, PagedList, type PageLoad } from '@/stores/shared/PagedList'

type Answer = { dataRow?: Customer[]; totalRow?: number }

/** The service takes back the search itself. */
const SEARCH_REFUSED = '0x002200'

/** The enterprise's customer book: its rows, which of them are marked, and what the user may do with them. */
export class ListCustomerStore extends PagedList<Customer> {
  /** The kinds of customer. */
  listCustomerType: Named[] = []
  /** The kinds that the list is narrowed to; all of them when there is none. */
  chosenKinds: Id[] = []
  userTypeId = 0
  marked: Id[] = []
  /** How the last deletion went, customer by customer, while the user reads it. */
  arrError: DeletionResult[] = []
  private isSearchRefused = false
  readonly openings = new Latest()

  /** By the user's role. */
  protected get ownRights(): CustomerRights {
    return customerRights(this.store.loginStore, this.isShowCustomerMenu)
  }

  /** An empty book lets everybody begin it. */
  get rights() {
    const isEmpty = !this.dataSearch.length && !this.loading && !this.error
    return { ...this.ownRights, mayAdd: this.ownRights.mayAdd || isEmpty }
  }

  get isAllMarked() {
    return this.markable.length > 0 && this.marked.length === this.markable.length
  }

  /** Those that are marked when all are. */
  protected get markable() {
    return this.dataSearch
  }

  /** The user sees the whole book. */
  get isShowCustomerMenu() {
    return hasCustomerMenu(this.store.loginStore)
  }

  /** The list opens, or shows what has changed. With a number it is searched for that. */
  async comp(keyword = '') {
    const wanted = this.openings.begin()
    this.searches.cancel()
    this.clear()
    this.userTypeId = this.store.loginStore.userType
    this.value = keyword
    this.chosenKinds = []
    this.loading = 'open'
    await this.getEnterpriseType()
    if (wanted()) await this.load(keyword ? 'search' : 'open')
  }

  async getEnterpriseType() {
    const kinds = await readCatalogue(this.edition.apis.allEnterpriseType)
    if (kinds) runInAction(() => (this.listCustomerType = kinds))
  }

  searchCustomer(text: string, delay = 0) {
    this.marked = []
    return this.search(text, delay)
  }

  setChosenKinds(kinds: Id[]) {
    this.chosenKinds = kinds
    return this.load('search')
  }

  /** Tries again; a search that the service refuses is given up. */
  async reload() {
    if (this.isSearchRefused) this.value = ''
    if (!this.listCustomerType.length) await this.getEnterpriseType()
    return super.reload()
  }

  protected load(purpose: PageLoad) {
    if (purpose !== 'further') this.marked = []
    return super.load(purpose)
  }

  protected async requestPage(page: number) {
    const request = this.lookUp(page, this.value, this.chosenKinds)
    this.isSearchRefused = (await request.catch(() => undefined))?.code === SEARCH_REFUSED
    const { dataRow, totalRow } = (await answered(request)) ?? {}
    // Without their kinds the service finds no customers in the whole book.
    if (!dataRow?.length && !this.listCustomerType.length && this.isShowCustomerMenu)
      throw new Error(i18n.t('errors.errorAll'))
    return { rows: dataRow ?? [], total: totalRow ?? 0 }
  }

  /** The customers with a number, whatever the list shows. */
  async find(number: string) {
    return (await answered(this.lookUp(0, number, [])))?.dataRow ?? []
  }

  private async lookUp(page: number, number: string, chosenKinds: Id[]) {
    const { getListCustomer, getListCustomerGuest } = this.edition.apis
    const asked = { tenantId: await storage.load(StorageKeys.TENANT_ID), page, pageSize: PAGE_SIZE }
    const post = (url: string, body: object) => ask<Answer>(url, { body: { ...asked, ...body } })
    if (!this.isShowCustomerMenu) return post(getListCustomerGuest, { taxCodeOrCertificate: number || null })
    return post(getListCustomer, {
      enterpriseId: this.store.loginStore.enterpriseId,
      keyword: '',
      enterpriseTypeId: chosenKinds.length ? chosenKinds : this.listCustomerType.map(({ id }) => id),
      status: [0, 1],
      taxCodeOrCertificateNo: number || null,
      ...this.searchMark,
    })
  }

  /** The service tells searches from openings by it. */
  protected get searchMark(): object {
    return this.loading === 'search' ? { isFromApp: true } : {}
  }

  changeStatusDelete(id: Id) {
    this.marked = this.marked.includes(id) ? this.marked.filter((it) => it !== id) : [...this.marked, id]
  }

  setDeleteAll(isMarked: boolean) {
    this.marked = isMarked ? this.markable.map(({ id }) => id) : []
  }

  async deleteCustomer(ids: Id[], isSingle: boolean) {
    if (!ids.length || globalLoading.isShown) return
    try {
      await busy(() => this.sendDeletion(ids, isSingle))
    } catch (error) {
      if (error instanceof SessionEnded) return
      if (!isUnanswered(error)) return ModalController.showModal(failureText(error))
      await tellFailure(error, 'Deleting customers')
      // They may be gone all the same.
      await this.comp()
    }
  }

  private async sendDeletion(ids: Id[], isSingle: boolean) {
    const { deleteCustomer, deleteMutiCustomer } = this.edition.apis
    const request = isSingle ? ask<Answer>(deleteCustomer(ids[0])) : submit<Answer>(deleteMutiCustomer, { body: ids })
    const results = ((await answered(request))?.dataRow ?? []) as DeletionResult[]
    await this.comp()
    runInAction(() => (this.arrError = results))
    if (this.isDeletionDone(results)) showToastSuccess(i18n.t('listCustomerMenu.deleteContractSuccess'))
  }

  /** The service tells only what went wrong. */
  protected isDeletionDone(results: DeletionResult[]) {
    return !results.length
  }

  setArrError(results: DeletionResult[]) {
    this.arrError = results
  }

  /** Hands the tapped row to the screens that show it. */
  setSelectedCustomer(customer: Customer) {
    this.siblings.customer.setSelectedCustomer(customer)
  }
}
