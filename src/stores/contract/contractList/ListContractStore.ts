import { runInAction } from 'mobx'
import { answered, tellFailure } from '@/core/api/answers'
import { ApiRequest, READ_SECONDS } from '@/core/api/client'
import type { Id } from '@/core/api/endpoints'
import { AccountType, ErrorCode, ListContractType, listFilter, PermissionType } from '@/core/constants'
import { busy, globalLoading } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'
import { checkPackages } from '@/stores/contract/contractList/contractPackages'
import { activateDigitalContract, downloadDigitalContract } from '@/stores/contract/contractList/digitalContracts'
import { filterChips } from '@/stores/contract/contractList/filterChips'
import { listAccess } from '@/stores/contract/contractList/listAccess'
import { contractRequest, isDigitalList } from '@/stores/contract/contractList/listRequests'
import { tellRefusal } from '@/stores/contract/contractList/refusals'
import type {
  Contract,
  ContractListFilter,
  ContractPage,
  ContractStatusCount,
  DigitalCapacity,
} from '@/stores/contract/contractList/types'
import { retryCertification } from '@/stores/shared/certification'
import { PAGE_SIZE, PagedList, type PageLoad } from '@/stores/shared/PagedList'

type Dates = Pick<ContractListFilter, 'dateStart' | 'dateEnd'>
type Answer = {
  dataRow?: Contract[]
  totalRow?: number
  /** The digitised contracts come by other names. */
  pageData?: { content?: Contract[]; total?: number }
  contractDigitalFilter?: DigitalCapacity
}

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
export class ListContractStore extends PagedList<Contract, ContractPage> {
  listType: number = ListContractType.PENDING_CONTRACT
  filter = NO_FILTER
  InforCapacityContract: DigitalCapacity = {}
  contractStatusesCount: ContractStatusCount[] = []
  /** The list was named, but never loaded. */
  isOutdated = false
  isShowFilter = false
  isShowModalTemplate = false
  /** The contract opened last from the list that waits for the user's signature. */
  fileId: Id = 0
  readonly counts = new Latest()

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
  comp({ dateStart, dateEnd }: Dates = {}) {
    this.filter = { ...NO_FILTER, dateStart, dateEnd, status: this.listStatus[1]?.status ?? 0 }
    this.isShowFilter = false
    return this.reload()
  }

  /** Shows another list. `isForced` takes the dates as they are, absent ones too. */
  onChangedContractType(listType: number, dates: Dates = {}, isForced = false) {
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
    return this.reload()
  }

  setFilterThenRefreshContractList(changes: Partial<ContractListFilter>) {
    this.filter = { ...this.filter, ...changes }
    return this.reload()
  }

  /**
   * An action has changed a contract of the list `listType`. If the user has gone on to another list by now, that one
   * stays as it is.
   */
  async compRefreshWaitSign(listType = this.listType) {
    if (listType === this.listType) await this.reload()
  }

  /** Searches once the user has stopped typing. */
  async searchContract(text: string, delay = 0) {
    if (await this.search(text, delay)) this.setIsShowFilter(false)
  }

  protected load(purpose: PageLoad) {
    this.isOutdated = false
    const isLoaded = super.load(purpose)
    if (purpose !== 'further') void this.readCounts()
    return isLoaded
  }

  protected get pageCount() {
    const count = super.pageCount
    return count > 1 && !WAITING_LISTS.includes(this.listType) ? count + 1 : count
  }

  protected async requestPage(page: number): Promise<ContractPage> {
    if (this.hasLimitContractPermission && !this.value.trim()) return { rows: [], total: 0 }
    const { contractUrl, requestBody } = this.buildContractRequest()
    if (!contractUrl) throw new RangeError(`No list of type ${this.listType}`)
    const body = { ...requestBody, page, pageSize: PAGE_SIZE }
    const request = ApiRequest<Answer | null>(contractUrl, 'POST', body, null, READ_SECONDS)
    if ((await request).code === ErrorCode.EXPRIED_TIME_DIGITAL_CONTRACT) {
      throw new Error(i18n.t('listContract.expriedTime'))
    }
    const { dataRow, totalRow, pageData, contractDigitalFilter } = (await answered(request)) ?? {}
    return {
      rows: dataRow ?? pageData?.content ?? [],
      total: totalRow ?? pageData?.total ?? 0,
      capacity: contractDigitalFilter,
    }
  }

  protected takePage(found: ContractPage, isFurther: boolean) {
    super.takePage(found, isFurther)
    this.InforCapacityContract = found.capacity ?? {}
  }

  /** The numbers on the status chips. */
  private async readCounts() {
    const wanted = this.counts.begin()
    const { countUrl, requestBody } = this.buildContractRequest()
    if (!countUrl) {
      this.contractStatusesCount = []
      return
    }
    try {
      const reply = await ApiRequest<ContractStatusCount[] | null>(countUrl, 'POST', requestBody)
      if (wanted()) runInAction(() => (this.contractStatusesCount = (reply.success && reply.data) || []))
    } catch (error) {
      logError(error, 'Contract count')
    }
  }

  private buildContractRequest() {
    return contractRequest(this.edition.apis, this.listType, this.value, this.filter, this.hasLimitContractPermission)
  }

  /**
   * One action at a time, under the busy overlay. It gets what reloads the list that it began in; if the user has gone
   * on to another list by then, that one stays as it is.
   */
  async act(work: (reload: () => void) => Promise<unknown>) {
    if (globalLoading.isShown) return
    const { listType } = this
    try {
      await busy(() => work(() => void this.compRefreshWaitSign(listType)))
    } catch (error) {
      await tellFailure(error, 'Contract action')
    }
  }

  handleCecaRetry(contractId: Id) {
    return this.act(async (reload) => {
      if (await retryCertification(this.edition.apis, contractId, (refusal) => tellRefusal(refusal, reload), reload))
        reload()
    })
  }

  activeDigitalContractById(contractId: Id) {
    return activateDigitalContract(this, contractId)
  }

  /** The contract's files as one zip, in the phone's downloads. */
  downloadFileContract(contract: Contract) {
    return downloadDigitalContract(this, contract)
  }

  /** Opens the templates for a new contract, if the enterprise may still create one. */
  getEnterpriseResource(wanted: () => boolean) {
    return checkPackages(this, wanted)
  }

  setShowModalTemplate(isShown: boolean) {
    this.isShowModalTemplate = isShown
  }

  /** Hands the tapped row to the screens that show it. */
  setSelectedContract(contract: Contract, isDigitised = this.isDigitalContract) {
    const { detail, viewFile } = this.siblings
    detail.setSelectedContract(contract, isDigitised)
    viewFile.setSelectedContract(contract)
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
    this.listType = listType
    this.clear()
    this.contractStatusesCount = []
    this.isOutdated = true
  }

  setSearchValue(text: string) {
    this.value = text
  }

  /** Forgets the search, one that is still being typed too. */
  setClearInputSearch() {
    this.searches.cancel()
    this.value = ''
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
