import { runInAction } from 'mobx'
import { ask } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { ContractStatus, ListContractType, listFilter, PermissionType } from '@/core/constants'
import { logError } from '@/platform/monitoring'
import { ContractLists } from '@/stores/contractList/ContractLists'
import { checkPackages } from '@/stores/contractList/contractPackages'
import { filterChips } from '@/stores/contractList/filterChips'
import { contractRequest, isDigitalList } from '@/stores/contractList/listRequests'
import type { ContractListFilter, ContractPage, ContractStatusCount, Period } from '@/stores/contractList/types'
import { retryCertification } from '@/stores/shared/certification'

const NO_FILTER: ContractListFilter = {
  dateStart: undefined,
  dateEnd: undefined,
  status: null,
  currentCreatedMethod: null,
  negotiate: null,
  documentForm: null,
}

/** Every list of the contract editions, by list type, with its search, its filter and its numbers by status. */
export class ListContractStore extends ContractLists {
  filter = NO_FILTER
  contractStatusesCount: ContractStatusCount[] = []
  isShowFilter = false
  isShowModalTemplate = false

  /** The statuses that the list can be narrowed to. */
  get listStatus() {
    return listFilter(this.listType, this.store.loginStore.enterpriseType || undefined)
  }

  get chips() {
    const { contractStatusesCount } = this
    return this.listStatus.map((chip) => ({
      ...chip,
      count: contractStatusesCount.find((it) => (it.status ?? 0) === chip.status)?.number ?? 0,
      isMuted: chip.status === ContractStatus.IN_LIQUIDATION,
    }))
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

  private may(permission: number) {
    return this.store.loginStore.permissions.includes(permission)
  }

  /** The list screen opens. */
  comp(dates?: Period) {
    this.isShowFilter = false
    return this.onChangedContractType(this.listType, dates, true)
  }

  /** Shows another list. The dates stay where others don't replace them, unless `isForced`. */
  onChangedContractType(listType: number, dates: Period = {}, isForced = false) {
    const { dateStart, dateEnd } = isForced ? NO_FILTER : this.filter
    this.listType = listType
    this.filter = {
      ...NO_FILTER,
      dateStart: dates.dateStart ?? dateStart,
      dateEnd: dates.dateEnd ?? dateEnd,
      status: this.listStatus[1]?.status ?? 0,
    }
    this.forgetCounts()
    return this.reload()
  }

  /** The user comes back to a list that has changed, or in whose place a message has named another one. */
  reopen() {
    return this.dataSearch.length ? this.reload() : this.onChangedContractType(this.listType)
  }

  setFilterThenRefreshContractList(changes: Partial<ContractListFilter>) {
    this.filter = { ...this.filter, ...changes }
    return this.reload()
  }

  /** Searches once the user has stopped typing. */
  async searchContract(text: string, delay = 0) {
    if (await this.search(text, delay)) this.setIsShowFilter(false)
  }

  protected async requestPage(page: number): Promise<ContractPage> {
    if (this.hasLimitContractPermission && !this.value.trim()) return { rows: [], total: 0 }
    return super.requestPage(page)
  }

  /** The numbers on the status chips. */
  protected async readCounts() {
    const wanted = this.counts.begin()
    const { countUrl, body } = this.request
    if (!countUrl) {
      this.contractStatusesCount = []
      return
    }
    try {
      const reply = await ask<ContractStatusCount[]>(countUrl, { body })
      if (wanted()) runInAction(() => (this.contractStatusesCount = (reply.success && reply.data) || []))
    } catch (error) {
      logError(error, 'Contract count')
    }
  }

  protected forgetCounts() {
    this.contractStatusesCount = []
  }

  protected get request() {
    return contractRequest(this.listType, this.value, this.filter, this.hasLimitContractPermission)
  }

  handleCecaRetry(contractId: Id) {
    return this.act(async (reload) => {
      if (
        await retryCertification(this.edition.apis, contractId, (refusal) => this.tellRefusal(refusal, reload), reload)
      )
        reload()
    })
  }

  /** Opens the templates for a new contract, if the enterprise may still create one. */
  getEnterpriseResource(wanted: () => boolean) {
    return checkPackages(this, wanted)
  }

  setShowModalTemplate(isShown: boolean) {
    this.isShowModalTemplate = isShown
  }

  setSearchValue(text: string) {
    this.value = text
  }

  setFilterContract(filter: ContractListFilter) {
    this.filter = filter
  }

  resetFilter() {
    this.filter = NO_FILTER
  }

  setIsShowFilter(isShown: boolean) {
    this.isShowFilter = isShown
  }
}
