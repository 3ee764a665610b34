/*
 * Prepares one reason dialog for each step in the flow and hands them all to ReasonDialogs
 * together. Texts come from the table here, visibility from the action store, and the need for a
 * reason from flowActions. Closing and submitting go back to the store under the same dialog name,
 * so that name ties all the parts together.
 */
import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { ReasonDialogs } from '@/screens/contractActions/ReasonDialogs'
import { flowActions, type FlowDialog } from '@/stores/shared/flowActions'

type Words = { title: string; label: string; placeholder?: string; confirm: string }

/**
 * The Record type demands an entry for each FlowDialog, so a new one fails to compile until it has
 * its words. declineApprove and refuseInitial share the same texts, and only their keys tell them
 * apart on submitting.
 */
const WORDS: Record<FlowDialog, Words> = {
  cancelFlow: {
    title: 'shortenFunc.cancelFlow2',
    label: 'shortenFunc.reason1',
    placeholder: 'detailContract.enterReasonCancelSignFlow',
    confirm: 'shortenFunc.save',
  },
  doInitial: { title: 'shortenFunc.doInitial', label: 'shortenFunc.note', confirm: 'shortenFunc.initial' },
  approve: { title: 'shortenFunc.doApproveInternal', label: 'shortenFunc.note', confirm: 'stepThree.approveInternal' },
  refuseSign: {
    title: 'shortenFunc.refuseToSignInternal',
    label: 'shortenFunc.reason',
    placeholder: 'shortenFunc.enterReasonRefuse',
    confirm: 'shortenFunc.refuse2',
  },
  declineApprove: {
    title: 'shortenFunc.refuseToApproveInternal',
    label: 'shortenFunc.reason1',
    placeholder: 'detailContract.enterReasonCancelSignInitial',
    confirm: 'shortenFunc.refuse2',
  },
  refuseInitial: {
    title: 'shortenFunc.refuseToApproveInternal',
    label: 'shortenFunc.reason1',
    placeholder: 'detailContract.enterReasonCancelSignInitial',
    confirm: 'shortenFunc.refuse2',
  },
  refuseToSetup: {
    title: 'home.refuseToSetup',
    label: 'shortenFunc.reason',
    placeholder: 'shortenFunc.enterReasonRefuse',
    confirm: 'common.confirm',
  },
  refuseToStamp: {
    title: 'home.refuseToStamp',
    label: 'shortenFunc.reason',
    placeholder: 'shortenFunc.enterReasonRefuse',
    confirm: 'common.confirm',
  },
  rejectGrantingNumber: {
    title: 'progressContract.refuseToIssueNumber',
    label: 'shortenFunc.reason1',
    placeholder: 'shortenFunc.enterReasonRefuse',
    confirm: 'common.confirm',
  },
}

/** Who turns down what they were asked for has more to explain: their words are not lost by a slip. */
const ASKS_BEFORE_CLOSING: FlowDialog[] = ['refuseToSetup', 'refuseToStamp', 'rejectGrantingNumber']
/**
 * Shorter than the list above on purpose of behaviour: rejectGrantingNumber asks before closing,
 * yet a tap outside counts as an attempt to close it.
 */
const STAYS_OPEN_OUTSIDE: FlowDialog[] = ['refuseToSetup', 'refuseToStamp']

/** The dialogs that ask why, or for a note, before a step in a document's flow. */
export const FlowReasonsInternal = observer(() => {
  const { contractActionStoreInternal: actions } = useStore()
  const { contract } = actions
  // Object.keys gives plain strings in the order of the table, hence the cast. For refuseToSetup
  // this yields the flag refuseToSetupVisible, asksBeforeClosing true and closesOutside false; for
  // approve it yields approveVisible, false and true. The store must therefore have a flag named
  // this way for each dialog.
  const dialogs = (Object.keys(WORDS) as FlowDialog[]).map((dialog) => ({
    ...WORDS[dialog],
    isVisible: actions[`${dialog}Visible`],
    isRequired: flowActions[dialog].needsReason,
    asksBeforeClosing: ASKS_BEFORE_CLOSING.includes(dialog),
    closesOutside: !STAYS_OPEN_OUTSIDE.includes(dialog),
    onClose: () => actions.close(dialog),
    // Sends the contract that was current at the last render, along with what the user typed.
    onSubmit: (reason: string) => actions.submit(dialog, { contract, reason }),
  }))
  return <ReasonDialogs dialogs={dialogs} />
})
