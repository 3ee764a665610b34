import { ask, answered, tellFailure } from '@/core/api/answers'
import { FILE_MARKS, saveDownload } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { ErrorCode, ListContractType } from '@/core/constants'
import { safeFileName } from '@/core/contractFiles'
import { busy, globalLoading } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { joined } from '@/core/text'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { Origin } from '@/stores/contractDetail/types'
import { tellRefusal } from '@/stores/contractList/refusals'
import type { Contract, ContractPage, DigitalCapacity, Refusal } from '@/stores/contractList/types'
import { PAGE_SIZE, PagedList, type PageLoad } from '@/stores/shared/PagedList'

type Answer = {
  dataRow?: Contract[]
  totalRow?: number
  /** The digitised contracts come by other names. */
  pageData?: { content?: Contract[]; total?: number }
  contractDigitalFilter?: DigitalCapacity
}

/** These are read to their last row; the other lists until a page comes back empty. */
const WAITING_LISTS: number[] = [
  ListContractType.PENDING_CONTRACT,
  ListContractType.APPROVAL_WAITING_CONTRACT,
  ListContractType.KY_NHAY_CONTRACT,
]

const saveZip = async (url: string, name: string) => {
  try {
    await saveDownload({ url, mark: FILE_MARKS.zip }, name, 'application/zip')
    showToastSuccess(i18n.t('notification.downloadSuccessful'))
  } catch (error) {
    logError(error, 'Contract zip')
    showToastError(i18n.t('notification.downloadFail'))
  }
}

/** All lists of an edition, one at a time, by list type. */
export abstract class ContractLists extends PagedList<Contract, ContractPage> {
  listType: number = ListContractType.PENDING_CONTRACT
  InforCapacityContract: DigitalCapacity = {}
  /** The list was named but never loaded, or has changed since. */
  isOutdated = false
  readonly counts = new Latest()

  /** Where the list comes from, and what it is asked for. */
  protected abstract get request(): { url?: string; body: object }
  /** The numbers on the status chips. */
  protected abstract readCounts(): Promise<void>
  protected abstract forgetCounts(): void
  abstract get isDigitalContract(): boolean

  /**
   * An action has changed a contract of the list `listType`. If the user has gone on to another list by now, that one
   * stays as it is.
   */
  async compRefreshWaitSign(listType = this.listType) {
    if (listType === this.listType) await this.reload()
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
    const { url, body } = this.request
    if (!url) throw new RangeError(`No list of type ${this.listType}`)
    const request = ask<Answer>(url, { body: { ...body, page, pageSize: PAGE_SIZE } })
    if ((await request).code === ErrorCode.EXPRIED_TIME_DIGITAL_CONTRACT) {
      throw new Error(this.edition.text('listContract.expriedTime'))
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

  /** Tells why the service refused an action on a contract. */
  tellRefusal(refusal: Refusal, reload: () => void = () => void this.compRefreshWaitSign()) {
    tellRefusal(refusal, this.edition, reload)
  }

  activeDigitalContractById(contractId: Id) {
    return this.act(async (reload) => {
      const reply = await ask(this.edition.apis.activeDigitalContract(contractId))
      if (!reply.success) return this.tellRefusal(reply, reload)
      showToastSuccess(this.edition.text('listContract.activeContractSuccess'))
      reload()
    })
  }

  /**
   * Saves the contract's files as one zip. The overlay stands only until the download has begun; how it ended is told
   * whenever that is.
   */
  downloadFileContract({ id, code, name }: Contract) {
    return this.act(async (reload) => {
      const { apis } = this.edition
      const service = await ask(apis.getTotalCapacity)
      if (!service.success) return this.tellRefusal(service, reload)
      void saveZip(apis.downLoadFileDigitatContract(id), safeFileName(`${joined(code, name)}.zip`))
    })
  }

  /** Hands a contract to the screens that show and sign it: one of this list, unless its origin is given. */
  setSelectedContract(
    contract: Contract,
    origin: Origin = { isDigitised: this.isDigitalContract, listType: this.listType },
  ) {
    const { detail, viewFile, stepOne } = this.siblings
    stepOne.setFileId(contract.id)
    detail.setSelectedContract(contract, origin)
    viewFile.setSelectedContract(contract)
  }

  /**
   * Names another list without loading it. The rows go: under the new list's name their statuses would mean something
   * else.
   */
  setListType(listType: number) {
    if (listType === this.listType) return
    this.listType = listType
    this.clear()
    this.forgetCounts()
    this.isOutdated = true
  }

  /** Documents of the list have changed: it is read again when the user comes back to it. */
  setOutdated() {
    this.isOutdated = true
  }

  /** Forgets the search, one that is still being typed too. */
  setClearInputSearch() {
    this.searches.cancel()
    this.value = ''
  }
}
