import { showMessage } from '@/core/alerts'
import { isRefusedWith } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { ErrorCode } from '@/core/constants'
import { waitCovered } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { joined } from '@/core/text'
import { ContractActionStore } from '@/stores/contract/contractActions/ContractActionStore'
import { followUp } from '@/stores/contract/contractActions/followUp'
import type { ActionContract, ActionDone, ActionRequest } from '@/stores/contract/contractActions/types'
import { flowActions, type FlowAction, type FlowDialog } from '@/stores/shared/flowActions'

/** The user may no longer see the document, or somebody has acted on it: there is nothing left to do. */
const NOTHING_LEFT = ['0x002200', '0x001720', '0x002006']

/** What users of the internal edition do with a document, from any list or from the detail. */
export class ContractActionStoreInternal extends ContractActionStore {
  labelOf({ code, name }: ActionContract = {}) {
    return joined(code, name)
  }

  /** An approver without a certificate works through the dialog for initials, and a refused signature names all of the record. */
  flowAction(dialog: FlowDialog): FlowAction {
    const isApproval = dialog === 'doInitial' && this.siblings.detail.rights.isApproveDocument
    if (isApproval) return { ...flowActions.doInitial, endpoint: 'handleApproveDocument' }
    return dialog === 'refuseSign' ? { ...flowActions.refuseSign, fields: this.contract } : flowActions[dialog]
  }

  async submit(dialog: FlowDialog, done: ActionDone) {
    const { contract, [`${dialog}OnSuccess` as const]: onSuccess } = this
    const isOpen = this.openings.join()
    try {
      await super.submit(dialog, done)
    } catch (error) {
      if (!isRefusedWith(error, NOTHING_LEFT) || !isOpen()) throw error
      this.close(dialog)
      await waitCovered(500)
      this.tellNotDone(error, { contract, onSuccess })
    }
  }

  tellNotDone(error: unknown, { contract, onSuccess }: ActionRequest) {
    if (isRefusedWith(error, NOTHING_LEFT))
      return showMessage(error.message, () => void followUp(onSuccess, { contract }))
    if (isRefusedWith(error, [ErrorCode.NEED_DELETE_CHILD_FIRST]))
      return showMessage(i18n.t('listContract.needDeleteChildFirst'))
    return super.tellNotDone(error, { contract, onSuccess })
  }

  openDoSigningFlowAction(request: ActionRequest) {
    this.ask('shortenFunc.confirmSignInternal', AuthApisInternal.handleThucHienLuongKy, request, {
      done: 'shortenFunc.doSigningFlowSuccess',
    })
  }

  /** Hands the set-up of the signing flow to whoever was authorised to do it. */
  openForwardSetupAction(request: ActionRequest) {
    const { isMyAuthorizationDocument } = this.store.listContractStoreInternal
    const { handleOXThietLapLuongKy, handleOXThietLapLuongKyMyCreated } = AuthApisInternal
    this.ask(
      'shortenFunc.confirmSignForOX',
      isMyAuthorizationDocument ? handleOXThietLapLuongKy : handleOXThietLapLuongKyMyCreated,
      request,
      { done: 'shortenFunc.fwOxSigningFlowSuccess' },
    )
  }

  /** Hands the set-up of a partner's document back to the partner. */
  openChangeCreatedSideAction(request: ActionRequest) {
    this.ask('shortenFunc.confirmChangeCreatedSide', AuthApisInternal.handleChangeCreatedSide, request, {
      done: 'detailContract.changeCreatedSideSuccess',
      end: '?',
    })
  }

  private ask(
    question: string,
    call: (id: Id) => string,
    request: ActionRequest,
    { done, end = '' }: { done: string; end?: string },
  ) {
    const label = this.labelOf(request.contract)
    this.store.confirmModalStore.openModalWithIcon({
      title: i18n.t('common.confirm'),
      message: `${i18n.t(question)} ${label}${end}`,
      highlightedText: label,
      confirmText: i18n.t('alert.OK'),
      onConfirmCallback: () => this.runAgreed(call, done, request),
    })
  }
}
