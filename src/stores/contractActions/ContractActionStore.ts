/*
 * Opens the dialogs for the things a user does with a contract and holds the data they show.
 * Simple actions go straight to `open`, starting a signing flow asks through the shared confirm
 * modal, and actions that need data call `begin`, load through `openLoaded` and set `dialog` only
 * with the result. What the user then decides goes to the modules for confirmation, signing links
 * and forwarding, which are handed this store and work on its fields.
 */
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import * as confirmation from '@/stores/contractActions/confirmation'
import * as forwarding from '@/stores/contractActions/forwarding'
import * as signingLinks from '@/stores/contractActions/signingLinks'
import type {
  ActionDone,
  ActionRequest,
  Confirmer,
  CustomerToSign,
  Forwarder,
  ForwardResult,
  Recipient,
  SentLink,
} from '@/stores/contractActions/types'
import { ActionDialogs } from '@/stores/shared/ActionDialogs'

/** `cancelSignProcess` asks why, be it for withdrawing a confirmation request or for changing the confirmer. */
type OwnDialog =
  | 'manageExternalSharing'
  | 'signatureProcess'
  | 'cancelSignProcess'
  | 'signProcessAgain'
  | 'listCustomer'
  | 'resultSendLink'
  | 'forwardContract'
  | 'forwardContractResult'

/** What users of the contract editions do with a contract. */
export class ContractActionStore extends ActionDialogs<OwnDialog> {
  /** The reason is for changing the confirmer. */
  isConfirmSignProcess = false
  /** Whom the reason dialog names: the present confirmer, or the new one. */
  userSignConfirm: Confirmer | undefined = undefined
  /** The present confirmer while another one is chosen. */
  signProcessAgainUserConfirm: Confirmer | undefined = undefined

  /**
   * Set in the same step as the `listCustomer` dialog, so the dialog does not open on an older
   * list.
   */
  listCustomerProcess: CustomerToSign[] = []
  resultSendLinkData: SentLink[] = []

  listForwarders: Recipient[] = []
  forwardResult: ForwardResult | undefined = undefined

  /**
   * Keeps track of which search is the newest, so that an older one answered late does not
   * overwrite `listForwarders`.
   */
  readonly recipientSearches = new Latest()

  /** For the modules beside this one, which set fields after a request. */
  set(fields: Partial<ContractActionStore>) {
    // Sets several fields in one call, so a dialog can appear together with the data it shows.
    Object.assign(this, fields)
  }

  openRefuseInitialModal(request: ActionRequest) {
    this.open('refuseInitial', request)
  }

  openRefuseSignModal(request: ActionRequest) {
    this.open('refuseSign', request)
  }

  openApproveModal(request: ActionRequest) {
    this.open('approve', request)
  }

  openDeclineApproveModal(request: ActionRequest) {
    this.open('declineApprove', request)
  }

  openDoInitialModal(request: ActionRequest) {
    this.open('doInitial', request)
  }

  openManageExternalSharingModal(request: ActionRequest) {
    this.open('manageExternalSharing', request)
  }

  openSignatureProcessModal(request: ActionRequest) {
    this.open('signatureProcess', request)
  }

  openForwardInitialModal(request: ActionRequest) {
    this.open('forwardInitial', request)
  }

  openDoSigningFlowAction(request: ActionRequest) {
    // Nothing is sent unless the user agrees. There is no callback for the other answer, so it
    // just closes the question.
    this.store.confirmModalStore.openModalWithIcon({
      title: i18n.t('shortenFunc.confirm'),
      message: `${i18n.t('shortenFunc.confirmSign')}${request.contract?.name ?? ''}?`,
      confirmText: i18n.t('alert.OK'),
      cancelText: i18n.t('alert.cancel'),
      // The callback keeps this `request`, so the action runs on the contract that was agreed to
      // even if another one is opened meanwhile.
      onConfirmCallback: () =>
        this.runAgreed(this.edition.apis.handleThucHienLuongKy, 'shortenFunc.doSigningFlowSuccess', request),
    })
  }

  openCancelSignProcessModal(request: ActionRequest) {
    // Comes first because the later `set` gives a confirmer and a dialog but no contract.
    this.begin(request)
    // The `true` picks the warning about cancelling, should the contract have nobody to confirm
    // it.
    return this.openLoaded(
      () => confirmation.currentConfirmer(request.contract, true),
      (userSignConfirm) => this.set({ userSignConfirm, dialog: 'cancelSignProcess' }),
    )
  }
  triggerCancelSignProcessSuccess({ reason }: ActionDone) {
    // Only the reason is passed on; the contract and the callback are read from the store.
    return confirmation.submitReason(this, reason)
  }

  openSignProcessAgainModal(request: ActionRequest) {
    this.begin(request)
    // Both fields start with the present confirmer. Choosing somebody else replaces
    // `userSignConfirm` alone: with Ánh (12) present and Kiên (13) chosen, the request can still
    // name both.
    return this.openLoaded(
      () => confirmation.currentConfirmer(request.contract, false),
      (confirmer) =>
        this.set({ userSignConfirm: confirmer, signProcessAgainUserConfirm: confirmer, dialog: 'signProcessAgain' }),
    )
  }
  onSelectNewUserForSignProcessAgain(confirmer: Confirmer) {
    // The flag makes `submitReason` change the confirmer; left false, the same dialog would
    // withdraw the request.
    this.set({ userSignConfirm: confirmer, isConfirmSignProcess: true, dialog: 'cancelSignProcess' })
  }

  openListCustomerModal(request: ActionRequest) {
    this.begin(request)
    return this.openLoaded(
      () => signingLinks.customersToSign(request.contract),
      (listCustomerProcess) => this.set({ listCustomerProcess, dialog: 'listCustomer' }),
    )
  }
  triggerSendLinkSign(customers: CustomerToSign[]) {
    return signingLinks.sendLinks(this, customers)
  }

  openForwardContractModal(request: ActionRequest) {
    this.begin(request)
    // The loaded value is not used here, as the search itself puts the recipients into
    // `listForwarders`.
    return this.openLoaded(
      () => this.getForwardContract(),
      () => this.set({ dialog: 'forwardContract' }),
    )
  }
  /**
   * Serves both the opening, with an empty filter, and each search the user makes in the dialog.
   */
  getForwardContract(filter = '') {
    return forwarding.findRecipients(this, filter)
  }
  triggerForwardContractSuccess(choice: { note?: string; forwarders?: Forwarder[] }) {
    return forwarding.forward(this, choice)
  }
}
