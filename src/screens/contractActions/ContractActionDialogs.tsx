/*
 * Picks what to draw from the name of the open dialog in the store. Names with a component of
 * their own are found in DIALOGS; the rest go to FlowReasons, which reads the same name again and
 * looks up its texts in WORDS. A name found in neither table, or no open dialog, draws nothing.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentType } from 'react'
import { useStore } from '@/core/storeContext'
import { ChangeConfirmer } from '@/screens/contractActions/ChangeConfirmer'
import { ConfirmationReason } from '@/screens/contractActions/ConfirmationReason'
import { ExternalSharing } from '@/screens/contractActions/ExternalSharing'
import { FlowReasons, type FlowWords } from '@/screens/contractActions/FlowReasons'
import { ForwardContract } from '@/screens/contractActions/ForwardContract'
import { ForwardResult } from '@/screens/contractActions/ForwardResult'
import { ForwardInitials, SubmitForConfirmation } from '@/screens/contractActions/PersonPickers'
import { ResendLinks } from '@/screens/contractActions/ResendLinks'
import { ResendResult } from '@/screens/contractActions/ResendResult'

/**
 * The keys are the names the store keeps in dialog, so a renamed one must change in both places.
 * The undefined in the type makes the lookup below handle a miss.
 */
const DIALOGS: Record<string, ComponentType | undefined> = {
  manageExternalSharing: ExternalSharing,
  signatureProcess: SubmitForConfirmation,
  cancelSignProcess: ConfirmationReason,
  signProcessAgain: ChangeConfirmer,
  listCustomer: ResendLinks,
  resultSendLink: ResendResult,
  forwardContract: ForwardContract,
  forwardContractResult: ForwardResult,
  forwardInitial: ForwardInitials,
}

/**
 * Text keys that more than one entry below uses.
 */
const [REASON, REFUSE, SAVE] = ['shortenFunc.reason', 'shortenFunc.refuse2', 'shortenFunc.save']

/**
 * Holds words only; whether a reason is required comes from flowActions. Without a placeholder
 * here, FlowReasons picks one to suit that.
 */
const WORDS: Record<string, FlowWords> = {
  cancelFlow: { title: 'shortenFunc.cancelFlow2', label: 'shortenFunc.reason1', confirm: SAVE },
  refuseInitial: { title: 'shortenFunc.refuseToInitial', label: REASON, confirm: REFUSE },
  refuseSign: { title: 'shortenFunc.refuseToSign', label: REASON, confirm: REFUSE },
  approve: { title: 'shortenFunc.doApprove', label: 'shortenFunc.note', confirm: SAVE },
  declineApprove: { title: 'shortenFunc.refuseToApprove', label: REASON, confirm: SAVE },
  doInitial: { title: 'shortenFunc.doInitial', label: 'shortenFunc.note', confirm: 'shortenFunc.initial' },
}

/** The dialog of the action that is open. It is drawn anew each time, so it always opens empty. */
export const ContractActionDialogs = observer(() => {
  const { dialog = '' } = useStore().contractActionStore
  // The capital matters: JSX takes a lower-case name for a built-in element. For 'refuseSign' this
  // is undefined, so FlowReasons draws it from WORDS.
  const Dialog = DIALOGS[dialog]
  return Dialog ? <Dialog /> : <FlowReasons words={WORDS} />
})
