import { runInAction } from 'mobx'
import { ask, isRefusedWith, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { afterDialog, busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { Latest } from '@/core/latest'
import { restoreFirstValues } from '@/core/observableStore'
import { Icons } from '@/core/pictures'
import { joined } from '@/core/text'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { carriedOut, followUp, tellNotDone } from '@/stores/contractActions/followUp'
import type { ActionContract, ActionRequest } from '@/stores/contractActions/types'
import { TOLD_BY_LIST } from '@/stores/contractList/refusals'
import { EditionStore } from '@/stores/shared/EditionStore'
import { type FlowAction, flowActions, type FlowDialog, reasonFault, sendFlowAction } from '@/stores/shared/flowActions'

type SharedDialog = FlowDialog | 'forwardInitial'

/**
 * What users do with a contract from any list or detail. A screen opens an action with the contract and what to do
 * afterwards; the app draws the dialog that is named here. `Own` are the dialogs that only one edition has.
 */
export class ActionDialogs<Own extends string> extends EditionStore {
  /** The contract of the action that was opened last. */
  contract: ActionContract | undefined = undefined
  /** The caller's share in it, once it has worked. */
  onSuccess: ActionRequest['onSuccess'] = undefined
  /** One at a time: all dialogs act on the one contract that is held here. */
  dialog: Own | SharedDialog | undefined = undefined

  /** Ends with the next opening. A request that is still under way then must not touch the new dialog. */
  readonly openings = new Latest()

  /** An action begins. Its dialog may have to wait for what it shows. */
  protected begin({ contract, onSuccess }: ActionRequest) {
    this.resetAllModalsOnLogout()
    this.contract = contract
    this.onSuccess = onSuccess
  }

  open(dialog: Own | SharedDialog, request: ActionRequest) {
    this.begin(request)
    this.dialog = dialog
  }

  /** What the dialog knows stays until another action begins: this one may have a further step. */
  close() {
    this.dialog = undefined
  }

  /** Loads under the busy overlay what a dialog needs, and opens it with that. */
  protected async openLoaded<T>(load: () => Promise<T | undefined>, open: (found: T) => void) {
    const isOpen = this.openings.join()
    const found = await busy(async () => {
      const loaded = await load().catch(async (error) => {
        await tellFailure(error, 'Contract action')
        return undefined
      })
      if (loaded) await afterDialog()
      return loaded
    })
    if (found && isOpen()) runInAction(() => open(found))
  }

  /** What a dialog's reason or note is sent for. */
  flowAction(dialog: FlowDialog): FlowAction {
    return flowActions[dialog]
  }

  /** Sends a reason or a note. Fails with a text for the dialog, which stays open. */
  async submit(dialog: FlowDialog, reason: string) {
    const { contract, onSuccess } = this
    const action = this.flowAction(dialog)
    if (!contract?.id) {
      showToastError(i18n.t('errors.errorAll'))
      this.close()
      return
    }
    const fault = reasonFault(action, reason)
    if (fault) throw new Error(i18n.t(fault))
    const { detail } = this.siblings
    const unreadableTx = action.isBinding && sameId(detail.contractInfo.id, contract.id) && detail.unreadableTx
    if (unreadableTx) throw new Error(this.edition.text(unreadableTx))
    const isOpen = this.openings.join()
    await carriedOut(this, contract, sendFlowAction(this.edition.apis, action, { id: contract.id }, reason))
    showToastSuccess(this.edition.text(action.done))
    if (isOpen()) this.close()
    await followUp(onSuccess, { contract, reason })
  }

  /** A contract as questions name it. */
  labelOf(contract?: ActionContract) {
    return contract?.name ?? ''
  }

  async openCancelFlowModal(request: ActionRequest) {
    const isThere = this.openings.join()
    await afterDialog(200)
    if (!isThere()) return
    const { text } = this.edition
    const label = this.labelOf(request.contract)
    const asking = text('shortenFunc.cancelFlowAsking') + label
    const consequence = text('shortenFunc.cancelFlowAsking2')
    this.store.confirmModalStore.openModalWithIcon({
      message: `${asking}. ${consequence} \n${i18n.t('shortenFunc.cancelFlowAsking3')}`,
      icon: Icons.ERROR_CIRCLE,
      highlightedText: [label, text('shortenFunc.cancelFlowAskingHighlight')],
      onConfirmCallback: async () => {
        const wanted = this.openings.join()
        await afterDialog()
        if (wanted()) this.open('cancelFlow', request)
      },
    })
  }

  /** Tells why a step that was agreed to has not been taken. */
  tellNotDone(error: unknown, _request: ActionRequest): unknown {
    if (!isRefusedWith(error, TOLD_BY_LIST)) return tellNotDone(error)
    return this.siblings.list.tellRefusal({ code: String(error.cause), message: error.message })
  }

  /** Does what was agreed to in a question, which keeps its contract whatever is opened meanwhile. */
  protected async runAgreed(call: (id: Id) => string, done: string, request: ActionRequest) {
    const { contract, onSuccess } = request
    // Covers the pause too: the outcome must not be told over another contract that was opened meanwhile.
    const isDone = await busy(async () => {
      await afterDialog()
      if (!contract?.id) return void showToastError(i18n.t('errors.errorAll'))
      try {
        await carriedOut(this, contract, ask(call(contract.id)))
        return true
      } catch (error) {
        return void (await this.tellNotDone(error, request))
      }
    })
    if (!isDone) return
    showToastSuccess(this.edition.text(done))
    await followUp(onSuccess, { contract })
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

  /** Closes every dialog of a contract action. */
  resetAllModalsOnLogout() {
    restoreFirstValues<ActionDialogs<Own>>(this)
  }
}
