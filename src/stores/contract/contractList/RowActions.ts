import { tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import type { Store } from '@/core/store'
import type { Confirmer, CustomerToSign } from '@/stores/contract/contractActions/types'
import { checkPackages } from '@/stores/contract/contractList/contractPackages'
import {
  activateDigitalContract,
  deleteDigitalContract,
  downloadDigitalContract,
} from '@/stores/contract/contractList/digitalContracts'
import { findForwarders, findUserDepartment, forward } from '@/stores/contract/contractList/forwarding'
import { chooseInitialler, findInitiallers } from '@/stores/contract/contractList/initiallers'
import {
  approve,
  askToCancelFlow,
  askToStartFlow,
  cancelFlow,
  forwardInitials,
  initial,
  refuseApproval,
  refuseInitials,
  startFlow,
} from '@/stores/contract/contractList/popupActions'
import { tellRefusal } from '@/stores/contract/contractList/refusals'
import { readCustomersToSign, resendLinks } from '@/stores/contract/contractList/signingLinks'
import type { Contract, ContractPage, Refusal } from '@/stores/contract/contractList/types'
import { retryCertification } from '@/stores/shared/certification'
import { PagedList } from '@/stores/shared/PagedList'

/** The popup of an action, and the focus mark of its text field. */
const POPUPS = {
  isShowPopupHuyKy: 'focus1',
  isShowPopupApproveDocument: 'focusApprove',
  isShowPopupDeclineApproveDocument: 'focusCancel',
  isShowPopupKyNhay: 'focusKyN',
  isShowPopupHuyKyN: 'focusTC',
  isShowPopUpCancelDocument: 'focusHuyL',
} as const

/** What the contract lists can do with one contract. The app-wide dialogs do the same for the rows' menus. */
export abstract class RowActions extends PagedList<Contract, ContractPage> {
  abstract listType: number

  // The contract that an action concerns
  isShowPopup = true
  contractType?: number = 0
  fileId?: Id = 0
  contractName?: string = ''
  cecaRetry?: boolean = false
  positionSelect = -1
  checkPosition = false
  /** Fields of the contract that approvals and refusals send along. */
  contractDto: object = {}
  reasonReject = ''
  reasonAccept = ''

  // Initials by somebody else
  idAccept: Id = ''
  valueFilterUser = ''
  dataApproved: Confirmer[] = []
  showFilter = true
  listPushApprove: string | Confirmer[] = []
  index = 0
  isShowModalLostInternet = false

  // Popups
  isKyNhay = false
  isShowPopupHuyKy = false
  isShowPopupApproveDocument = false
  isShowPopupDeclineApproveDocument = false
  isShowPopupKyNhay = false
  isShowPopupHuyKyN = false
  isShowPopUpCancelDocument = false
  focus = false
  focus1 = false
  focusApprove = false
  focusCancel = false
  focusKyN = false
  focusTC = false
  focusHuyL = false

  // Signing links and forwarding
  modalListCustomer = false
  listCustomerProcess: CustomerToSign[] = []
  isShowModalResultSendLinkSign = false
  listForwarders: object[] = []
  typeDepartment = ''

  isShowModalTemplate = false
  /** The digitised contracts are gone with the service that kept them. */
  isExpriedTimeDigitalContract = false
  isDeleteInDetailDigitalContract = false
  isSuccessDelete = false
  isActing = false
  readonly people = new Latest()

  constructor(readonly store: Store) {
    super()
  }

  abstract comp(): Promise<void>
  abstract compRefreshWaitSign(): Promise<void>
  abstract onRefreshError(): Promise<void>

  set(fields: Partial<RowActions>) {
    Object.assign(this, fields)
  }

  /** One action at a time: a second tap does nothing. */
  async act(work: () => Promise<unknown>) {
    if (this.isActing) return
    this.set({ isActing: true, isLoadingSign: true })
    try {
      await work()
    } catch (error) {
      await tellFailure(error, 'Contract action')
    } finally {
      this.set({ isActing: false, isLoadingSign: false })
    }
  }

  setIsShowPopup(isOpen: boolean, status?: number, contractId?: Id, name?: string, cecaReTry?: boolean) {
    this.isShowPopup = isOpen
    this.contractType = status
    this.fileId = contractId
    this.contractName = name
    this.cecaRetry = cecaReTry
  }

  private openPopup(popup: keyof typeof POPUPS, isOpen: boolean) {
    this.set({ [popup]: isOpen, [POPUPS[popup]]: false, reasonReject: '' })
    if (!isOpen) this.positionSelect = -1
  }

  setIsShowPopupHuyKy(isOpen: boolean) {
    this.openPopup('isShowPopupHuyKy', isOpen)
  }

  setIsShowPopupApproveDocument(isOpen: boolean) {
    this.openPopup('isShowPopupApproveDocument', isOpen)
  }

  setIsShowPopupDeclineApproveDocument(isOpen: boolean) {
    this.openPopup('isShowPopupDeclineApproveDocument', isOpen)
  }

  setIsShowPopupKyNhay(isOpen: boolean) {
    this.openPopup('isShowPopupKyNhay', isOpen)
  }

  setIsShowPopupHuyKyN(isOpen: boolean) {
    this.openPopup('isShowPopupHuyKyN', isOpen)
  }

  setIsShowPopUpCancelDocument(isOpen: boolean) {
    this.openPopup('isShowPopUpCancelDocument', isOpen)
  }

  /** Asking somebody else for initials starts with nobody chosen. */
  setIsKyNhay(isOpen: boolean) {
    this.set({ isKyNhay: isOpen, showFilter: true, valueFilterUser: '', focus: false })
    this.set({ dataApproved: [], listPushApprove: [], index: 0 })
    if (!isOpen) this.positionSelect = -1
  }

  closeActions() {
    this.setIsShowPopup(false)
    this.setIsKyNhay(false)
    for (const popup of Object.keys(POPUPS)) this.openPopup(popup as keyof typeof POPUPS, false)
  }

  handleApproveDocument() {
    return approve(this)
  }

  handleDeclineApproveDocument() {
    return refuseApproval(this)
  }

  handleKyNhay(reason: string) {
    return initial(this, reason)
  }

  handleRejectWaitSignKN(reason: string) {
    return refuseInitials(this, reason)
  }

  handleCancelFlowSign() {
    return cancelFlow(this)
  }

  handleThucHienLuongKy() {
    return startFlow(this)
  }

  /** `request` is what choosing a person made of them. */
  handleChangeKyNhay(request: string | object) {
    return forwardInitials(this, request)
  }

  notificationDocument() {
    askToStartFlow(this)
  }

  notificationCancelDocument() {
    askToCancelFlow(this)
  }

  filterUser(text: string) {
    this.valueFilterUser = text
    this.afterPause(500, () => void findInitiallers(this, text))
  }

  onRefreshUser(text: string) {
    this.isReload = true
    this.filterUser(text)
  }

  clickKyNhay(person: Confirmer) {
    chooseInitialler(this, person)
  }

  getCustomerProcessing(contractId: Id) {
    return readCustomersToSign(this, contractId)
  }

  setIsChecked(row: number) {
    this.listCustomerProcess = this.listCustomerProcess.map((customer, index) =>
      index === row ? { ...customer, isChecked: !customer.isChecked } : customer,
    )
  }

  sendLinkSign(customers: CustomerToSign[], contractId: Id) {
    return resendLinks(this, customers, contractId)
  }

  deleteDigitalContractById(contractId: Id) {
    return deleteDigitalContract(this, contractId)
  }

  activeDigitalContractById(contractId: Id) {
    return activateDigitalContract(this, contractId)
  }

  /** The contract's files as one zip, in the phone's downloads. */
  downloadFileContract(contract: Contract) {
    return downloadDigitalContract(contract)
  }

  handleCecaRetry(contractId: Id) {
    return this.act(async () => {
      const isSent = await retryCertification(contractId, this.alertError, () => void this.compRefreshWaitSign())
      if (isSent) await this.compRefreshWaitSign()
    })
  }

  /** Opens the templates for a new contract, if the enterprise may still create one. */
  getEnterpriseResource() {
    return checkPackages(this)
  }

  getUserDepartment(text: string) {
    return findUserDepartment(this, text)
  }

  getForwardContract(text = '') {
    return findForwarders(this, text)
  }

  forwardContract(request: object) {
    return forward(this, request)
  }

  alertError(refusal: Refusal) {
    tellRefusal(this, refusal)
  }

  setReasonReject(reason: string) {
    this.reasonReject = reason
  }

  setReasonAccept(reason: string) {
    this.reasonAccept = reason
  }

  setValueFilterUser(text: string) {
    this.valueFilterUser = text
  }

  setContractName(name: string) {
    this.contractName = name
  }

  setIndex(index: number) {
    this.index = index
  }

  setPositionSelect(row: number) {
    this.positionSelect = row
  }

  setCheckPosition(isChecked: boolean) {
    this.checkPosition = isChecked
  }

  setIsShowModalLostInternet(isShown: boolean) {
    this.isShowModalLostInternet = isShown
  }

  setIsDeleteInDetailDigitalContract(isInDetail: boolean) {
    this.isDeleteInDetailDigitalContract = isInDetail
  }

  setIsSuccessDelete(isDeleted: boolean) {
    this.isSuccessDelete = isDeleted
  }

  setIsExpriedTimeDigitalContract(isExpired: boolean) {
    this.isExpriedTimeDigitalContract = isExpired
  }

  showModalListCustomer(isShown: boolean) {
    this.modalListCustomer = isShown
  }

  setListCustomerProcess(customers: CustomerToSign[]) {
    this.listCustomerProcess = customers
  }

  setIsShowModalResultSendLinkSign(isShown: boolean) {
    this.isShowModalResultSendLinkSign = isShown
  }

  setShowModalTemplate(isShown: boolean) {
    this.isShowModalTemplate = isShown
  }

  handleFocusKy() {
    this.focus = true
  }

  handleBlurKy() {
    this.focus = false
  }

  handleFocusHuyKy() {
    this.focus1 = true
  }

  handleBlurHuyKy() {
    this.focus1 = false
  }

  handleFocusKyN() {
    this.focusKyN = true
  }

  handleBlurKyN() {
    this.focusKyN = false
  }

  handleFocusTC() {
    this.focusTC = true
  }

  handleBlurTC() {
    this.focusTC = false
  }

  handleFocusHuyL() {
    this.focusHuyL = true
  }

  handleBlurHuyL() {
    this.focusHuyL = false
  }

  backHandlePopup(isFocused: boolean) {
    this.focus = isFocused
    for (const mark of Object.values(POPUPS)) this[mark] = isFocused
  }
}
