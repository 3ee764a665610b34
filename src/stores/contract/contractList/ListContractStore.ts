import { runInAction } from 'mobx'
import { ApiRequest } from '@/core/api/client'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { AccountType, ListContractType, listFilter, PermissionType } from '@/core/constants'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'
import { filterChips } from '@/stores/contract/contractList/filterChips'
import { listAccess } from '@/stores/contract/contractList/listAccess'
import { contractRequest, isDigitalList } from '@/stores/contract/contractList/listRequests'
import { RowActions } from '@/stores/contract/contractList/RowActions'
import type {
  Contract,
  ContractListFilter,
  ContractPage,
  ContractStatusCount,
  DigitalCapacity,
} from '@/stores/contract/contractList/types'
import { PAGE_SIZE } from '@/stores/shared/PagedList'

type Dates = Pick<ContractListFilter, 'dateStart' | 'dateEnd'>
type DigitalAnswer = { pageData?: { total?: number; content?: Contract[] }; contractDigitalFilter?: DigitalCapacity }

const NO_FILTER: ContractListFilter = {
  dateStart: undefined,
  dateEnd: undefined,
  status: null,
  currentCreatedMethod: null,
  negotiate: null,
  documentForm: null,
}

/** These are read to their last row; the other lists until a page comes back empty. */
const WAITING_LISTS: number[] = [
  ListContractType.PENDING_CONTRACT,
  ListContractType.APPROVAL_WAITING_CONTRACT,
  ListContractType.KY_NHAY_CONTRACT,
]

/** Every list of the contract editions, by list type, with its search, its filter and its numbers by status. */
export class ListContractStore extends RowActions {
  listType: number = ListContractType.PENDING_CONTRACT
  /** The text that the rows were searched for. */
  value = ''
  filter = NO_FILTER
  /** Screens outside the list give it back when they reload. */
  status?: number | null
  totalContract = 0
  InforCapacityContract: DigitalCapacity = {}
  contractStatusesCount: ContractStatusCount[] = []
  totalCapacity = 0
  isLoadingSkeleton = false
  /** The list was named, but never loaded. */
  isOutdated = false
  isShowFilter = false

  readonly counts = new Latest()
  readonly capacities = new Latest()

  /** The statuses that the list can be narrowed to. */
  get listStatus() {
    return listFilter(this.listType, this.store.loginStore.enterpriseType || undefined)
  }

  get currentFilterItems() {
    return filterChips(this.filter)
  }

  get isDigitalContract() {
    return isDigitalList(this.listType)
  }

  /** The user may search this list, but not leaf through it. */
  get hasLimitContractPermission() {
    if (this.listType === ListContractType.CREATED_BY_BUSINESS_CONTRACT) return this.may(5) && this.may(501)
    return (
      this.listType === ListContractType.SHARED_FROM_PARTNER &&
      this.may(PermissionType.SEARCH_LIMIT_SHARED_FROM_PARTNER)
    )
  }

  private get access() {
    return listAccess(this.store.loginStore)
  }

  get isShowListContractCreate() {
    return this.access.isShowListContractCreate
  }

  get isShowListContractReceived() {
    return this.access.isShowListContractReceived
  }

  get isShowListContractCompanyCreate() {
    return this.access.isShowListContractCompanyCreate
  }

  get isShowListContractFromPartner() {
    return this.access.isShowListContractFromPartner
  }

  get isShowNeedConfirmTab() {
    return this.store.loginStore.enterpriseType === AccountType.NOT_ATTESTED
  }

  get isShowDigitalDocument() {
    return this.access.isShowDigitalDocument
  }

  get isShowSharedContractFromPartner() {
    return this.may(PermissionType.VIEW_SHARED_FROM_PARTNER)
  }

  private may(permission: number) {
    return this.store.loginStore.permissions.includes(permission)
  }

  /** The list screen opens. */
  async comp({ dateStart, dateEnd }: Dates = {}) {
    this.contractStatusesCount = []
    this.filter = { ...NO_FILTER, dateStart, dateEnd, status: this.listStatus[1]?.status ?? 0 }
    this.closeActions()
    this.set({
      isExpriedTimeDigitalContract: false,
      isShowModalLostInternet: false,
      modalListCustomer: false,
      listCustomerProcess: [],
    })
    this.isShowFilter = false
    this.emptyList()
    void this.readCapacity()
    void this.fetchContractCount(this.listType)
    await this.fetchContractList(0, true, true)
  }

  private async readCapacity() {
    const wanted = this.capacities.begin()
    const capacity = await this.getTotalCapacity()
    if (!wanted()) return
    runInAction(() => {
      this.totalCapacity = capacity
    })
  }

  private emptyList() {
    this.startAgain()
    this.dataSearch = []
    this.dataLoadMore = {}
    this.InforCapacityContract = {}
    this.contractDto = {}
  }

  /** Shows another list. `isForced` takes the dates as they are, absent ones too. */
  async onChangedContractType(listType: number, dates: Dates = {}, isForced = false) {
    this.listType = listType
    const { dateStart, dateEnd } = this.filter
    const range = isForced ? dates : { dateStart: dates.dateStart ?? dateStart, dateEnd: dates.dateEnd ?? dateEnd }
    const [first, second] = this.listStatus
    this.filter = {
      ...NO_FILTER,
      dateStart: range.dateStart,
      dateEnd: range.dateEnd,
      status: (second ?? first)?.status ?? 0,
    }
    this.contractStatusesCount = []
    this.startAgain()
    this.dataSearch = []
    await this.fetchContractList(0, true, true)
  }

  async setFilterThenRefreshContractList(changes: Partial<ContractListFilter>) {
    this.filter = { ...this.filter, ...changes }
    this.startAgain()
    this.dataSearch = []
    await this.reload()
  }

  /** An action elsewhere has changed a contract. */
  async compRefreshWaitSign() {
    this.emptyList()
    await this.reload()
  }

  private async reload() {
    const list = this.fetchContractList(0, true, true)
    void this.fetchContractCount(this.listType)
    await list
  }

  /** Searches once the user has stopped typing. */
  searchContract(
    page: number,
    text?: string | null,
    status?: number | null,
    delay = 0,
    listType?: number,
    showLoading = false,
    showSkeleton = false,
  ) {
    this.startAgain()
    this.page = page
    if (status !== undefined) this.filter = { ...this.filter, status }
    if (listType !== undefined) this.setListType(listType)
    this.afterPause(delay, () => {
      this.value = text ?? ''
      // They would pass for results, should the search fail.
      this.dataSearch = []
      void this.fetchContractCount(this.listType)
      void this.fetchContractList(0, true, showLoading, showSkeleton).then(() => this.setIsShowFilter(false))
    })
  }

  /** The end of the rows is reached. */
  async handleLoadMore(status?: number | null) {
    if (status !== undefined && status !== this.filter.status) this.filter = { ...this.filter, status }
    await this.loadFurtherPage(!WAITING_LISTS.includes(this.listType))
  }

  /** The list is pulled down. */
  async onRefresh() {
    this.isReload = true
    this.startAgain()
    void this.fetchContractCount(this.listType)
    await this.fetchContractList(0)
  }

  /** The user has read why an action failed. */
  async onRefreshError() {
    this.closeActions()
    this.value = ''
    this.filter = { ...this.filter, status: 0 }
    this.startAgain()
    void this.fetchContractCount(this.listType)
    await this.fetchContractList(0, true, true)
  }

  async fetchContractList(page: number, isReplacing = true, showLoading = false, showSkeleton = false) {
    this.isOutdated = false
    if (this.hasLimitContractPermission && !this.value.trim()) return this.showNothing()
    if (showLoading) this.isLoadingSign = true
    this.isLoadingSkeleton = showSkeleton
    this.loadingLoadMore = !isReplacing
    await this.loadPage(page, !isReplacing)
  }

  private showNothing() {
    this.takePage({ rows: [], total: 0 }, false)
    this.endLoad()
  }

  protected async requestPage(page: number): Promise<ContractPage | undefined> {
    const isDigital = this.isDigitalContract
    const { contractUrl, requestBody } = this.buildContractRequest(this.listType)
    if (!contractUrl) throw new Error(`No list of type ${this.listType}`)
    const body = { ...requestBody, page, pageSize: PAGE_SIZE }
    if (isDigital) {
      const reply = await ApiRequest<DigitalAnswer | null>(contractUrl, 'POST', body)
      if (!reply.success) return undefined
      const { pageData, contractDigitalFilter: capacity = {} } = reply.data ?? {}
      return { rows: pageData?.content ?? [], total: pageData?.total ?? 0, capacity }
    }
    const reply = await ApiRequest<{ totalRow: number; dataRow?: Contract[] }>(contractUrl, 'POST', body)
    return reply.success ? { rows: reply.data.dataRow ?? [], total: reply.data.totalRow } : undefined
  }

  protected takePage(found: ContractPage, isFurther: boolean) {
    super.takePage(found, isFurther)
    this.totalContract = found.total
    this.InforCapacityContract = found.capacity ?? {}
  }

  protected endLoad() {
    super.endLoad()
    this.isLoadingSkeleton = false
  }

  /** The numbers on the status chips. */
  async fetchContractCount(listType: number) {
    const wanted = this.counts.begin()
    const { countUrl, requestBody } = this.buildContractRequest(listType)
    if (!countUrl) {
      this.contractStatusesCount = []
      return
    }
    try {
      const reply = await ApiRequest<ContractStatusCount[]>(countUrl, 'POST', requestBody)
      if (!wanted()) return
      runInAction(() => {
        this.contractStatusesCount = (reply.success && reply.data) || []
      })
    } catch (error) {
      logError(error, 'Contract count')
    }
  }

  buildContractRequest(listType: number) {
    return contractRequest(listType, this.value, this.filter, this.hasLimitContractPermission)
  }

  /** The enterprise's storage for digitised contracts. */
  async getTotalCapacity() {
    try {
      const reply = await ApiRequest<{ storageDigitalContract?: number } | null>(AuthApis.getTotalCapacity)
      return (reply.success && reply.data?.storageDigitalContract) || 0
    } catch (error) {
      logError(error, 'Storage capacity')
      return 0
    }
  }

  /** Hands the tapped row to the screens that show it. */
  setSelectedContract(contract: Contract, isDigitised = this.isDigitalContract) {
    this.store.detailContractStore.setSelectedContract(contract, isDigitised)
    this.store.viewFileStore.setSelectedContract(contract)
  }

  setFileId(contractId: Id) {
    this.fileId = contractId
  }

  setFileIdStepOne(contractId: Id) {
    this.store.stepOneStore.setFileId(String(contractId))
  }

  /**
   * Names another list without loading it. The rows go: under the new list's name their statuses would mean something
   * else.
   */
  setListType(listType: number) {
    if (listType === this.listType) return
    this.endLoad()
    this.listType = listType
    this.dataSearch = []
    this.isOutdated = true
  }

  setSearchValue(text: string) {
    this.value = text
    return text
  }

  /** Forgets the search, one that is still being typed too. */
  setClearInputSearch() {
    this.pauses.cancel()
    this.value = ''
    this.page = 0
  }

  setPage(page: number) {
    this.page = page
  }

  setStatus(status?: number | null) {
    this.status = status
  }

  setFilterContract(filter: ContractListFilter) {
    this.filter = filter
    return filter
  }

  resetFilter() {
    this.filter = NO_FILTER
  }

  setDateStart(dateStart: unknown) {
    this.filter = { ...this.filter, dateStart }
  }

  setDateEnd(dateEnd: unknown) {
    this.filter = { ...this.filter, dateEnd }
  }

  setIsShowFilter(isShown: boolean) {
    this.isShowFilter = isShown
  }
}
