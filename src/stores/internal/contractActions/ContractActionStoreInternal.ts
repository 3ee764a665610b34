import { showMessage } from '@/core/alerts'
import { isRefusedWith } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { afterDialog } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { nothingAsNull } from '@/core/nulls'
import { joined } from '@/core/text'
import { followUp } from '@/stores/contractActions/followUp'
import type { ActionContract, ActionRequest } from '@/stores/contractActions/types'
import { TOLD_BY_LIST } from '@/stores/contractList/refusals'
import { ActionDialogs } from '@/stores/shared/ActionDialogs'
import { flowActions, type FlowAction, type FlowDialog } from '@/stores/shared/flowActions'

/** The user may no longer see the document, or somebody has acted on it: there is nothing left to do. */
const NOTHING_LEFT = ['0x002200', '0x001720', '0x002006']

/** What users of the internal edition do with a document, from any list or from the detail. */
export class ContractActionStoreInternal extends ActionDialogs<'transferStamp' | 'addUserMarker'> {
  /** Initials that approve. The document may be read again, and say otherwise, while the dialog is open. */
  private isApproval = false

  open(dialog: NonNullable<ContractActionStoreInternal['dialog']>, request: ActionRequest) {
    super.open(dialog, request)
    this.isApproval = this.siblings.detail.rights.isApproveDocument === true
  }

  labelOf({ code, name }: ActionContract = {}) {
    return joined(code, name)
  }

  flowAction(dialog: FlowDialog): FlowAction {
    const { doInitial, refuseInitial, refuseSign } = flowActions
    // An approver without a certificate works through the dialog for initials.
    if (dialog === 'doInitial' && this.isApproval) return { ...doInitial, endpoint: 'handleApproveDocument' }
    if (dialog === 'refuseInitial') return { ...refuseInitial, fields: doInitial.fields }
    // Names all of the record.
    if (dialog === 'refuseSign') return { ...refuseSign, fields: nothingAsNull(this.contract ?? {}) }
    return flowActions[dialog]
  }

  async submit(dialog: FlowDialog, reason: string) {
    const { contract, onSuccess } = this
    const isOpen = this.openings.join()
    try {
      await super.submit(dialog, reason)
    } catch (error) {
      if (!isRefusedWith(error, [...NOTHING_LEFT, ...TOLD_BY_LIST]) || !isOpen()) throw error
      this.close()
      await afterDialog()
      this.tellNotDone(error, { contract, onSuccess })
    }
  }

  tellNotDone(error: unknown, { contract, onSuccess }: ActionRequest) {
    if (isRefusedWith(error, NOTHING_LEFT))
      return showMessage(error.message, () => void followUp(onSuccess, { contract }))
    return super.tellNotDone(error, { contract, onSuccess })
  }

  openDoSigningFlowAction(request: ActionRequest) {
    this.confirm('shortenFunc.confirmSignInternal', AuthApisInternal.handleThucHienLuongKy, request, {
      done: 'shortenFunc.doSigningFlowSuccess',
    })
  }

  /** Hands the set-up of the signing flow to whoever was authorised to do it. */
  openForwardSetupAction(request: ActionRequest) {
    const { isMyAuthorizationDocument } = this.store.listContractStoreInternal
    const { handleOXThietLapLuongKy, handleOXThietLapLuongKyMyCreated } = AuthApisInternal
    this.confirm(
      'shortenFunc.confirmSignForOX',
      isMyAuthorizationDocument ? handleOXThietLapLuongKy : handleOXThietLapLuongKyMyCreated,
      request,
      { done: 'shortenFunc.fwOxSigningFlowSuccess' },
    )
  }

  /** Hands the set-up of a partner's document back to the partner. */
  openChangeCreatedSideAction(request: ActionRequest) {
    this.confirm('shortenFunc.confirmChangeCreatedSide', AuthApisInternal.handleChangeCreatedSide, request, {
      done: 'detailContract.changeCreatedSideSuccess',
      end: '?',
    })
  }

  private confirm(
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
