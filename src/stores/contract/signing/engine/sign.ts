/*
 * Chooses how a contract is signed and starts the attempt. `sign` looks up the method in `WAYS`,
 * while the identity and one-time password steps enter through `signIdentified` and `signByCode`.
 * All three go through `attempt`, which lets one run go on at a time and reports the end that the
 * chosen way resolves to. Certificate ways send one request and ask for the result afterwards; the
 * picture way signs box by box.
 */
import { showMessage } from '@/core/alerts'
import { SIGNING_METHOD } from '@/core/constants'
import { attempt, PERIOD, send, signAtOnce } from '@/stores/contract/signing/engine/attempt'
import { signByPicture } from '@/stores/contract/signing/engine/pictureSignature'
import { withCodes } from '@/stores/contract/signing/engine/positionItems'
import { certificateRequest, easyCaRequest, otpRequest } from '@/stores/contract/signing/engine/requests'
import { resultOf } from '@/stores/contract/signing/engine/result'
import type { SigningEnd, SigningRun } from '@/stores/contract/signing/engine/run'
import { signRemotely } from '@/stores/contract/signing/remoteSigning'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

const { HSM, SIM_CA, NO_IMAGE, CLOUD_CA, EASY_CA } = SIGNING_METHOD
const OVER: SigningEnd = { kind: 'over' }

/** The HSM signs without anybody's approval, so its result is there sooner. */
const HSM_PERIOD = 1000

type Way = (store: ViewFile_Store, run: SigningRun, hasPicture: boolean) => Promise<SigningEnd>

const byCertificate =
  (period: number): Way =>
  (store, run, hasPicture) => {
    const items = store.handleSignPosition()
    // The request is passed as a function because it reads `run.transactionId`, and `signAtOnce`
    // builds it only after the registration.
    return signAtOnce(store, run, items, () => certificateRequest(store, run, items, hasPicture), period)
  }

const WAYS: Record<number, Way> = {
  [HSM]: async (store, ...rest) => {
    // The enterprise's setting is fetched anew for each attempt. A refusal has its own message, so
    // the run ends as `over`, which adds no second one.
    if (await store.siblings.stepOne.checkShowHSM()) return byCertificate(HSM_PERIOD)(store, ...rest)
    showMessage(store.edition.text('notificationContent.not_allow_sign_hsm'))
    return OVER
  },
  [SIM_CA]: byCertificate(PERIOD),
  [EASY_CA]: (store, run) => {
    const items = store.handleSignPositionCloudCa()
    return signAtOnce(store, run, items, () => easyCaRequest(store, run, items))
  },
  [CLOUD_CA]: signRemotely,
  [NO_IMAGE]: async (store, run, hasPicture) => (hasPicture ? signByPicture(store, run) : OVER),
}

/** Signs by the session's method. The others have steps of their own. */
export const sign = async (store: ViewFile_Store, hasPicture: boolean) => {
  // A method without an entry gives undefined, and no run begins.
  const way = WAYS[Number(store.typeCertificate)]
  if (way) await attempt(store, 'placement', (run) => way(store, run, hasPicture))
}

/** After the user has shown who they are. */
export const signIdentified = (store: ViewFile_Store) => attempt(store, 'identity', (run) => signByPicture(store, run))

/** The service looks at the code before there is a result. */
const CODE_DELAY = 1000

export const signByCode = (store: ViewFile_Store, otp: number, transactionId: string) =>
  attempt(store, 'otp', async (run) => {
    const { stepFour } = store.siblings
    // These are the boxes that the code was asked for, not positions worked out afresh, so code
    // and boxes belong together.
    const positions = stepFour.signPositionsOTP
    stepFour.setIsLoadingSign(true)
    stepFour.setErrorOtp(false)
    store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, positions) })
    // `send` doesn't wait for the answer; a refusal reaches the run through `takeReply` while the
    // pause or the polling goes on.
    send(store, run, otpRequest(store, run, positions, { otp, transactionId }))
    // The pause yields a false value when the run ended meanwhile, and then no result is asked
    // for.
    return (await run.pause(CODE_DELAY)) ? resultOf(store, run, PERIOD) : OVER
  })
