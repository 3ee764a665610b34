import { answered, ask, ifKnown, isRefusedWith, submit } from '@/core/api/answers'
import { normalizeCloudCAProviderAlias } from '@/core/api/cloudCaProviderInternal'
import { AuthApisInternal, type Id, segment } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { storage, StorageKeys } from '@/core/storage'
import { showToastBottom } from '@/core/toasts'
import { wait } from '@/core/wait'
import { renewBatch, signBatch } from '@/stores/internal/signing/batch'
import { type NumberBox, type NumberTemplate, numberByTemplate } from '@/stores/internal/signing/documentNumber'
import { itemsOf, withWholeFiles } from '@/stores/internal/signing/items'
import { internalProtocol } from '@/stores/internal/signing/protocol'
import { startingBoxes } from '@/stores/internal/signing/startingBoxes'
import { rowsOfBoxes } from '@/stores/signing/engine/checks'
import type { SigningRun } from '@/stores/signing/engine/run'
import type { Provider, SignData, SigningMethodItem } from '@/stores/signing/types'
import { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** These sign every file of the document, whatever it shows of them. */
const WHOLE: number[] = [SIGNING_METHOD.SIM_CA, SIGNING_METHOD.CLOUD_CA]

/** The user sees first what has become of the document. */
const BEFORE_OFFER = 1000

/** The service doubts the number, but takes it. */
const UNUSUAL_NUMBER = '0x110009'

const isNamed = ({ providerNameAlias, providerName }: Provider) => !!(providerNameAlias || providerName)

/** Signs, approves, initials and stamps documents of the internal edition, and gives them their numbers. */
export class viewFileStoreInternal extends ViewFile_Store {
  /** A number of the user's own, for this document. */
  ownNumber?: { documentId: Id; text: string } = undefined
  /** Files whose number has asked for its place. */
  filesOffered: Id[] = []
  /** The user may make it their default. */
  methodToOffer?: SigningMethodItem = undefined
  /** The approval on this phone that a batch still waits for. */
  batchApproval?: SigningRun = undefined

  get protocol() {
    return internalProtocol
  }

  get keepsPicture() {
    return false
  }

  private get document() {
    return this.store.detailContractStoreInternal
  }

  get awaited() {
    return this.document.lead?.role
  }

  get isGrantingNumber() {
    return this.document.lead?.role === 'grantNumber'
  }

  get isStamping() {
    return this.document.lead?.role === 'stamp'
  }

  /** The number that the user gives the document. */
  get contractNumber() {
    const { contract, serviceType } = this.document
    if (this.ownNumber?.documentId === contract.id) return this.ownNumber.text
    if (!contract.autoNumber) return contract.contractNumber ?? undefined
    const boxes: NumberBox[] = contract.autoNumberPositions ?? []
    return numberByTemplate((serviceType.configAutoNumber ?? {}) as NumberTemplate, boxes)
  }

  /** It is the one that the service gives by itself. */
  get autoNumber() {
    const { id, autoNumber } = this.document.contract
    return this.ownNumber?.documentId === id ? false : autoNumber
  }

  /** Nobody has said yet which one. */
  get lacksNumber() {
    return this.isGrantingNumber && !this.autoNumber && !this.contractNumber?.trim()
  }

  get number() {
    const { contractNumber: contractNumberTemplate, autoNumber } = this
    return this.isGrantingNumber ? { contractNumberTemplate, autoNumber } : undefined
  }

  get successTx() {
    return this.isGrantingNumber ? 'viewFile.signGrantingNumberSuccess' : super.successTx
  }

  /** One stamp is enough for a document. */
  get validateSign() {
    return this.isStamping ? !this.signPositionsStamp.some((box) => box.isFixed) : super.validateSign
  }

  get missingPlaces() {
    const { fileNameNoSign, edition } = this
    if (this.isTurnOver) return edition.text('viewFile.turnOver')
    if (this.lacksNumber) return edition.text('viewFile.numberRequired')
    if (!this.validateSign) return false
    return this.isStamping
      ? edition.text('viewFile.validateMarker')
      : edition.text('stepThree.requiredPosition', { fileNameNoSign })
  }

  private get boxesOnScreen() {
    return this.signPositionsStamp.filter(({ fileId }) => fileId === this.siblings.stepTwo.filePdfId)
  }

  get mayPlaceAgain() {
    return this.boxesOnScreen.some((box) => box.isFixed && box.checkMove)
  }

  placeAgain() {
    const boxes = this.boxesOnScreen
    if (boxes.some(({ isFixed }) => !isFixed)) {
      return showToastBottom(this.edition.text('stepThree.warningResignPosition'))
    }
    const moved = boxes.find(({ checkMove }) => checkMove)
    if (moved) this.setPositionUnfixedByIndex(this.signPositionsStamp.indexOf(moved))
    this.setShowSignText(true)
  }

  /** A number that may be moved asks for its place when its file is first shown. A signature has its place already. */
  offerToPlace() {
    const { filePdfId } = this.siblings.stepTwo
    if (!this.isGrantingNumber || !this.mayPlaceAgain || this.filesOffered.includes(filePdfId)) return
    this.filesOffered = [...this.filesOffered, filePdfId]
    this.placeAgain()
  }

  startingBoxes() {
    const { contract, mainContractAttachments: files, currentUserSign: entry } = this.document
    const { userId, enterpriseId, enterpriseType, staffCode } = this.store.loginStore
    return {
      filesOffered: [],
      checkResize: entry?.isResize === true,
      signPositionsStamp: startingBoxes({
        user: { userId, enterpriseId, enterpriseType, hasStaffCode: !!staffCode },
        contract,
        files,
        entities: this.document.contractSignEntityList,
        entry,
        isStamping: this.isStamping,
      }),
    }
  }

  /** The next signature starts with the number that the document has by itself. */
  initContractNumber() {
    this.ownNumber = undefined
  }

  resetAfterClose() {
    super.resetAfterClose()
    this.initContractNumber()
  }

  /** The service looks at a number before it is given. Tells what it warns of. */
  async checkNumber(contractNumber: string) {
    const { id } = this.document.contract
    try {
      await answered(ask(AuthApisInternal.checkContractNumber, { body: { id, contractNumber } }))
    } catch (error) {
      if (isRefusedWith(error, [UNUSUAL_NUMBER])) return error.message
      throw error
    }
  }

  /** The user gives the document a number of their own. */
  setContractNumber(text: string) {
    this.ownNumber = { documentId: this.document.contract.id, text }
  }

  private get kindOfSignature() {
    return { isApproval: this.isApproveContract, isUnseen: this.siblings.stepOne.isApproveWithoutSignature }
  }

  /** Somebody who stamps may leave files out: what has no place there is not stamped. */
  private get placedBoxes() {
    return this.signPositionsStamp.filter(({ isFixed }) => isFixed)
  }

  handleSignPosition(isCombined = false) {
    const { placedBoxes: boxes, contractSignEntityList: entities } = this
    return itemsOf({ boxes, entities, isCombined, ...this.kindOfSignature })
  }

  itemsFor(method: number) {
    const items = super.itemsFor(method)
    return WHOLE.includes(method) ? withWholeFiles(items, this.mainContractAttachments, this.kindOfSignature) : items
  }

  /** A line for each box, and for each file that is signed without one. */
  renameFileName(firstOnly = false) {
    const files = this.mainContractAttachments
    if (firstOnly) {
      const lastOfFile = new Map(this.signPositionsStamp.map((box) => [box.fileId, box]))
      this.signPositionsStamp = [...lastOfFile.values()]
    }
    const isWhole = WHOLE.includes(Number(this.typeCertificate))
    this.mainContractAttachmentsStamp = files.flatMap((file) => {
      const boxes = this.placedBoxes.filter(({ fileId }) => fileId === file.id)
      return rowsOfBoxes([file], boxes.length || !isWhole ? boxes : [{ fileId: file.id, pageNumber: 1 }])
    })
  }

  signWithoutPosition() {
    return this.onClickSignNoImage()
  }

  /** Signs all documents of the batch with one approval. */
  signBatchCloudCA() {
    return signBatch(this)
  }

  handleConfirmReRegisterDevice() {
    // A batch has no document of its own.
    return this.fileId ? super.handleConfirmReRegisterDevice() : renewBatch(this)
  }

  end() {
    super.end()
    this.batchApproval?.finish({ kind: 'over' })
  }

  /** Some certificates are listed without their provider: then the certificate's own record tells it. */
  async providerOf(certificate: SignData, ofClient: Provider) {
    const { id = '', idDetail = '' } = certificate
    const url = `${AuthApisInternal.DETAIL_SIGNATURE}${segment(id)}/${segment(idDetail)}`
    const record = isNamed(certificate) ? certificate : await ifKnown(ask<Provider>(url, { isQuiet: true }))
    const { providerNameAlias, providerName } = record && isNamed(record) ? record : ofClient
    return normalizeCloudCAProviderAlias(providerNameAlias, providerName)
  }

  /** The text has a place of its own for the code. */
  refusalValues(message: string, errorCode?: string) {
    return { message, errorCode }
  }

  get resendAfter() {
    return 0
  }

  /** Whoever signs on as staff is known to the remote-signing services by their code. */
  async remoteUserName() {
    const isStaff = (await storage.load<number>(StorageKeys.LOGIN_OPTION)) === 2
    return (isStaff && (await storage.load<string>(StorageKeys.STAFF_CODE))) || super.remoteUserName()
  }

  /** Whoever signs without a default certificate is offered the one that they have just used, unless they declined. */
  async triggerSurveyAfterSignSuccess() {
    const { run } = this
    const { allSigningMethod, chosenMethod: method } = this.siblings.stepOne
    if (!method || !WHOLE.includes(method.typeCertificate)) return
    if (allSigningMethod.some((it) => it.defaultCertificate)) return
    if ((await storage.load<boolean>(StorageKeys.IS_REPEAT_SET_DEFAULT_CERTIFICATE)) === false) return
    await wait(BEFORE_OFFER)
    // Not over another signature, nor to another user.
    if (this.run === run) this.methodToOffer = method
  }

  /** The offer has been read. */
  closeOffer(isRepeated: boolean) {
    this.methodToOffer = undefined
    void storage.save(StorageKeys.IS_REPEAT_SET_DEFAULT_CERTIFICATE, isRepeated)
  }

  /** From now on the method signs without a choice. */
  async makeDefault(method: SigningMethodItem) {
    const body = { ...method, digitalCertificateId: method.id, isSetDefault: true, showSettingDefaultCert: true }
    await answered(submit(AuthApisInternal.changeDefaultCertificateAfterSign, { body }))
  }
}
