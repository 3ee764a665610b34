import type { PickedFile } from '@/platform/pickedFile.types'
import type {
  ApprovalPosition,
  ApproverGroup,
  ChatFile,
  Comment,
  ContractTemplate,
  FlowUser,
  LinkedFile,
  PageImage,
  Party,
  ServiceType,
  Signers,
} from '@/stores/contract/contractDetail/types'
import type { Contract, ContractFile, Id, LinkedContract } from '@/stores/contract/contractList/types'
import { ContractFiles } from '@/stores/shared/ContractFiles'

type Navigation = { navigate: (route: string, params?: object) => void }
/** `force` fetches a file again that is here already. */
type Fetch = { force?: boolean }
type Refusal = { code?: string; message?: string }

const blankContract: Contract = { id: '', status: 0, createdBy: '', expiredDate: '', cancelTime: '' }

/** The contract that is open: what the service tells of it, what the user may do with it, and its files. */
export class DetailContract_Store extends ContractFiles {
  /** The contract as a list, a notification or a message handed it over. */
  contractInfo: Contract = { id: '', name: '', allName: '', status: 0, processedAt: '' }
  /** The contract as the detail answer has it. */
  contract: Contract = blankContract
  contractId: Id = ''
  /** The id of the contract that was loaded last. */
  fileIdDetailContract: Id = ''
  status = 0
  contractTemplate?: ContractTemplate
  contractTerminations: LinkedContract[] = []
  signPositions: object[] = []
  approveContractSigns: ApprovalPosition[] = []
  contractSignEntityList: object[] = []
  mainContractAttachments: ContractFile[] = []
  listFileAttach: ContractFile[] = []
  serviceType: ServiceType = {}
  customerImagesConfig: string[] | string = []

  cecaReTry = false
  isRequestCeCaSuccess = false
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
  enterpriseIdLogin: Id = ''
  userIdLogin?: string
  currentEnterpriseSign?: Party
  currentUserSign?: FlowUser
  isUserCreateContract = false

  isStartSignFlow = false
  isEditContract = false
  isCancelDocument = false
  isSignDocument = false
  isApproveDocument = false
  isForwardDocument = false
  isInitialDocument = false
  isSignProcess = false
  isButtonSignConfirm = false
  isCancelConfirmProcess = false
  isSignProcessAgain = false
  isNoPermission = false
  /** The signing under way confirms a contract that waits for it. */
  isSignConfirm = false

  isShowLoading = false
  showDetail = true
  activeTabIndex = 0
  selectedFileIndex = 0
  showAttachmentModal = false
  bottomBarHeight = 0
  isFromNotificationScreen = false
  backDetailCT = true

  /** Signals for the screen: leave the detail, then set them back. */
  isNotPermission = false
  navigateWithNoPermission = false
  navigateContractWaitSign = false

  /** What the file view shows: 1 a file of the contract, 2 an attachment. */
  index = 0
  base64Data = ''
  base64DataFileSignComfirm = ''
  pathFile = ''
  fileAttachName = ''
  viewFileSuccess = false
  listImage: PageImage[] = []
  /** 2 for a digitised file that comes as pictures of its pages. */
  typePdf = 1
  textErrorFilePdf = ''
  mainContractLinkedAttachments: LinkedFile[] = []

  comments: Comment[] = []
  negotiateMaxFile?: number
  negotiateMaxCapacity?: number

  get listEnterpriseSign() {
    return this.enterpriseSign
  }

  get listUserSign() {
    return this.userSign
  }

  get listUserFlashSign() {
    return this.initialList
  }

  setSelectedContract(contract: Contract) {
    this.contractInfo = contract
    this.mainContractAttachments = []
  }

  async comp() {}

  cancelCompRequest() {}

  async compViewFile() {}

  alertError(_refusal: Refusal) {}

  async setSelectedContractEdit(_contract: Contract, _info: Contract, _template?: ContractTemplate) {}

  async handleCecaRetry() {}

  /** Fetches a file of the contract, unless it is here. */
  async getBase64DataSingleItem(_index: number, _options: Fetch = {}) {}

  async getBase64DigitalContractDataSingleItem(_index: number, _options: Fetch = {}) {}

  async retryContractFile(_index: number, _listType?: number) {}

  async loadAttachmentFile(_id?: Id, _fileName?: string): Promise<string | null> {
    return null
  }

  async retryAttachmentFile(_id?: Id, _fileName?: string): Promise<string | null> {
    return null
  }

  async handleDownloadAttachment(_attachment?: ContractFile) {}

  async downloadCurrentAttachment() {}

  async viewFile(_id: Id, _fileName: string, _isDigital?: boolean) {}

  async checkImageOrPdf(_fileId: Id, _index: number) {}

  async handleLoadImage(_fileId: Id, _page: number) {}

  handleImageError(_page: number) {}

  async getComments() {}

  async sendComment(_content: string, _files: PickedFile[], _parentId?: Id) {}

  async downloadFileNegotiate(_file: ChatFile, _notify = true): Promise<string | undefined> {
    return undefined
  }

  async getDetailContractLinked(_link: LinkedContract, _navigation: Navigation, _isShowDownload: boolean) {}

  async viewContractLinked(
    _link: LinkedContract,
    _index: number,
    _isShowDownload: boolean,
    _options: Fetch = {},
  ): Promise<void> {}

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

  setIsFromNotificationScreen(isSet: boolean) {
    this.isFromNotificationScreen = isSet
  }

  setIsSignConfirm(isSet: boolean) {
    this.isSignConfirm = isSet
  }

  setIndex(index: number) {
    this.index = index
  }

  setBase64Data(path: string) {
    this.base64Data = path
  }

  setViewFileSuccess(isSet: boolean) {
    this.viewFileSuccess = isSet
  }
}
