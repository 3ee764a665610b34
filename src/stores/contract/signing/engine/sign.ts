import { showMessage } from '@/core/alerts'
import { SIGNING_METHOD } from '@/core/constants'
import { logError } from '@/platform/monitoring'
import { newUuid } from '@/platform/uuid'
import { progressOf, tellEnd } from '@/stores/contract/signing/engine/end'
import { signByPicture } from '@/stores/contract/signing/engine/pictureSignature'
import { withCodes } from '@/stores/contract/signing/engine/positionItems'
import {
  certificateRequest,
  easyCaRequest,
  otpRequest,
  type SigningRequest,
} from '@/stores/contract/signing/engine/requests'
import { resultOf } from '@/stores/contract/signing/engine/result'
import { type SigningEnd, SigningRun } from '@/stores/contract/signing/engine/run'
import { brokenOff, post, register, takeReply } from '@/stores/contract/signing/engine/service'
import { signRemotely } from '@/stores/contract/signing/remoteSigning'
import type { PositionItem } from '@/stores/contract/signing/types'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

const { HSM, SIM_CA, NO_IMAGE, CLOUD_CA, EASY_CA } = SIGNING_METHOD

/** Milliseconds between two questions for the result. The HSM signs without anybody's approval. */
const HSM_PERIOD = 1000
const PERIOD = 2000

/** A new attempt takes the place of one that still goes on, and knows nothing of how that went. */
export const beginRun = (store: ViewFile_Store, stage: SigningRun['facts']['stage'] = 'placement') => {
  store.run?.finish({ kind: 'over' })
  const facts = {
    stage,
    contractId: store.fileId,
    method: Number(store.typeCertificate),
    signData: store.objSignData,
    isConfirmation: store.siblings.detail.isSignConfirm,
    code: newUuid(),
  }
  const run: SigningRun = new SigningRun(facts, (end) => tellEnd(store, run, end))
  store.set({ run, isOpenAppSetting: false })
  progressOf(store, run).set({ isCallDone: true, isCancel: false, countSign: 0, messageSign: '' })
  return run
}

/** The user's boxes as the request names them. The rows of the result dialog take over their codes. */
export const prepareItems = (store: ViewFile_Store, items: PositionItem[]) => {
  store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, items) })
  return items
}

/** Asks the service to sign. What it answers matters only when it refuses; the result is asked for. */
export const send = (store: ViewFile_Store, run: SigningRun, { url, body }: SigningRequest) => {
  run.isSent = true
  post(url, body)
    .then((reply) => takeReply(store, run, reply))
    .catch((error) => logError(error, 'Signing request'))
}

type Way = (store: ViewFile_Store, run: SigningRun, hasPicture: boolean) => Promise<SigningEnd>

/** Signs all boxes with one request, and waits for the result under the result dialog. */
const atOnce =
  (items: (store: ViewFile_Store) => PositionItem[], request: typeof certificateRequest, period: number): Way =>
  async (store, run, hasPicture) => {
    const prepared = prepareItems(store, items(store))
    await register(store, run, prepared)
    if (run.isOver) return { kind: 'over' }
    store.setShowModalSign(true)
    send(store, run, request(store, run, prepared, hasPicture))
    return resultOf(store, run, period)
  }

const byHsm = atOnce((store) => store.handleSignPosition(), certificateRequest, HSM_PERIOD)

const WAYS: Record<number, Way> = {
  [HSM]: async (store, ...run) => {
    if (await store.siblings.stepOne.checkShowHSM()) return byHsm(store, ...run)
    showMessage(store.edition.text('notificationContent.not_allow_sign_hsm'))
    return { kind: 'over' }
  },
  [SIM_CA]: atOnce((store) => store.handleSignPosition(), certificateRequest, PERIOD),
  [EASY_CA]: atOnce((store) => store.handleSignPositionCloudCa(), easyCaRequest, PERIOD),
  [CLOUD_CA]: signRemotely,
  [NO_IMAGE]: async (store, run, hasPicture) => (hasPicture ? signByPicture(store, run) : { kind: 'over' }),
}

/** One signature at a time: a second press while one goes on counts for nothing. */
const isSigning = ({ run }: ViewFile_Store) => !!run && !run.isOver

const start = async (
  store: ViewFile_Store,
  stage: SigningRun['facts']['stage'],
  work: (run: SigningRun) => Promise<SigningEnd>,
) => {
  const run = beginRun(store, stage)
  run.finish(await work(run).catch((error) => brokenOff(error)))
}

export const sign = async (store: ViewFile_Store, hasPicture: boolean) => {
  const way = WAYS[Number(store.typeCertificate)]
  if (!way || isSigning(store)) return
  store.checkIsImage()
  await start(store, 'placement', (run) => way(store, run, hasPicture))
}

/** After the user has shown who they are. */
export const signIdentified = async (store: ViewFile_Store) => {
  if (!isSigning(store)) await start(store, 'identity', (run) => signByPicture(store, run))
}

/** The service looks at the code before there is a result. */
const CODE_DELAY = 1000

export const signByCode = async (store: ViewFile_Store, otp: number, transactionId: string) => {
  const { stepFour } = store.siblings
  const positions = stepFour.signPositionsOTP
  if (!positions || isSigning(store)) return
  store.checkIsImage()
  await start(store, 'otp', async (run) => {
    stepFour.setIsLoadingSign(true)
    stepFour.setErrorOtp(false)
    stepFour.setIsCancel(false)
    store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, positions) })
    send(store, run, otpRequest(store, run, positions, { otp, transactionId }))
    return (await run.pause(CODE_DELAY)) ? resultOf(store, run, PERIOD) : { kind: 'over' }
  })
}
