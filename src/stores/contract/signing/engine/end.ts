/*
 * Turns the end of a signing into what the user sees. `attempt` gives `tellEnd` to the run as its
 * callback; it first resets the waiting flags, then branches on the kind of end. Failures and open
 * results meet in `fail`, which picks the dialog, a notice or a toast. The notice, the
 * cancellation's answer and the delayed device dialog arrive later, so they compare `store.run`
 * with their own run: a newer attempt replaces it.
 */
import { showMessage } from '@/core/alerts'
import { showToast, showToastError, showToastInfo, showToastSuccess } from '@/core/toasts'
import { saveAppearance } from '@/stores/contract/signing/engine/appearance'
import type { SigningEnd, SigningRun, WayOut } from '@/stores/contract/signing/engine/run'
import { cancelAtService } from '@/stores/contract/signing/engine/service'
import { offerSession } from '@/stores/contract/signing/engine/sessionOffer'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

/** Lets one dialog close before the next one opens. */
const BETWEEN_DIALOGS = 500

/** What the user sees and hears of the end of a signing, whichever it is. */
export const tellEnd = (store: ViewFile_Store, run: SigningRun, end: SigningEnd) => {
  const { stepFour } = store.siblings
  const { stage } = run.facts
  const isOtp = stage === 'otp'
  const text = store.edition.text

  store.set({ isCallDone: false, isShowDialogVerifyOtp: false, isShowConfirmRegisterDevice: false })
  if (isOtp) stepFour.setIsLoadingSign(false)

  /** In the result dialog if it is open, else in a toast over the screen, or a notice to those who took photographs. */
  const fail = (message: string, reason?: string, wayAfterResult?: WayOut) => {
    const isInDialog = isOtp ? stepFour.showModalSign : store.showModalSign
    store.set({ messageSign: message, isCancel: true, wayAfterResult })
    // The notice can outlast its run; without the comparison, dismissing an old one would close
    // the result of a newer attempt.
    if (!isInDialog && stage === 'identity') showMessage(message, () => store.run === run && store.closeResult())
    else if (!isInDialog) showToastError(reason || message)
    else if (reason && !message.includes(reason)) showToast(reason)
    if (!isOtp) return
    stepFour.setClearOTP()
    stepFour.setErrorOtp(true)
  }

  /** The service may have signed all the same. */
  const leaveOpen = (reason: string) => {
    store.set({ isResultUnknown: run.isSent })
    // The reason loses its own full stop before the hint is joined on, so "No connection." doesn't
    // end in two. Before anything was sent there is no result to check, and the reason stands
    // alone.
    fail(run.isSent ? `${reason.replace(/\.$/, '')}. ${text('viewFile.checkResult')}` : reason)
  }

  const closeDialog = () => {
    store.set({ showModalSign: false })
    if (isOtp) stepFour.setShowModalSign(false)
  }

  switch (end.kind) {
    case 'signed': {
      closeDialog()
      store.siblings.stepOne.forgetPin()
      showToastSuccess(text('viewFile.signSuccess'))
      if (stage !== 'identity') void saveAppearance(store)
      // With a kept session the survey is skipped, but the success signal is still set.
      const leave = (isSessionKept = false) => {
        store.set({ handleSignatureSuccess: true })
        if (!isSessionKept && stage !== 'identity') void store.triggerSurveyAfterSignSuccess()
      }
      return end.mayKeepSession ? void offerSession(store, run, leave) : leave()
    }
    case 'failed':
      return fail(end.message, end.reason, end.way)
    case 'offline':
      return leaveOpen(text('common.noInternetConnection'))
    case 'unanswered':
      return leaveOpen(end.message || text('contractResult.unknown'))
    case 'stopped': {
      const stopped = text('contractResult.errorSign')
      fail(stopped)
      // The failure is shown at once and reworded only if the service didn't call the signature
      // back, and only while this run's cancelled result still stands.
      const isStillRead = () => store.run === run && store.isCancel
      return void cancelAtService(store, run).then(
        (isCalledBack) => !isCalledBack && isStillRead() && leaveOpen(stopped),
      )
    }
    case 'deviceExpired':
      closeDialog()
      return void setTimeout(() => store.run === run && store.setShowConfirmReRegisterDevice(true), BETWEEN_DIALOGS)
    case 'left':
      if (run.isSent) showToastInfo(text('viewFile.signGoesOn'))
      return closeDialog()
    case 'over':
      return closeDialog()
  }
}
