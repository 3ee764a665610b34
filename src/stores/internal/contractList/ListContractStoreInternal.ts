import { runInAction } from 'mobx'
import { ask } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { ContractProgress, ContractStatus, ContractStatusNew, ErrorCode, ListContractType } from '@/core/constants'
import { getStatusesByListType } from '@/core/statusWordsInternal'
import { logError } from '@/platform/monitoring'
import { ContractLists } from '@/stores/contractList/ContractLists'
import type { ContractPage, Refusal } from '@/stores/contractList/types'
import { isLockedByPlatform } from '@/stores/internal/contractDetail/permissions'
import { documentRequest } from '@/stores/internal/contractList/documentRequests'
import type { mainContractStoreInternal } from '@/stores/internal/home/mainContractStoreInternal'
import { PAGE_SIZE, type PageLoad } from '@/stores/shared/PagedList'

type StatusAmount = { status: number; amount: number }

const { PENDING_CONTRACT, APPROVAL_WAITING_CONTRACT, DIGITAL_CONTRACT } = ListContractType

/** The home's counter for each list. */
const TOTALS: Record<number, keyof mainContractStoreInternal | undefined> = {
  [PENDING_CONTRACT]: 'totalWaitSign',
  [APPROVAL_WAITING_CONTRACT]: 'totalWaitApprove',
  [ListContractType.MY_CREATED_CONTRACT]: 'totalToiLap',
  [ListContractType.RECEIVED_FROM_PARTNER_CONTRACT]: 'totalNhanTuDoiTac',
  [ListContractType.MY_RECEIVED_CONTRACT]: 'totalReceived',
  [ListContractType.GRANTING_CONTRACT_NUMBERS]: 'totalIssueNumber',
  [ListContractType.MY_DOC_GET_PARTNER]: 'totalMyDocGetPartner',
  [ListContractType.STAMP_CONTRACT]: 'totalDongDau',
}

const amountOf = (amounts: StatusAmount[], status: number) => {
  // The service counts what others have stopped as cancelled.
  const names = status === ContractProgress.STOP_PROCESSING ? [status, ContractStatus.CANCELLED] : [status]
  return amounts.find((it) => names.includes(it.status))?.amount ?? 0
}

/** The lists of the internal edition, with their search, their numbers by status, and the rows chosen to be signed. */
export class ListContractStoreInternal extends ContractLists {
  /** The chip that the list is narrowed to. Null stands for all: 0 is a status. */
  status: number | null = null
  /** Of the user's own documents, the list shows those whose signing flow somebody else sets up. */
  isMyAuthorizationDocument = false
  statusesAmount: StatusAmount[] = []
  /** Everything is chosen but the rows in `marked`; without it, just those rows. */
  private isAllMarked = false
  private marked = new Set<Id>()
  /** The files of the waiting documents on show are fetched before the user asks for them. */
  private fetchesAhead = false

  get isDigitalContract() {
    return this.listType === DIGITAL_CONTRACT
  }

  /** The statuses that the list can be narrowed to, with the number of their documents. */
  get chips() {
    const { status, statusesAmount, total, totalOfList } = this
    const isSearched = !!this.value.trim()
    return getStatusesByListType(this.listType).map((chip) => {
      const count = chip.status === null ? totalOfList : amountOf(statusesAmount, chip.status)
      return { ...chip, count: isSearched && chip.status === status ? total : count }
    })
  }

  /** The rows tell their status themselves. */
  get isAllStatusTab() {
    return this.status === null && this.chips.length > 1
  }

  private get totalOfList() {
    const { mainContractStoreInternal: home } = this.store
    if (this.isOfOthers) return home.statisticDocumentUsersAuthorizeTotal
    const counter = TOTALS[this.listType]
    return counter ? Number(home[counter]) : 0
  }

  private get isOfOthers() {
    return (
      this.listType === ListContractType.MY_CREATED_CONTRACT &&
      this.isMyAuthorizationDocument &&
      this.store.mainContractStoreInternal.access.isShowMyAuthorizationDocument
    )
  }

  /** Documents of this list can be signed many at once. */
  get canSelect() {
    const isWaitingList = this.listType === PENDING_CONTRACT || this.listType === APPROVAL_WAITING_CONTRACT
    return isWaitingList && this.status === ContractStatusNew.WAITING
  }

  /** Documents of other platforms are signed there. */
  private get selectable() {
    const { loginStore: user } = this.store
    return this.canSelect ? this.dataSearch.filter((contract) => !isLockedByPlatform({ user, contract })) : []
  }

  /** The documents on show that are chosen. */
  get selected() {
    return this.selectable.filter(({ id }) => this.isAllMarked !== this.marked.has(id))
  }

  get selectedIds() {
    return new Set(this.selected.map(({ id }) => id))
  }

  get checkSelectAll() {
    return this.selectable.length ? this.selected.length === this.selectable.length : this.isAllMarked
  }

  changeStatusSelected(id: Id) {
    if (!this.marked.delete(id)) this.marked.add(id)
  }

  /** Chooses all documents of the list, those too that are yet to be read, or none. */
  setCheckSelectAll(isOn: boolean) {
    this.isAllMarked = isOn
    this.marked.clear()
  }

  /** Opens a list, the present one when none is given. Without a status it shows all documents. */
  comp(status: number | null = null, listType = this.listType, preCache = false) {
    if (listType !== this.listType) this.forgetCounts()
    this.listType = listType
    this.status = status
    this.fetchesAhead = preCache
    return this.reload()
  }

  /** The tab of a list is chosen: it opens on its second chip. */
  openList(listType: number, isMyAuthorizationDocument: boolean) {
    this.setIsMyAuthorizationDocument(isMyAuthorizationDocument)
    return this.comp(getStatusesByListType(listType)[1]?.status ?? null, listType, true)
  }

  /** Another list was named meanwhile. It opens on the status that was chosen last, if it has that. */
  reopen() {
    const { chips, status } = this
    const isKnown = chips.some((chip) => chip.status === status)
    return this.comp(isKnown ? status : (chips[1]?.status ?? null), this.listType, true)
  }

  /** The screen closes: the next one starts anew. */
  close() {
    this.setClearInputSearch()
    this.clear()
    this.setCheckSelectAll(false)
    this.status = null
    this.isMyAuthorizationDocument = false
  }

  compRefreshWaitSign(listType?: number) {
    this.fetchesAhead = true
    return super.compRefreshWaitSign(listType)
  }

  onRefresh() {
    this.fetchesAhead = true
    return super.onRefresh()
  }

  tellRefusal(refusal: Refusal, reload?: () => void) {
    if (refusal.code !== ErrorCode.SILENT) super.tellRefusal(refusal, reload)
  }

  /** Searches once the user has stopped typing. */
  async searchContract(text: string, delay = 0) {
    await this.search(text, delay)
  }

  protected load(purpose: PageLoad) {
    // Nobody signs what they no longer see.
    if (purpose !== 'further') this.setCheckSelectAll(false)
    return super.load(purpose)
  }

  protected takePage(found: ContractPage, isFurther: boolean) {
    super.takePage(found, isFurther)
    const isWaiting = this.listType === PENDING_CONTRACT && this.status === ContractStatusNew.WAITING
    if (!isWaiting || this.value || !(isFurther || this.fetchesAhead)) return
    void this.siblings.cacheFile.downloadContractsFileIfNotCached(PAGE_SIZE, found.rows)
  }

  protected get request() {
    const { listType, status, value: text, isMyAuthorizationDocument } = this
    const { enterpriseType } = this.store.loginStore
    const isSearch = this.loading === 'search'
    return documentRequest({ listType, status, text, isSearch, enterpriseType, isMyAuthorizationDocument })
  }

  protected async readCounts() {
    // They are those of the whole list.
    if (this.loading === 'search') return
    const wanted = this.counts.begin()
    void this.store.mainContractStoreInternal.getUserDashboard()
    const { statisticType } = this.request
    if (!statisticType) return this.forgetCounts()
    try {
      type Answer = { statisticDocumentUsers?: StatusAmount[] | null } | null
      const reply = await ask<Answer>(AuthApisInternal.getStatistic, { body: { statisticType } })
      const amounts = (reply.success && reply.data?.statisticDocumentUsers) || []
      if (wanted()) runInAction(() => (this.statusesAmount = amounts))
    } catch (error) {
      logError(error, 'Document count')
    }
  }

  protected forgetCounts() {
    this.statusesAmount = []
  }

  /** Chooses one of the two lists of the user's own documents. */
  setIsMyAuthorizationDocument(isOn: boolean) {
    if (isOn !== this.isMyAuthorizationDocument) this.forgetCounts()
    this.isMyAuthorizationDocument = isOn
  }
}
