import { submit } from '@/core/api/answers'
import type { InternalApis, SharedApis } from '@/core/api/endpoints'
import { validateReason } from '@/core/text'

type TextKey<T> = { [K in keyof T]: T[K] extends string ? K : never }[keyof T]

export type FlowAction = {
  endpoint: TextKey<InternalApis>
  needsReason: boolean
  /** The user stands for what the contract says. */
  isBinding?: boolean
  /** The key of what is said when it worked. */
  done: string
  /** Sent along with the reason. */
  fields?: object
}

/** What a user does in a contract's flow with a reason or a note. */
export const flowActions = {
  cancelFlow: {
    endpoint: 'handleCancelFlowSign',
    needsReason: true,
    done: 'shortenFunc.cancelSigningFlowSuccess',
  },
  refuseInitial: { endpoint: 'handleRejectWaitSign', needsReason: true, done: 'shortenFunc.refuseInitialSucess' },
  refuseSign: { endpoint: 'handleRejectWaitSignViewFile', needsReason: true, done: 'shortenFunc.refuseSignSucess' },
  approve: {
    endpoint: 'handleApproveDocument',
    needsReason: false,
    isBinding: true,
    done: 'shortenFunc.approveSuccess',
  },
  declineApprove: {
    endpoint: 'handleDeclineApproveDocument',
    needsReason: true,
    done: 'shortenFunc.refuseApproveSuccess',
  },
  doInitial: {
    endpoint: 'handleFlashes',
    needsReason: false,
    isBinding: true,
    done: 'shortenFunc.initialSuccess',
    fields: { isAutoSign: false, name: null },
  },
  refuseToSetup: { endpoint: 'refuseToSetup', needsReason: true, done: 'detailContract.refuseToSetupSuccess' },
  refuseToStamp: { endpoint: 'refuseToStamp', needsReason: true, done: 'detailContract.refuseToStampSuccess' },
  rejectGrantingNumber: {
    endpoint: 'rejectGrantingNumber',
    needsReason: true,
    done: 'detailContract.rejectGrantingNumberSuccess',
  },
} satisfies Record<string, FlowAction>

export type FlowDialog = keyof typeof flowActions

export const isFlowDialog = (name?: string): name is FlowDialog => !!name && name in flowActions

/** The key of what is wrong with a reason or a note, if anything is. */
export const reasonFault = ({ needsReason }: FlowAction, text?: string) => {
  const fault = validateReason(text)
  if (fault === 2) return 'shortenFunc.noteRequired'
  return fault === 1 && needsReason ? 'shortenFunc.reasonRequired' : undefined
}

/**
 * `record` names the contract: its `id`, with whatever else the caller's list sends. Only an edition whose host has the
 * endpoint opens the dialog for it.
 */
export const sendFlowAction = (apis: SharedApis, action: FlowAction, record: object, reason = '') =>
  submit<unknown>((apis as InternalApis)[action.endpoint], { body: { ...record, ...action.fields, reason } })
