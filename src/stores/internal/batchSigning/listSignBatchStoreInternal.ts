import { accepted, ask } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Run } from '@/core/run'
import { idNumber } from '@/core/text'
import { showToastInfo, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { Contract } from '@/stores/contractList/types'
import { EditionStore } from '@/stores/shared/EditionStore'

/** A document of the batch, as the service lists it. */
type BatchDocument = { id: Id; contractName?: string; createdUser?: string; senderName?: string }

const PROCESSING = 0

const WORDS: Record<number, string | undefined> = {
  [PROCESSING]: 'signBatch.processing',
  1: 'signBatch.completed',
  2: 'signBatch.completed',
  [-1]: 'signBatch.feilure',
}

type BatchStatus = { contractId: Id; status: number }

type Progress = {
  info?: { details?: BatchStatus[] | null; description?: string } | null
  /** JSON text. */
  contracts?: string | null
}

type Watch = Run<object, { kind: 'over' }>

const EVERY = 5000

/** So many answers about another batch in a row mean that the service has never got this one. */
const PATIENCE = 5

/** The documents that are signed together, and what becomes of them. The service knows one batch of each user's. */
export class listSignBatchStoreInternal extends EditionStore {
  /** Those that the user has chosen. */
  listContractSign: Contract[] = []

  // The batch that the service works on, or has worked on while the user watched
  listContractProcess: BatchDocument[] = []
  listSignInfo: BatchStatus[] = []
  /** The service's word on the result. */
  description = ''
  showResultSignBatch = false
  /** Nothing is left to stop. */
  isStopSigning = false

  private watch?: Watch = undefined

  /** How many of the documents are done with, whether signed or not. */
  get batchPercent() {
    const done = this.listSignInfo.filter((it) => it.status !== PROCESSING)
    return this.listSignInfo.length ? Math.trunc((100 * done.length) / this.listSignInfo.length) : 0
  }

  /** The documents under way, each with the word for what has become of it. */
  get progress() {
    return this.listContractProcess.map((document) => {
      const info = this.listSignInfo.find((it) => idNumber(it.contractId) === idNumber(document.id))
      return { ...document, statusTx: info && WORDS[info.status] }
    })
  }

  get isWatching() {
    return this.listContractProcess.length > 0
  }

  get fileCount() {
    return this.listContractSign.reduce((sum, it) => sum + (it.contractAttachments?.length ?? 0), 0)
  }

  /** There may be more files than one approval can sign. */
  get hasTooManyFiles() {
    const { cloudCaMultiSignThreshold: most } = this.store.loginStore
    return most != null && this.fileCount > most
  }

  set(fields: Partial<listSignBatchStoreInternal>) {
    Object.assign(this, fields)
  }

  setListContractSign(documents: Contract[]) {
    this.listContractSign = documents
  }

  /** The screen closes. */
  resetInfoSigning() {
    this.end()
    this.set({
      listContractProcess: [],
      listSignInfo: [],
      description: '',
      showResultSignBatch: false,
      isStopSigning: false,
    })
  }

  end() {
    this.watch?.finish({ kind: 'over' })
  }

  private beginWatch(): Watch {
    this.end()
    return (this.watch = new Run({}, () => {}))
  }

  /** Reads how far the batch has come, and watches it while it is under way. */
  async getListSignProcessing(isAfterSending = false) {
    const watch = this.beginWatch()
    if (isAfterSending) this.showSent()
    let ofAnother = 0
    let state = await busy(() => this.read(watch, isAfterSending))
    while (state !== 'over' && (await watch.pause(EVERY))) {
      state = await this.read(watch)
      ofAnother = state === 'another' ? ofAnother + 1 : 0
      if (ofAnother === PATIENCE) return this.tellUnknown()
    }
    watch.finish({ kind: 'over' })
  }

  private tellUnknown() {
    this.resetInfoSigning()
    this.siblings.list.setOutdated()
    showToastInfo(this.edition.text('shortenFunc.unknownResult'))
  }

  /** Until the service has taken the documents up, it tells of the batch before them. They are chosen no more. */
  private showSent() {
    const { listContractStoreInternal: list } = this.store
    list.setCheckSelectAll(false)
    list.setOutdated()
    this.set({
      listContractProcess: this.listContractSign.map(({ name, ...document }) => ({ ...document, contractName: name })),
      listSignInfo: this.listContractSign.map(({ id }) => ({ contractId: id, status: PROCESSING })),
      isStopSigning: false,
    })
  }

  /** What the service says of the batch on show. A reading that fails says nothing. */
  private async read(watch: Watch, isAfterSending = false): Promise<'underWay' | 'another' | 'over'> {
    const unread = this.isWatching ? 'underWay' : 'over'
    try {
      const { success, data } = await ask<Progress>(AuthApisInternal.API_GET_SIGN_PROCESSING)
      if (!success || watch.isOver) return unread
      const details = data?.info?.details ?? []
      if (!this.isOnShow(details)) return 'another'
      const isUnderWay = details.some((it) => it.status === PROCESSING)
      const description = data?.info?.description ?? ''
      // One that was over before the user came is no longer of interest.
      if (!isUnderWay && !this.isWatching) return 'over'
      this.set({
        listContractProcess: JSON.parse(data?.contracts || '[]') ?? [],
        listSignInfo: details,
        description,
        isStopSigning: !isUnderWay,
        // Without a word on it, the rows say enough.
        showResultSignBatch: !isUnderWay && !isAfterSending && !!description,
      })
      this.siblings.list.setOutdated()
      this.listContractSign.forEach(({ id }) => this.siblings.detail.outdateFiles(id))
      return isUnderWay ? 'underWay' : 'over'
    } catch (error) {
      logError(error, 'Progress of a batch')
      return unread
    }
  }

  /** Tells whether all documents that the user watches are among these. Without any, what is under way is watched. */
  private isOnShow(details: BatchStatus[]) {
    const ids = new Set(details.map(({ contractId }) => idNumber(contractId)))
    return this.listContractProcess.every(({ id }) => ids.has(idNumber(id)))
  }

  async stopSignBatch() {
    const watch = this.beginWatch()
    const stopped = await busy(() => accepted(ask(AuthApisInternal.API_STOP_SIGN_BATCH)))
    if (watch.isOver) return
    if (!stopped) return void this.getListSignProcessing()
    showToastSuccess(i18n.t('signBatch.stopSuccess'))
    // What was signed before shows in a last reading.
    await busy(() => this.read(watch, true))
    if (!watch.isOver) this.set({ isStopSigning: true })
  }

  /** The user has read the result. */
  closeResult() {
    this.showResultSignBatch = false
  }
}
