/*
 * Turns the end of a signing into what the user sees, and calls the signing back at the service
 * where that is needed. The shared flags are reset first, then the kind of end picks the branch;
 * failures, lost connections and missing answers meet in one local function that chooses where the
 * message appears. run.isSent decides whether the service may have signed, and so the wording.
 * Comparing store.run with run tells whether this signing is still the current one when a later
 * callback wants to leave the contract or open a dialog.
 */
import { showMessage } from '@/core/alerts'
import { afterDialog } from '@/core/dialogs'
import { withFullStop } from '@/core/text'
import { showToast, showToastError, showToastInfo, showToastSuccess } from '@/core/toasts'
import { saveAppearance } from '@/stores/signing/engine/appearance'
import type { SigningEnd, SigningRun, WayOut } from '@/stores/signing/engine/run'
import { cancelAtService } from '@/stores/signing/engine/service'
import { offerSession } from '@/stores/signing/engine/sessionOffer'
import { leaveContract, readAgain } from '@/stores/signing/leaving'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** The lines of the result dialog before anything is signed. */
export const withoutMarks = ({ mainContractAttachmentsStamp: rows }: ViewFile_Store) => ({
  mainContractAttachmentsStamp: rows.map((row) => ({ ...row, isDone: false })),
  countSign: 0,
})

/** What the user sees and hears of the end of a signing, whichever it is. */
export const tellEnd = (store: ViewFile_Store, run: SigningRun, end: SigningEnd) => {
  const { siblings } = store
  const { stepFour, ekycSupport } = siblings
  const { stage } = run.order
  const isOtp = stage === 'otp'
  const text = store.edition.text

  store.set({ isCallDone: false, isShowDialogVerifyOtp: false, isShowConfirmRegisterDevice: false })
  if (isOtp) stepFour.setIsLoadingSign(false)

  /** In the result dialog if it is open, else in a toast over the screen, or a notice to those who took photographs. */
  const fail = (message: string, reason?: string, wayAfterResult?: WayOut) => {
    // The one-time password stage has its own result dialog in stepFour, so the flag to read
    // depends on the stage.
    const isInDialog = isOtp ? stepFour.showModalSign : store.showModalSign
    store.set({ messageSign: message, isCancel: true, wayAfterResult })
    // Box by box, nothing is signed before the closing request, so earlier marks are withdrawn:
    // after two boxes of three, countSign goes from 2 back to 0.
    if (run.isByBox) store.set(withoutMarks(store))
    if (!isInDialog && stage === 'identity') showMessage(message, () => store.run === run && store.closeResult())
    else if (!isInDialog) {
      const tell = store.isResultUnknown ? showToastInfo : showToastError
      tell(reason || message)
      // Nothing waits to be closed, so what follows the reading of it follows now.
      store.closeResult()
    } else if (reason && !message.includes(reason)) showToast(reason)
    if (!isOtp) return
    stepFour.setClearOTP()
    stepFour.setErrorOtp(true)
  }

  /** The service may have signed all the same. */
  const leaveOpen = (reason: string) => {
    // Must come before the call of fail, which reads this flag to choose between an info and an
    // error toast.
    store.set({ isResultUnknown: run.isSent })
    fail(run.isSent ? `${withFullStop(reason)} ${text('viewFile.checkResult')}` : reason)
  }

  const closeDialog = () => {
    store.set({ showModalSign: false })
    if (isOtp) stepFour.setShowModalSign(false)
  }

  switch (end.kind) {
    case 'signed': {
      closeDialog()
      siblings.stepOne.forgetPin()
      stepFour.set({ otpTransaction: '' })
      ekycSupport.passedFor = ''
      showToastSuccess(text(store.successTx))
      if (stage !== 'identity') void saveAppearance(store)
      const leave = (isSessionKept = false) => {
        // Whoever has opened another contract meanwhile stays there.
        if (store.run === run) leaveContract(siblings)
        if (stage !== 'identity') void store.triggerSurveyAfterSignSuccess(isSessionKept)
      }
      // The survey and the leaving wait for offerSession only if the service's answer allowed the
      // session to be kept.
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
      // The message appears at once; if the calling back fails, it is replaced, provided this
      // signing is still current and isCancel still set.
      fail(stopped)
      const isStillRead = () => store.run === run && store.isCancel
      return void cancelAtService(store, run).then(
        (isCalledBack) => !isCalledBack && isStillRead() && leaveOpen(stopped),
      )
    }
    case 'deviceExpired':
      closeDialog()
      return void afterDialog().then(() => store.run === run && store.setShowConfirmReRegisterDevice(true))
    case 'left':
      closeDialog()
      // A request that never went out leaves nothing to call back.
      if (!run.isSent) return
      return void cancelAtService(store, run).then((isCalledBack) => {
        showToastInfo(text(isCalledBack ? 'contractResult.errorSign' : 'viewFile.signGoesOn'))
        if (!isCalledBack) readAgain(siblings, run.order.contractId)
      })
    case 'over':
      return closeDialog()
  }
}
