import { logError } from '@/platform/monitoring'
import { newUuid } from '@/platform/uuid'
import { tellEnd } from '@/stores/contract/signing/engine/end'
import { withCodes } from '@/stores/contract/signing/engine/positionItems'
import type { SigningRequest } from '@/stores/contract/signing/engine/requests'
import { resultOf } from '@/stores/contract/signing/engine/result'
import { type SigningEnd, SigningRun } from '@/stores/contract/signing/engine/run'
import { brokenOff, post, register, takeReply } from '@/stores/contract/signing/engine/service'
import type { PositionItem } from '@/stores/contract/signing/types'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

/** Milliseconds between two questions for the result. */
export const PERIOD = 2000

const begin = (store: ViewFile_Store, stage: SigningRun['facts']['stage']) => {
  const facts = {
    stage,
    contractId: store.fileId,
    method: Number(store.typeCertificate),
    signData: store.objSignData,
    isConfirmation: store.siblings.detail.isSignConfirm,
    code: newUuid(),
  }
  const run: SigningRun = new SigningRun(facts, (end) => tellEnd(store, run, end))
  store.set({
    run,
    isCallDone: true,
    isOpenAppSetting: false,
    isResultUnknown: false,
    isCancel: false,
    countSign: 0,
    messageSign: '',
    wayAfterResult: undefined,
  })
  return run
}

/** One signature at a time: a second press while one goes on counts for nothing. */
export const attempt = async (
  store: ViewFile_Store,
  stage: SigningRun['facts']['stage'],
  work: (run: SigningRun) => Promise<SigningEnd>,
) => {
  if (!store.fileId || (store.run && !store.run.isOver)) return
  store.checkIsImage()
  const run = begin(store, stage)
  run.finish(await work(run).catch((error) => brokenOff(error)))
}

/** Asks the service to sign. Its answer matters only when it refuses; the result is asked for. */
export const send = (store: ViewFile_Store, run: SigningRun, { url, body }: SigningRequest) => {
  run.isSent = true
  post(url, body)
    .then((reply) => takeReply(store, run, reply))
    .catch((error) => logError(error, 'Signing request'))
}

/** Signs all boxes with one request, and waits for the result under the result dialog. */
export const signAtOnce = async (
  store: ViewFile_Store,
  run: SigningRun,
  items: PositionItem[],
  request: () => SigningRequest,
  period = PERIOD,
): Promise<SigningEnd> => {
  store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, items) })
  await register(store, run, items)
  if (run.isOver) return { kind: 'over' }
  store.setShowModalSign(true)
  send(store, run, request())
  return resultOf(store, run, period)
}
