/*
 * Chooses what to draw for the one action that is open in the store. Three of the actions need
 * people, and each has its own picker; the others need a reason or a note and share FlowReasons,
 * which gets its texts from the table here. The dialog name in the store is the only switch: null
 * draws nothing, and a change of name swaps the component.
 */
import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { FlowReasons, type FlowWords } from '@/screens/contractActions/FlowReasons'
import { AddStampers, ForwardInitials, TransferStamp } from '@/screens/internal/contractActions/PeoplePickers'
import type { FlowDialog } from '@/stores/shared/flowActions'

/**
 * The keys have to match the names that the store puts in dialog. A name that isn't here falls
 * through to FlowReasons.
 */
const PICKERS = { forwardInitial: ForwardInitials, transferStamp: TransferStamp, addUserMarker: AddStampers }

/** Who turns down what they were asked for has more to explain: their words are not lost by a slip. */
const WORDS: Record<FlowDialog, FlowWords> = {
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
    asksBeforeClosing: true,
    closesOutside: false,
  },
  refuseToStamp: {
    title: 'detailContract.refuseToStamp',
    label: 'shortenFunc.reason',
    placeholder: 'shortenFunc.enterReasonRefuse',
    confirm: 'common.confirm',
    asksBeforeClosing: true,
    closesOutside: false,
  },
  rejectGrantingNumber: {
    title: 'detailContract.refuseToIssueNumber',
    label: 'shortenFunc.reason1',
    placeholder: 'shortenFunc.enterReasonRefuse',
    confirm: 'common.confirm',
    asksBeforeClosing: true,
  },
}

/** The dialog of the action that is open. It is drawn anew each time, so it always opens empty. */
export const ContractActionDialogsInternal = observer(() => {
  const { dialog } = useStore().contractActionStoreInternal
  if (!dialog) return null
  // The cast lets any dialog name be used as a key, so the type claims that a picker is always
  // found. For a name such as approve the result is undefined, and the check below has to stay.
  const Picker = PICKERS[dialog as keyof typeof PICKERS]
  // FlowReasons gets the whole table and isn't told here which dialog is open.
  return Picker ? <Picker /> : <FlowReasons words={WORDS} closesOutside />
})
