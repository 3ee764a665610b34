import { type CloudCaProvider, normalizeCloudCAProviderAlias } from '@/core/api/cloudCaProvider'
import type { Id } from '@/core/api/endpoints'
import type { VelunaUserInfo } from '@/core/api/remoteSigning'
import { AccountType, SIGNING_METHOD } from '@/core/constants'
import { placeAt, type Sheet } from '@/core/pageGeometry'
import { storage, StorageKeys } from '@/core/storage'
import { showToastAnounce } from '@/core/toasts'
import { isConnected } from '@/platform/network'
import type { Point } from '@/platform/pdfGeometry'
import { velunaNativeSdk } from '@/platform/velunaNativeSdk'
import type { Contract, ContractFile } from '@/stores/contractList/types'
import { EditionStore } from '@/stores/shared/EditionStore'
import { shownPicture, rowsOfBoxes, rowsToConfirm, rowWithoutBox } from '@/stores/signing/engine/checks'
import { signByPhotographs } from '@/stores/signing/engine/photographs'
import { inRotation, placeOf, positionItems } from '@/stores/signing/engine/positionItems'
import { contractProtocol, type Protocol } from '@/stores/signing/engine/protocol'
import type { SigningRun, WayOut } from '@/stores/signing/engine/run'
import { openSession, startingBoxes } from '@/stores/signing/engine/session'
import { sign, signByCode, signIdentified } from '@/stores/signing/engine/sign'
import { inviteToSurvey } from '@/stores/signing/engine/survey'
import { leaveContract, readAgain, returnToContract } from '@/stores/signing/leaving'
import { registerPhone, renewPhone, sendCode, verifyCode } from '@/stores/signing/remote/phone'
import type {
  Opening,
  OtpPosition,
  Provider,
  ResultRow,
  SignatureBox,
  SignData,
  SignEntity,
} from '@/stores/signing/types'

/** These sign through a service of their own, which calls the boxes "combine". */
const COMBINED: number[] = [SIGNING_METHOD.CLOUD_CA, SIGNING_METHOD.EASY_CA]

const WAYS_OUT = { leaveContract, returnToContract }

/**
 * The signing engine: the contract that is being signed, the user's boxes on its pages, and what the screens show of
 * the signature under way. The screens draw the boxes with `core/pageGeometry`.
 */
export class ViewFile_Store extends EditionStore {
  /** The contract as a list, a notification or a message handed it over. */
  contractInfo: Contract = { id: '', name: '', allName: '', status: 0 }

  // The session: who signs what, by which method and with which picture
  fileId: Id = ''
  phoneNumber = ''
  typeCertificate: number | '' = ''
  objSignData: SignData = {}
  isClickUpLoadImage = false
  isClickDrawImage = false
  isClickSystemImage = false
  imagePathFromDevice = ''
  imageDrawPath = ''
  imageSystem = ''
  /** The picture that is stored with the method. */
  imageFromServer = ''
  /** The one that the signature shows. */
  imagePathPush = ''
  noteSign = ''
  /** The signature approves the contract. */
  isApproveContract = false

  // The contract, taken over from its detail
  viewFileId: Id = ''
  /** It has to be registered at the ministry before it is signed. */
  isConfirmBCT = false
  contractSignEntityList?: SignEntity[] = []
  mainContractAttachments: ContractFile[] = []
  /** What it waited for as its signing began. */
  turn?: string = undefined
  /** The user approves it, by the order of its signers. */
  isApproveDocument = false
  userType = 0

  // The page on screen
  /** How many pages the file has; 0 when it can't be shown, nothing until that is known. */
  pageNumber: number | '' = 0
  currentPageNumber = 1

  // The user's boxes
  signPositionsStamp: SignatureBox[] = []
  /** The same boxes in the form in which the request for a one-time password names them. */
  signPositionsOTP: OtpPosition[] = []
  /** The user may move boxes that the contract has for them. */
  checkResize?: boolean
  /** The box says that it can be dragged. */
  firstShowSignText = true

  // The signature under way, and its result dialog
  run?: SigningRun
  isCallDone = false
  showModalSign = false
  mainContractAttachmentsStamp: ResultRow[] = []
  countSign = 0
  /** The signature has ended without success. */
  isCancel = false
  /** The service could not tell how it went. */
  isResultUnknown = false
  messageSign = ''
  /** Where the user goes once they have read why the signature failed. */
  wayAfterResult?: WayOut
  isLoadingSign = false

  isSurveyTriggering = false

  /** The camera takes pictures for a signature, not for the verification of the account. */
  checkSignEkyc = false

  // Remote signing
  cloudCaUserId?: string
  cloudCaProviderAlias: CloudCaProvider = 'VELUNA'
  /** The user's tokens, until the phone is registered. */
  velunaUserInfo?: VelunaUserInfo
  /** Where the code went. */
  phoneNumberVeluna = ''
  /** The OAuth client that the certificate is used through, and its token. */
  velunaClientId = ''
  velunaClientSecrect = ''
  velunaApplicationAccessToken = ''
  /** Ends when these are known. */
  remoteConnection?: Promise<void>
  isShowDialogVerifyOtp = false
  isShowConfirmRegisterDevice = false
  isShowConfirmReRegisterDevice = false
  /** The signature needs something that the user has to allow in the phone's settings. */
  isOpenAppSetting = false

  // What differs in the internal edition

  get protocol(): Protocol {
    return contractProtocol
  }

  /** The number that the signature gives the document. */
  get number(): object | undefined {
    return undefined
  }

  get successTx() {
    return 'viewFile.signSuccess'
  }

  /** The system's signature is stamped as the user has seen it; otherwise it is made anew, with the present time. */
  get keepsPicture() {
    return !!this.imageSystem
  }

  startingBoxes(): Partial<ViewFile_Store> {
    return startingBoxes(this)
  }

  /** What the method's request says of the user's boxes. */
  itemsFor(method: number) {
    return COMBINED.includes(method) ? this.handleSignPositionCloudCa() : this.handleSignPosition()
  }

  /** By this name the remote-signing services know who has registered the phone. */
  async remoteUserName() {
    return (await storage.loadString(StorageKeys.USER_NAME)) ?? ''
  }

  /** The remote-signing service that holds a certificate, of which the record of its client may tell, too. */
  async providerOf({ issuedBy }: SignData, _ofClient: Provider): Promise<CloudCaProvider> {
    return normalizeCloudCAProviderAlias({ issuedBy })
  }

  /** What the text about a refusal of the remote-signing service takes. */
  refusalValues(description: string, code?: string, hasCode = false): object {
    return { message: hasCode ? `[${code}] ${description}` : description }
  }

  /** Seconds until another code can be asked for. */
  get resendAfter() {
    return 20
  }

  /** Some file still waits for its signature's place. */
  get validateSign() {
    return this.unplacedBoxes.length > 0
  }

  /** The names of these files. */
  get fileNameNoSign() {
    return this.unplacedBoxes
      .map(({ fileId }) => this.mainContractAttachments.find((file) => file.id === fileId)?.fileName)
      .join(', ')
  }

  /** What the contract waits for the user to do. */
  get awaited(): string | undefined {
    const { contract, currentUserSign: entry } = this.siblings.detail
    const confirmations = contract.userApproves?.filter(({ userId }) => userId === this.store.loginStore.userId) ?? []
    return [contract.status, entry?.role, entry?.status, ...confirmations.map(({ status }) => status)].join()
  }

  /**
   * It has been read again, and wants something else of the user by now, or nothing: it may be signed already. Or
   * somebody else has signed it, which moves its files to other addresses.
   */
  get isTurnOver() {
    const { mainContractAttachments: files } = this.siblings.detail
    const hasMoved = (file: ContractFile) => files.find(({ id }) => id === file.id)?.path !== file.path
    return this.turn !== this.awaited || this.mainContractAttachments.some(hasMoved)
  }

  /** What keeps the signature from being given, in words. */
  get missingPlaces() {
    const { fileNameNoSign: fileName } = this
    if (this.isTurnOver) return this.edition.text('viewFile.turnOver')
    return this.validateSign && this.edition.text('stepThree.chooseSignaturePositionWithFiles', { fileName })
  }

  /** The file on screen has boxes that the user has placed. */
  get mayPlaceAgain() {
    const { filePdfId } = this.siblings.stepTwo
    return this.signPositionsStamp.some((box) => box.fileId === filePdfId && box.isFixed && box.isShowReSelect)
  }

  private get unplacedBoxes() {
    return this.siblings.detail.isDigitised ? [] : this.signPositionsStamp.filter((box) => !box.isFixed)
  }

  set(fields: Partial<ViewFile_Store>) {
    Object.assign(this, fields)
  }

  /** Another visit to a contract: nothing of the last one goes out with its signature. */
  setSelectedContract(contract: Contract) {
    this.resetAfterClose()
    this.set({ contractInfo: contract, run: undefined, fileId: '', viewFileId: '' })
    this.set({ noteSign: '', imagePathPush: '', imageSystem: '' })
  }

  /** Opens the signing of the contract that the detail holds. */
  comp(opening: Opening) {
    return openSession(this, opening)
  }

  /** The step that signs closes: whatever it has begun ends with it. */
  resetAfterClose() {
    this.run?.finish({ kind: 'left' })
    this.siblings.stepOne.forgetPin()
    this.resetNumber()
    this.set({ signPositionsStamp: [], mainContractAttachments: [] })
  }

  /** The session is over. */
  end() {
    this.clearOTPInterval()
  }

  // Pages

  setPageNumber(count: number | '') {
    this.pageNumber = count
  }

  setCurrentPageNumber(page: number) {
    this.currentPageNumber = Math.max(1, this.pageNumber ? Math.min(page, this.pageNumber) : page)
  }

  /** Another file opens, whose pages are not counted yet. */
  resetNumber() {
    this.pageNumber = ''
    this.currentPageNumber = 1
  }

  // Boxes

  /** The user lets go of the box, whose corner is at this point of the view. One beside the page stays where it was. */
  caculatePosition(corner: Point, sheet: Sheet) {
    const { filePdfId } = this.siblings.stepTwo
    const moved = this.signPositionsStamp.find((box) => box.fileId === filePdfId && !box.isFixed)
    const place = placeAt(corner, sheet, moved)
    if (!place) {
      showToastAnounce(this.edition.text('stepThree.dragRequired'))
      return this.setShowSignText(true)
    }
    const placed = { ...place, pageNumber: this.currentPageNumber, isFixed: true, checkMove: true }
    this.changeBoxes((box) => (box.isFixed ? box : { ...box, ...placed }))
  }

  /** These boxes can be dragged again. */
  placeAgain() {
    this.changeBoxes((box) => (box.isShowReSelect ? { ...box, isFixed: false } : box))
    this.setShowSignText(true)
  }

  /** The pages of a file are on screen. In the internal edition a box there may ask for its place. */
  offerToPlace() {}

  /** One box of the file on screen can be dragged, the others stand. */
  setPositionUnfixedByIndex(index: number) {
    const chosen = this.signPositionsStamp[index]
    this.changeBoxes((box) => ({ ...box, isFixed: box !== chosen }))
  }

  protected changeBoxes(change: (box: SignatureBox) => SignatureBox) {
    const { filePdfId } = this.siblings.stepTwo
    this.signPositionsStamp = this.signPositionsStamp.map((box) => (box.fileId === filePdfId ? change(box) : box))
    this.storeSignPositions()
  }

  /** The boxes as signing requests name them. */
  handleSignPosition(isCombined = false) {
    const { detail, stepOne } = this.siblings
    return positionItems({
      boxes: this.signPositionsStamp,
      entities: this.contractSignEntityList,
      isApproval: this.isApproveContract,
      isInvisible: stepOne.isApproveWithoutSignature,
      toConfirm: detail.isSignConfirm ? detail.approveContractSigns : undefined,
      isUnverified: this.store.loginStore.enterpriseIdType === AccountType.NOT_ATTESTED,
      isCombined,
    })
  }

  handleSignPositionCloudCa() {
    return this.handleSignPosition(true)
  }

  storeSignPositions() {
    this.signPositionsOTP = inRotation(this.handleSignPosition()).map((item) => placeOf(item))
  }

  // Before a signature

  /** Fills the result dialog: a row for each box, or one for an approval that shows no signature. */
  renameFileName(firstOnly = false) {
    const { isSignConfirm, approveContractSigns } = this.siblings.detail
    const files = this.mainContractAttachments
    const rows = firstOnly ? rowWithoutBox : rowsOfBoxes
    this.mainContractAttachmentsStamp =
      isSignConfirm && approveContractSigns.length
        ? rowsToConfirm(files, approveContractSigns)
        : rows(files, this.signPositionsStamp)
  }

  /** Takes the picture that the signature shows. */
  checkIsImage() {
    this.imagePathPush = shownPicture(this)
  }

  // The signature

  onClickSignImage() {
    return sign(this, true)
  }

  onClickSignNoImage() {
    return sign(this, false)
  }

  /** The signature is not seen on the contract. */
  signWithoutPosition() {
    return sign(this, true)
  }

  handleSignatureOTPImage(otp: number, transactionId: string) {
    return signByCode(this, otp, transactionId)
  }

  handleSignatureKVEkycSup() {
    return signIdentified(this)
  }

  handleSignatureEkyc(evidence: object, positions: object[]) {
    return signByPhotographs(this, evidence, positions)
  }

  /** The user has read how the signature failed. */
  closeResult() {
    const { wayAfterResult, isResultUnknown, siblings } = this
    this.set({ isCancel: false, showModalSign: false, wayAfterResult: undefined, isResultUnknown: false })
    if (wayAfterResult) WAYS_OUT[wayAfterResult](siblings)
    else if (isResultUnknown) readAgain(siblings)
  }

  /** Nobody waits for the signature under way any more. */
  clearOTPInterval() {
    this.run?.finish({ kind: 'over' })
  }

  /** A step that follows the placement closes. */
  resetOTPSigningStates() {
    this.run?.finish({ kind: 'left' })
  }

  /** The user stops the signature, or its dialog notices that the connection is lost; false closes the dialog's end. */
  async setIsCancel(isCancel: boolean) {
    const { run } = this
    if (isCancel) run?.finish({ kind: (await isConnected()) ? 'stopped' : 'offline' })
    else this.isCancel = false
  }

  /** What follows a signature. Whoever has just kept their signing session is asked no more. */
  async triggerSurveyAfterSignSuccess(isSessionKept = false) {
    if (!isSessionKept) await inviteToSurvey(this)
  }

  // The phone at a remote-signing service

  /** Sends a code by SMS; tells whether one is on its way. */
  sendOtpVeluna(isResend = false) {
    return sendCode(this, isResend)
  }

  /** Gives what is wrong with the code, if another one can help. */
  verifyOtpVeluna(code: string) {
    return verifyCode(this, code)
  }

  handleRegisterDevice() {
    return registerPhone(this)
  }

  handleConfirmReRegisterDevice() {
    return renewPhone(this)
  }

  /** By this the service lists the phone. */
  getVelunaDeviceId() {
    return velunaNativeSdk.getDeviceID(this.cloudCaUserId ?? '')
  }

  // Setters

  setShowModalSign(isShown: boolean) {
    this.showModalSign = isShown
  }

  setShowSignText(isShown: boolean) {
    this.firstShowSignText = isShown
  }

  setIsApproveContract(isApproval: boolean) {
    this.isApproveContract = isApproval
  }

  setNoteSign(note: string) {
    this.noteSign = note
  }

  setImageSystemViewFile(image: string) {
    this.imageSystem = image
  }

  setCheckSignEkyc(isSet: boolean) {
    this.checkSignEkyc = isSet
  }

  setIsLoading(isBusy: boolean) {
    this.isLoadingSign = isBusy
  }

  setVelunaUserInfo(user?: VelunaUserInfo) {
    this.velunaUserInfo = user
  }

  setIsShowDialogVerifyOtp(isShown: boolean) {
    this.isShowDialogVerifyOtp = isShown
  }

  setIsShowConfirmRegisterDevice(isShown: boolean) {
    this.isShowConfirmRegisterDevice = isShown
  }

  setShowConfirmReRegisterDevice(isShown: boolean) {
    this.isShowConfirmReRegisterDevice = isShown
  }
}
