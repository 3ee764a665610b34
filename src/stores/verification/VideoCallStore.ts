/*
 * Opens a video call with the staff and afterwards asks for their decision. `onPressCallVideo`
 * gets an id from the service and keeps it, and `onPressContinue` uses that id to ask for the
 * outcome. Both check after waiting that their work is still wanted, and `comp` cancels it and
 * resets the state.
 */
import { runInAction } from 'mobx'
import { accepted, ask, submit, tellFailure } from '@/core/api/answers'
import { VIDEO_CALL_CONFIG } from '@/core/config'
import { busy, ModalController } from '@/core/dialogs'
import { Latest } from '@/core/latest'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { videoCall } from '@/platform/videoCall'
import { EditionStore } from '@/stores/shared/EditionStore'

/** How the service's staff decided. */
const Verdict = { failed: 0, verified: 1, refused: 2 }

type Status = { statusVerify?: number | null; descVerify?: string | null }

/** The service's staff verify a user whose photographs did not do. */
export class VideoCallStore extends EditionStore {
  /**
   * True only when the call ended normally and was still wanted; a call that broke off leaves it
   * false.
   */
  isEndCallVideo = false
  isVerifyFail = false
  messageVerifyFail = ''
  uIdVideoCall = ''
  readonly calls = new Latest()

  comp() {
    this.calls.cancel()
    this.isEndCallVideo = false
    this.isVerifyFail = false
    this.messageVerifyFail = ''
    this.uIdVideoCall = ''
  }

  /** The service takes over the edited profile, if there is one, with the staff's decision. */
  async onPressCallVideo() {
    // Some platforms have no video call. This is checked first, so that the service is not asked
    // for a call that can't open.
    if (!videoCall) return ModalController.showModal(this.edition.text('common.notInThisVersion'))
    const wanted = this.calls.begin()
    const edited = this.siblings.profile.dataUnidentifiedObject
    // Anything but an exact `true` in `isVerify` counts as not verified. Without an edit there is
    // no body at all.
    const body = edited ? { ...edited, actionCode: this.store.loginStore.isVerify !== true } : undefined
    const reply = await busy(() => accepted(submit<string>(this.edition.apis.initVideoCall, { body })))
    if (!reply || !wanted()) return
    if (!reply.data) return showToastError(this.edition.text('errors.errorAll'))
    const callId = String(reply.data)
    // Kept before the call starts, so the outcome can be asked for even if the call breaks off.
    runInAction(() => (this.uIdVideoCall = callId))
    try {
      // Decoding happens inside the `try`, so a malformed configuration is logged like a broken
      // call.
      await videoCall.start(callId, atob(VIDEO_CALL_CONFIG.CONFIG))
      if (wanted()) runInAction(() => (this.isEndCallVideo = true))
    } catch (error) {
      logError(error, 'Video call')
    }
  }

  /** Asks how the staff decided. */
  async onPressContinue() {
    const wanted = this.calls.begin()
    try {
      const reply = await ask<Status>(this.edition.apis.verifyVideoCall(this.uIdVideoCall))
      if (!wanted()) return undefined
      if (!reply.success) return this.fail(reply.message)
      // Spreading `null` gives an empty object, so a reply without data has no status and ends as
      // failed below.
      const { statusVerify, descVerify } = { ...reply.data }
      if (statusVerify === Verdict.verified) return 'verified' as const
      if (statusVerify === Verdict.refused) return this.fail(descVerify)
      // A missing status becomes 0 and fails without a reason. Another number, such as 3, passes
      // all three checks and returns `undefined` with no failure set.
      if ((statusVerify ?? Verdict.failed) === Verdict.failed) return this.fail()
    } catch (error) {
      await tellFailure(error, 'Outcome of the video call')
    }
    return undefined
  }

  /**
   * Returns `undefined` so that callers can hand it on as "not verified". A missing reason also
   * clears an earlier message.
   */
  private fail(reason?: string | null) {
    this.isVerifyFail = true
    this.messageVerifyFail = reason ?? ''
    return undefined
  }
}
