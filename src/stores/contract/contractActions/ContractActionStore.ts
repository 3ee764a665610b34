import { followUp, lookAgain } from '@/stores/contract/contractActions/followUp'
import { runInAction } from 'mobx'
import { answered, tellFailure } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import type { Id } from '@/core/api/endpoints'
import { busy, waitCovered } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { restoreFirstValues } from '@/core/observableStore'
import { Icons } from '@/core/pictures'
import { joined } from '@/core/text'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { wait } from '@/core/wait'
import * as confirmation from '@/stores/contract/contractActions/confirmation'
import * as forwarding from '@/stores/contract/contractActions/forwarding'
import * as signingLinks from '@/stores/contract/contractActions/signingLinks'
import type {
  ActionContract,
  ActionDone,
  ActionRequest,
  Confirmer,
  CustomerToSign,
  Forwarder,
  ForwardResult,
  Recipient,
  SentLink,
} from '@/stores/contract/contractActions/types'
import { EditionStore } from '@/stores/shared/EditionStore'
import { type FlowAction, flowActions, type FlowDialog, reasonFault, sendFlowAction } from '@/stores/shared/flowActions'

type OnSuccess = ActionRequest['onSuccess']

/** The dialogs with nothing of their own but a flag and the caller's callback. */
export type PlainDialog =
  | keyof typeof flowActions
  | 'manageExternalSharing'
  | 'signatureProcess'
  | 'forwardInitial'
  | 'transferStamp'
  | 'addUserMarker'

/** Lets one dialog close before the next one opens. */
const BETWEEN_DIALOGS = 500

/**
 * What users do with a contract from any list or detail. A screen calls one of the open actions with the contract and
 * what to do afterwards; the app's dialogs are drawn from the fields here and hand their input to the trigger actions.
 */
export class ContractActionStore extends EditionStore {
  /** The contract of the action that was opened last. */
  contract: ActionContract | undefined = undefined

  cancelFlowVisible = false
  cancelFlowOnSuccess: OnSuccess = undefined
  refuseInitialVisible = false
  refuseInitialOnSuccess: OnSuccess = undefined
  refuseSignVisible = false
  refuseSignOnSuccess: OnSuccess = undefined
  approveVisible = false
  approveOnSuccess: OnSuccess = undefined
  declineApproveVisible = false
  declineApproveOnSuccess: OnSuccess = undefined
  doInitialVisible = false
  doInitialOnSuccess: OnSuccess = undefined
  manageExternalSharingVisible = false
  manageExternalSharingOnSuccess: OnSuccess = undefined
  signatureProcessVisible = false
  signatureProcessOnSuccess: OnSuccess = undefined
  forwardInitialVisible = false
  forwardInitialOnSuccess: OnSuccess = undefined

  /** Only the internal edition has stamps, granted numbers and flows that somebody else sets up. */
  refuseToSetupVisible = false
  refuseToSetupOnSuccess: OnSuccess = undefined
  refuseToStampVisible = false
  refuseToStampOnSuccess: OnSuccess = undefined
  rejectGrantingNumberVisible = false
  rejectGrantingNumberOnSuccess: OnSuccess = undefined
  transferStampVisible = false
  transferStampOnSuccess: OnSuccess = undefined
  addUserMarkerVisible = false
  addUserMarkerOnSuccess: OnSuccess = undefined

  /** The reason for withdrawing a confirmation request or, with `isConfirmSignProcess`, for changing the confirmer. */
  cancelSignProcessVisible = false
  cancelSignProcessOnSuccess: OnSuccess = undefined
  isConfirmSignProcess = false
  /** Whom the reason dialog names: the present confirmer, or the new one. */
  userSignConfirm: Confirmer | undefined = undefined

  signProcessAgainVisible = false
  signProcessAgainOnSuccess: OnSuccess = undefined
  /** The present confirmer while another one is chosen. */
  signProcessAgainUserConfirm: Confirmer | undefined = undefined

  listCustomerVisible = false
  listCustomerOnSuccess: OnSuccess = undefined
  listCustomerProcess: CustomerToSign[] = []
  resultSendLinkVisible = false
  resultSendLinkData: SentLink[] = []

  forwardContractVisible = false
  forwardContractOnSuccess: OnSuccess = undefined
  listForwarders: Recipient[] = []
  forwardResult: ForwardResult | undefined = undefined
  forwardContractResultVisible = false

  /** Ends with the next opening. A request that is still under way then must not touch the new dialog. */
  readonly openings = new Latest()
  readonly recipientSearches = new Latest()

  /** For the modules beside this one, which set fields after a request. */
  set(fields: Partial<ContractActionStore>) {
    Object.assign(this, fields)
  }

  /** One action at a time: all dialogs act on the one contract that is held here. */
  private begin(contract?: ActionContract) {
    this.resetAllModalsOnLogout()
    this.contract = contract
  }

  open(dialog: PlainDialog, { contract, onSuccess }: ActionRequest) {
    this.begin(contract)
    this[`${dialog}OnSuccess`] = onSuccess
    this[`${dialog}Visible`] = true
  }

  close(dialog: PlainDialog) {
    this[`${dialog}Visible`] = false
    this[`${dialog}OnSuccess`] = undefined
  }

  /** Loads under the busy overlay what a dialog needs, then opens it with that or gives up. */
  private async openLoaded<T>(load: () => Promise<T | undefined>, open: (found: T) => void, giveUp: () => void) {
    const isOpen = this.openings.join()
    const found = await busy(async () => {
      const loaded = await load().catch(async (error) => {
        await tellFailure(error, 'Contract action')
        return undefined
      })
      if (loaded) await wait(BETWEEN_DIALOGS)
      return loaded
    })
    if (isOpen()) runInAction(() => (found ? open(found) : giveUp()))
  }

  /** What a dialog's reason or note is sent for. */
  flowAction(dialog: FlowDialog): FlowAction {
    return flowActions[dialog]
  }

  /** Sends a reason or a note. Fails with a text for the dialog, which stays open. */
  async submit(dialog: FlowDialog, done: ActionDone) {
    const text = done.reason ?? done.note
    const { contract, [`${dialog}OnSuccess` as const]: onSuccess } = this
    const action = this.flowAction(dialog)
    if (!contract?.id) {
      showToastError(i18n.t('errors.errorAll'))
      this.close(dialog)
      return
    }
    const fault = reasonFault(action, text)
    if (fault) throw new Error(i18n.t(fault))
    const isOpen = this.openings.join()
    await answered(sendFlowAction(this.edition.apis, action, { id: contract.id }, text)).catch((error) => {
      lookAgain(this, contract)(error)
      throw error
    })
    showToastSuccess(this.edition.text(action.done))
    if (isOpen()) this.close(dialog)
    await followUp(onSuccess, done)
  }

  /** A contract as questions name it. */
  labelOf(contract?: ActionContract) {
    return contract?.name ?? ''
  }

  async openCancelFlowModal(request: ActionRequest) {
    await waitCovered(200)
    const { text } = this.edition
    const label = this.labelOf(request.contract)
    const asking = text('shortenFunc.cancelFlowAsking') + label
    const consequence = text('shortenFunc.cancelFlowAsking2')
    this.store.confirmModalStore.openModalWithIcon({
      message: `${asking}. ${consequence} \n${i18n.t('shortenFunc.cancelFlowAsking3')}`,
      icon: Icons.ERROR_CIRCLE,
      highlightedText: [label, text('shortenFunc.cancelFlowAskingHighlight')],
      onConfirmCallback: async () => {
        const isWanted = this.openings.join()
        await waitCovered(BETWEEN_DIALOGS)
        if (isWanted()) this.open('cancelFlow', request)
      },
    })
  }
  closeCancelFlowModal() {
    this.close('cancelFlow')
  }
  triggerCancelFlowSuccess(done: ActionDone) {
    return this.submit('cancelFlow', done)
  }

  openRefuseInitialModal(request: ActionRequest) {
    this.open('refuseInitial', request)
  }
  closeRefuseInitialModal() {
    this.close('refuseInitial')
  }
  triggerRefuseInitialSuccess(done: ActionDone) {
    return this.submit('refuseInitial', done)
  }

  openRefuseSignModal(request: ActionRequest) {
    this.open('refuseSign', request)
  }
  closeRefuseSignModal() {
    this.close('refuseSign')
  }
  triggerRefuseSignSuccess(done: ActionDone) {
    return this.submit('refuseSign', done)
  }

  openApproveModal(request: ActionRequest) {
    this.open('approve', request)
  }
  closeApproveModal() {
    this.close('approve')
  }
  triggerApproveSuccess(done: ActionDone) {
    return this.submit('approve', done)
  }

  openDeclineApproveModal(request: ActionRequest) {
    this.open('declineApprove', request)
  }
  closeDeclineApproveModal() {
    this.close('declineApprove')
  }
  triggerDeclineApproveSuccess(done: ActionDone) {
    return this.submit('declineApprove', done)
  }

  openDoInitialModal(request: ActionRequest) {
    this.open('doInitial', request)
  }
  closeDoInitialModal() {
    this.close('doInitial')
  }
  triggerDoInitialSuccess(done: ActionDone) {
    return this.submit('doInitial', done)
  }

  openManageExternalSharingModal(request: ActionRequest) {
    this.open('manageExternalSharing', request)
  }
  closeManageExternalSharingModal() {
    this.close('manageExternalSharing')
  }

  openSignatureProcessModal(request: ActionRequest) {
    this.open('signatureProcess', request)
  }
  closeSignatureProcessModal() {
    this.close('signatureProcess')
  }

  openForwardInitialModal(request: ActionRequest) {
    this.open('forwardInitial', request)
  }
  closeForwardInitialModal() {
    this.close('forwardInitial')
  }

  /** Tells why a step that was agreed to has not been taken. */
  tellNotDone(error: unknown, _request: ActionRequest): unknown {
    return tellFailure(error, 'Contract action')
  }

  /** Does what was agreed to in a question, which keeps its contract whatever is opened meanwhile. */
  protected async runAgreed(call: (id: Id) => string, done: string, request: ActionRequest) {
    const { contract, onSuccess } = request
    // Covers the pause too: the outcome must not be told over another contract that was opened meanwhile.
    const isDone = await busy(async () => {
      await wait(BETWEEN_DIALOGS)
      if (!contract?.id) return void showToastError(i18n.t('errors.errorAll'))
      try {
        await answered(ApiRequest(call(contract.id)))
        return true
      } catch (error) {
        lookAgain(this, contract)(error)
        return void (await this.tellNotDone(error, request))
      }
    })
    if (!isDone) return
    showToastSuccess(this.edition.text(done))
    await followUp(onSuccess, { contract })
  }

  openDoSigningFlowAction(request: ActionRequest) {
    this.store.confirmModalStore.openModalWithIcon({
      title: i18n.t('shortenFunc.confirm'),
      message: `${i18n.t('shortenFunc.confirmSign')}${request.contract?.name ?? ''}?`,
      confirmText: i18n.t('alert.OK'),
      cancelText: i18n.t('alert.cancel'),
      onConfirmCallback: () =>
        this.runAgreed(this.edition.apis.handleThucHienLuongKy, 'shortenFunc.doSigningFlowSuccess', request),
    })
  }

  openDeleteDigitalContractModal(request: ActionRequest) {
    const { code, name } = request.contract ?? {}
    const label = joined(code, name)
    this.store.confirmModalStore.openModalWithIcon({
      title: i18n.t('listContract.confirm'),
      message: `${i18n.t('listContract.confirmDeleteContract')} ${label}${i18n.t('listContract.no')}`,
      highlightedText: label,
      confirmText: i18n.t('listContract.confirm'),
      cancelText: i18n.t('common.close'),
      onConfirmCallback: () =>
        this.runAgreed(this.edition.apis.deleteDigitalContract, 'listContract.deleteContractSuccess', request),
    })
  }

  openCancelSignProcessModal({
    contract,
    onSuccess,
    isConfirmSignProcess = false,
  }: ActionRequest & { isConfirmSignProcess?: boolean }) {
    this.begin(contract)
    this.set({ cancelSignProcessOnSuccess: onSuccess, isConfirmSignProcess })
    return this.openLoaded(
      () => confirmation.currentConfirmer(contract, !isConfirmSignProcess),
      (userSignConfirm) => this.set({ userSignConfirm, cancelSignProcessVisible: true }),
      this.closeCancelSignProcessModal,
    )
  }
  closeCancelSignProcessModal() {
    this.set({
      cancelSignProcessVisible: false,
      cancelSignProcessOnSuccess: undefined,
      userSignConfirm: undefined,
      isConfirmSignProcess: false,
      signProcessAgainUserConfirm: undefined,
    })
  }
  triggerCancelSignProcessSuccess({ reason }: ActionDone) {
    return confirmation.submitReason(this, reason)
  }

  openSignProcessAgainModal({ contract, onSuccess }: ActionRequest) {
    this.begin(contract)
    this.set({ signProcessAgainOnSuccess: onSuccess })
    return this.openLoaded(
      () => confirmation.currentConfirmer(contract, false),
      (confirmer) =>
        this.set({
          userSignConfirm: confirmer,
          signProcessAgainUserConfirm: confirmer,
          signProcessAgainVisible: true,
        }),
      this.closeSignProcessAgainModal,
    )
  }
  /** Only hides the choice: what it knows is needed by the question for the reason, which follows. */
  closeSignProcessAgainModal() {
    this.signProcessAgainVisible = false
  }
  onSelectNewUserForSignProcessAgain(confirmer: Confirmer) {
    this.set({
      userSignConfirm: confirmer,
      isConfirmSignProcess: true,
      signProcessAgainVisible: false,
      cancelSignProcessVisible: true,
    })
  }

  openListCustomerModal({ contract, onSuccess }: ActionRequest) {
    this.begin(contract)
    this.set({ listCustomerOnSuccess: onSuccess })
    return this.openLoaded(
      () => signingLinks.customersToSign(contract),
      (listCustomerProcess) => this.set({ listCustomerProcess, listCustomerVisible: true }),
      this.closeListCustomerModal,
    )
  }
  closeListCustomerModal() {
    this.set({ listCustomerVisible: false, listCustomerOnSuccess: undefined, listCustomerProcess: [] })
  }
  triggerSendLinkSign(customers: CustomerToSign[]) {
    return signingLinks.sendLinks(this, customers)
  }
  closeResultSendLinkModal() {
    this.set({ resultSendLinkVisible: false, resultSendLinkData: [] })
  }

  openForwardContractModal({ contract, onSuccess }: ActionRequest) {
    this.begin(contract)
    this.set({ forwardContractOnSuccess: onSuccess })
    return this.openLoaded(
      () => this.getForwardContract(),
      () => this.set({ forwardContractVisible: true }),
      this.closeForwardContractModal,
    )
  }
  getForwardContract(filter = '') {
    return forwarding.findRecipients(this, filter)
  }
  triggerForwardContractSuccess(choice: { note?: string; forwarders?: Forwarder[] }) {
    return forwarding.forward(this, choice)
  }
  closeForwardContractModal() {
    this.set({
      forwardContractVisible: false,
      forwardContractOnSuccess: undefined,
      listForwarders: [],
      forwardResult: undefined,
      forwardContractResultVisible: false,
    })
  }
  closeForwardContractResultModal() {
    this.closeForwardContractModal()
  }

  /** Closes every dialog of a contract action. */
  resetAllModalsOnLogout() {
    restoreFirstValues(this)
  }
}
