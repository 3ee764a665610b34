import type { Id } from '@/core/api/endpoints'
import { TypeDocument } from '@/core/constants'
import { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { fetchLeftOverItems } from '@/stores/contractDetail/mainFiles'
import type { FlowUser, Signers } from '@/stores/contractDetail/types'
import { loadCancelled, loadRelated, readDocument } from '@/stores/internal/contractDetail/load'
import { allowedActions, awaitsSetup, leadOf } from '@/stores/internal/contractDetail/permissions'
import { openCancelled, openRelated } from '@/stores/internal/contractDetail/relatedFiles'
import type { RelatedDocument } from '@/stores/internal/contractDetail/types'

/** The open document of the internal edition, whose flow also has stampers and somebody who grants the number. */
export class detailContractStoreInternal extends DetailContract_Store {
  /** An `ENT_TYPE`: who made the document. */
  isCreatedEntType: number | undefined = undefined
  userSignCustomer: FlowUser[] = []
  listMarkers: FlowUser[] = []
  /** One, or nobody. */
  listProviderNumbers: FlowUser[] = []
  userAuthorizeSetup: FlowUser | undefined = undefined
  relateDocuments: RelatedDocument[] = []
  /** What an agreement to cancel ends. */
  cancelDocuments: RelatedDocument[] = []
  /** One of them, whose files are being read. */
  linkedDocument: RelatedDocument | undefined = undefined
  /** Files that came and did not open. */
  private brokenFiles: Id[] = []

  get user() {
    return this.store.loginStore
  }

  get rights() {
    return allowedActions(this)
  }

  /** What the document waits for the user to do first. */
  get lead() {
    return leadOf(this)
  }

  /** The entry of the flow that the user acts for. */
  get currentUserSign() {
    return this.lead?.entry
  }

  /** The user's signature doesn't show on the document. A stamp or a number always does, whatever their entry says. */
  get signsUnseen() {
    const { lead } = this
    return (lead?.role === 'sign' || lead?.role === 'initial') && lead.entry.isShowImageSignature === false
  }

  /** The user's side has its turn, but nobody has said yet who signs for it. */
  get isSetSignFlow() {
    return awaitsSetup(this)
  }

  async comp() {
    const reading = super.comp()
    const wanted = this.loads.join()
    void loadRelated(this, wanted)
    await reading
    if (!wanted()) return
    if (this.contract.documentType === TypeDocument.AGREE_CANCEL) void loadCancelled(this, wanted)
    void fetchLeftOverItems(this)
  }

  /** A file that doesn't open is fetched once more before the user hears of it. */
  markContractFileError(fileId?: Id) {
    const index = this.mainContractAttachments.findIndex(({ id }) => id === fileId)
    if (!fileId || index < 0 || this.brokenFiles.includes(fileId)) return super.markContractFileError(fileId)
    this.brokenFiles.push(fileId)
    this.retryContractFile(index).catch(() => undefined)
  }

  openRelated(document: RelatedDocument) {
    return openRelated(this, document)
  }

  openCancelled(document: RelatedDocument) {
    return openCancelled(this, document)
  }

  readContract(wanted: () => boolean) {
    return readDocument(this, wanted)
  }

  takeSigners(signers: Signers) {
    super.takeSigners(signers)
    this.userSignCustomer = signers.userSignCustomer ?? []
    this.listMarkers = signers.markers ?? []
    this.listProviderNumbers = signers.providerNumber ? [signers.providerNumber] : []
    this.userAuthorizeSetup = signers.userAuthorizeSetup ?? undefined
  }
}
