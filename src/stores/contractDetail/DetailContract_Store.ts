import type { Id } from '@/core/api/endpoints'
import { DownloadStatus } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import type { Navigation } from '@/core/navigationRef'
import { restoreFirstValues } from '@/core/observableStore'
import { showToastError } from '@/core/toasts'
import type { PickedFile } from '@/platform/pickedFile.types'
import { fetchAttachment, saveAttachment } from '@/stores/contractDetail/attachments'
import { certifyAgain } from '@/stores/contractDetail/certification'
import { loadChatLimits, loadComments, openChatFile, sendMessage } from '@/stores/contractDetail/comments'
import { blankContract } from '@/stores/contractDetail/contractRecord'
import { fetchLinked, openLinked } from '@/stores/contractDetail/links'
import { loadContract, loadSigners, openContract, readContract, refreshContract } from '@/stores/contractDetail/load'
import { fetchMainFile } from '@/stores/contractDetail/mainFiles'
import { drawPageAgain, markPageFailed, openDigitisedFile } from '@/stores/contractDetail/pageImages'
import { allowedActions, turnOf } from '@/stores/contractDetail/permissions'
import { tellRefusal } from '@/stores/contractDetail/refusals'
import type {
  ApprovalPosition,
  ApproverGroup,
  ChatFile,
  Comment,
  ContractTemplate,
  FlowUser,
  LinkedFile,
  Origin,
  PageImage,
  Party,
  ServiceType,
  Signers,
} from '@/stores/contractDetail/types'
import type { Contract, ContractFile, LinkedContract, Refusal } from '@/stores/contractList/types'
import { ContractFiles } from '@/stores/shared/ContractFiles'
import type { SignEntity } from '@/stores/signing/types'

/** `force` fetches a file again that is here already. */
type Fetch = { force?: boolean }

/** The contract that is open: what the service tells of it, what the user may do with it, and its files. */
export class DetailContract_Store extends ContractFiles {
  /** The contract as a list, a notification or a message handed it over. */
  contractInfo: Contract = { id: '', name: '', allName: '', status: 0, processedAt: '' }
  /**
   * A paper contract that was scanned. The service keeps these apart, and the list can't tell: a message may open an
   * ordinary contract over a list of digitised ones.
   */
  isDigitised = false
  /** The list that the contract was opened from, or that a link or notification has named; 0 for none. */
  listType = 0
  /** The contract as the detail answer has it. */
  contract: Contract = blankContract
  contractId: Id = ''
  status = 0
  contractTemplate?: ContractTemplate
  contractTerminations: LinkedContract[] = []
  signPositions: object[] = []
  approveContractSigns: ApprovalPosition[] = []
  contractSignEntityList: SignEntity[] = []
  mainContractAttachments: ContractFile[] = []
  listFileAttach: ContractFile[] = []
  serviceType: ServiceType = {}
  customerImagesConfig: string[] | string = []

  cecaReTry = false
  expiredMoit = false
  /** The name of the service type of a contract that must be registered. */
  isEssentialContract: string | null = null
  isConfirmBCT?: boolean
  finishDate?: string = ''
  contractCancelTime = ''
  showExDate = false
  expiredDate11 = ''
  isShowRetry = false

  dataEntepriseUserSign: { success?: boolean; data?: Signers } = {}
  enterpriseSign: Party[] = []
  userSign: FlowUser[] = []
  initialList: FlowUser[] = []
  listUserSignAll: (ApproverGroup | FlowUser)[] = []
  enterpriseSignIdInFlow: Id | null = ''
  /** The last reading of the signers has failed: what depends on them is unknown, or out of date. */
  signersMissing?: 'lost' | 'refused'

  /** The signing under way confirms a contract that waits for it. */
  isSignConfirm = false

  isShowLoading = false
  /** The contract may have changed, and has not been read again since. */
  isOutdated = false
  activeTabIndex = 0
  selectedFileIndex = 0
  showAttachmentModal = false
  bottomBarHeight = 0
  isFromNotificationScreen = false

  /** Signals for the screen: leave the detail, then set them back. */
  isNotPermission = false
  navigateWithNoPermission = false
  navigateContractWaitSign = false

  base64Data = ''
  base64DataFileSignComfirm = ''
  listImage: PageImage[] = []
  /** 2 for a digitised file that comes as pictures of its pages. */
  typePdf = 1
  textErrorFilePdf = ''
  mainContractLinkedAttachments: LinkedFile[] = []

  comments: Comment[] = []
  negotiateMaxFile?: number
  negotiateMaxCapacity?: number

  /** Readings of the open contract: an earlier one must not overtake the last. */
  readonly loads = new Latest()
  readonly digitisedFiles = new Latest()
  readonly commentLoads = new Latest()

  get listEnterpriseSign() {
    return this.enterpriseSign
  }

  get listUserSign() {
    return this.userSign
  }

  get listUserFlashSign() {
    return this.initialList
  }

  get enterpriseIdLogin(): Id {
    return this.store.loginStore.enterpriseId
  }

  /** The signed-in user's enterprise in the flow, and the user's own entry there: the one whose turn it is, if any. */
  get currentEnterpriseSign() {
    return this.enterpriseSign.find((it) => it.enterpriseId === this.enterpriseIdLogin)
  }

  get currentUserSign() {
    const { userId } = this.store.loginStore
    return turnOf(userId, this.userSign) ?? this.userSign.find((it) => it.userId === userId)
  }

  /** The signed-in user, or their enterprise, is on the side that made the contract. */
  get isUserCreateContract() {
    const { userId } = this.store.loginStore
    return (
      this.enterpriseSign.some((it) => it.isCreatedSide && it.enterpriseId === this.enterpriseIdLogin) ||
      this.userSign.some((it) => it.isCreatedSide && it.userId === userId)
    )
  }

  /** Why the file in front can't be read, as the key of a text. Nobody signs what doesn't show. */
  get unreadableTx() {
    const file = this.mainContractAttachments.at(this.selectedFileIndex)
    const status = file && this.getCachedFileInfo(file.id)?.downloadStatus
    if (status === DownloadStatus.ERROR) return 'stepThree.errorFile'
    return status === DownloadStatus.DOWNLOADING ? 'viewFile.loadingFile' : undefined
  }

  /** What the signed-in user may do with the contract. */
  get rights(): Partial<ReturnType<typeof allowedActions>> {
    return allowedActions({
      user: this.store.loginStore,
      listType: this.listType,
      contract: this.contract,
      isDigitised: this.isDigitised,
      fileCount: this.mainContractAttachments.length,
      userSign: this.userSign,
      initialList: this.initialList,
    })
  }

  set(fields: Partial<this>) {
    Object.assign(this, fields)
  }

  /** The contract that the detail shows when it opens. Nothing of the last one stays but the files on the phone. */
  setSelectedContract(contract: Contract, { isDigitised = false, listType = 0 }: Origin = {}) {
    this.leaveContract()
    restoreFirstValues<DetailContract_Store>(this, {
      except: ['isViewPdfVertical', 'cachedFileMap', 'cachedAttachmentsMap', 'transfers'],
    })
    this.contractInfo = contract
    this.isDigitised = isDigitised
    this.listType = listType
    this.isShowLoading = true
  }

  /**
   * For all that takes a while: the function it gives turns false once the open contract has been left, be it for the
   * list or for another one.
   */
  whileOpen() {
    const { abortController } = this
    return () => this.abortController === abortController
  }

  /** The open contract is left: what is under way for it ends, and no wish to close the screen stays behind. */
  cancelCompRequest() {
    this.leaveContract()
    this.abortController = new AbortController()
    for (const latest of [this.loads, this.digitisedFiles, this.commentLoads]) latest.cancel()
    this.isShowLoading = false
    this.isNotPermission = false
    this.navigateWithNoPermission = false
    this.navigateContractWaitSign = false
  }

  /** The detail opens. */
  comp() {
    return openContract(this)
  }

  /** The contract has changed; the screen that asks stays open. */
  compViewFile() {
    return refreshContract(this)
  }

  getInfomationAcceptSign() {
    return loadContract(this)
  }

  /** Finds the contract's record and takes it. */
  readContract(wanted: () => boolean) {
    return readContract(this, wanted)
  }

  takeSigners(signers: Signers) {
    this.enterpriseSign = signers.enterpriseSign ?? []
    this.userSign = signers.userSign ?? []
    this.initialList = signers.initial ?? []
    this.listUserSignAll = signers.userSignAll ?? []
    this.enterpriseSignIdInFlow = signers.enterpriseSignIdInFlow ?? ''
  }

  getListEntepriseUserSign(reading?: Promise<unknown>) {
    return loadSigners(this, reading)
  }

  alertError(refusal: Refusal) {
    tellRefusal(this, refusal)
  }

  /** Takes the contract into the editor. Fails when the editor can't have all of it. */
  async setSelectedContractEdit(contract: Contract, info: Contract, template?: ContractTemplate) {
    try {
      await this.store.editContractStrore.setSelectedContract(contract, info, template)
    } catch (error) {
      showToastError(i18n.t('errors.errorAll'))
      throw error
    }
  }

  handleCecaRetry() {
    return certifyAgain(this)
  }

  /** Fetches a file of the contract, unless it is here. */
  getBase64DataSingleItem(index: number, { force }: Fetch = {}) {
    return fetchMainFile(this, index, false, force)
  }

  /** The same for a digitised contract. */
  getBase64DigitalContractDataSingleItem(index: number, { force }: Fetch = {}) {
    return fetchMainFile(this, index, true, force)
  }

  retryContractFile(index: number) {
    return fetchMainFile(this, index, this.isDigitised, true)
  }

  /** The path of an attachment on the phone. */
  async loadAttachmentFile(id?: Id, fileName?: string) {
    return id && fileName ? fetchAttachment(this, id, fileName) : null
  }

  /** Puts an attachment into the phone's downloads. */
  handleDownloadAttachment(attachment?: ContractFile) {
    return saveAttachment(this, attachment)
  }

  checkImageOrPdf(fileId: Id, index: number) {
    return openDigitisedFile(this, fileId, index)
  }

  handleLoadImage(fileId: Id, page: number) {
    return drawPageAgain(this, fileId, page)
  }

  handleImageError(page: number) {
    markPageFailed(this, page)
  }

  getComments() {
    return loadComments(this)
  }

  getNegotiateFileSizeAndCapacity() {
    return loadChatLimits(this)
  }

  /** Tells whether the message was taken. */
  sendComment(content: string, files: PickedFile[], parentId?: Id) {
    return sendMessage(this, content, files, parentId)
  }

  /** The path of a chat's file on the phone. `notify` also puts it into the downloads. */
  downloadFileNegotiate(file: ChatFile, notify = true) {
    return openChatFile(this, file, notify)
  }

  /** Opens the files of a linked contract. `isShowDownload` is false for an issued one. */
  getDetailContractLinked(link: LinkedContract, navigation: Navigation, isShowDownload: boolean) {
    return openLinked(this, link, navigation, isShowDownload)
  }

  viewContractLinked(link: LinkedContract, index: number, isShowDownload: boolean, { force }: Fetch = {}) {
    return fetchLinked(this, link, index, isShowDownload, force)
  }

  getCurrentContractStatus() {
    return this.contract.status ?? this.contractInfo.status ?? this.status
  }

  setContractTerminations(terminations: LinkedContract[]) {
    this.contractTerminations = terminations
    return terminations
  }

  setActiveTabIndex(index: number) {
    this.activeTabIndex = index
  }

  setSelectedFileIndex(index: number) {
    this.selectedFileIndex = index
  }

  setShowAttachmentModal(isShown: boolean) {
    this.showAttachmentModal = isShown
  }

  setBottomBarHeight(height: number) {
    this.bottomBarHeight = height
  }

  setIsShowLoading(isBusy: boolean) {
    this.isShowLoading = isBusy
  }

  setIsNotPermission(isSet: boolean) {
    this.isNotPermission = isSet
  }

  setNavigateWithNoPermission(isSet: boolean) {
    this.navigateWithNoPermission = isSet
  }

  setNavigateContractWaitSign(isSet: boolean) {
    this.navigateContractWaitSign = isSet
  }

  setExpiredMoit(isOverdue: boolean) {
    this.expiredMoit = isOverdue
  }

  setIsFromNotificationScreen(isSet: boolean) {
    this.isFromNotificationScreen = isSet
  }

  setIsSignConfirm(isSet: boolean) {
    this.isSignConfirm = isSet
  }
}
