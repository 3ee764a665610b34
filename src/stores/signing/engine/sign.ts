/*
 * Turns the user's choice of method, a proven identity or a one-time code into a signing attempt.
 * Each entry point hands `attempt` the stage and a function that carries the run to its
 * `SigningEnd`. `sign` picks that function from a table by method, while the other two have theirs
 * fixed.
 */
import { showMessage } from '@/core/alerts'
import { SIGNING_METHOD } from '@/core/constants'
import { attempt, send, signAtOnce } from '@/stores/signing/engine/attempt'
import { signBoxByBox } from '@/stores/signing/engine/boxByBox'
import { withCodes } from '@/stores/signing/engine/positionItems'
import { resultOf } from '@/stores/signing/engine/result'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { signRemotely } from '@/stores/signing/remoteSigning'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const { HSM, SIM_CA, NO_IMAGE, CLOUD_CA, EASY_CA } = SIGNING_METHOD
const OVER: SigningEnd = { kind: 'over' }

type Way = (store: ViewFile_Store, run: SigningRun) => Promise<SigningEnd>

const WAYS: Record<number, Way> = {
  [HSM]: async (store, run) => {
    if (await store.siblings.stepOne.checkShowHSM()) return store.protocol.signByModule(store, run)
    showMessage(store.edition.text('notificationContent.not_allow_sign_hsm'))
    return OVER
  },
  [SIM_CA]: signAtOnce,
  [EASY_CA]: signAtOnce,
  [CLOUD_CA]: signRemotely,
  // Without a picture this ends at once, and no box is sent.
  [NO_IMAGE]: async (store, run) => (run.order.hasPicture ? signBoxByBox(store, run) : OVER),
}

/** Signs by the session's method. The others have steps of their own. */
export const sign = async (store: ViewFile_Store, hasPicture: boolean) => {
  // `Number` lets the method be looked up whether the store holds it as text or as a number. One
  // that has no entry in the table starts no attempt.
  const way = WAYS[Number(store.typeCertificate)]
  if (way) await attempt(store, 'placement', (run) => way(store, run), hasPicture)
}

/** After the user has shown who they are. */
export const signIdentified = (store: ViewFile_Store) => attempt(store, 'identity', (run) => signBoxByBox(store, run))

/** The service looks at the code before there is a result. */
const CODE_DELAY = 1000

export const signByCode = (store: ViewFile_Store, otp: number, transactionId: string) =>
  attempt(store, 'otp', async (run) => {
    const { stepFour } = store.siblings
    const positions = stepFour.signPositionsOTP
    stepFour.setIsLoadingSign(true)
    stepFour.setErrorOtp(false)
    store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, positions) })
    // Not awaited: the pause starts right after the call, whether or not the service has answered.
    // When `pause` yields false, the run ends as over and no result is asked for.
    send(store, run, store.protocol.codeRequest(run, store.edition.apis, positions, { otp, transactionId }))
    return (await run.pause(CODE_DELAY)) ? resultOf(store, run) : OVER
  })
