import { busy } from '@/core/dialogs'
import { showToastError, showToastInfo } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { tellEnd, withoutMarks } from '@/stores/signing/engine/end'
import { takeOrder } from '@/stores/signing/engine/order'
import { withCodes } from '@/stores/signing/engine/positionItems'
import { resultOf } from '@/stores/signing/engine/result'
import { type SigningEnd, SigningRun, type Stage } from '@/stores/signing/engine/run'
import { brokenOff, post, register, type SigningRequest, takeReply } from '@/stores/signing/engine/service'
import { returnToContract } from '@/stores/signing/leaving'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

export const begin = (store: ViewFile_Store, stage: Stage, hasPicture: boolean) => {
  const run: SigningRun = new SigningRun(takeOrder(store, stage, hasPicture), (end) => tellEnd(store, run, end))
  store.set({
    run,
    isCallDone: true,
    isOpenAppSetting: false,
    isResultUnknown: false,
    isCancel: false,
    ...withoutMarks(store),
    messageSign: '',
    wayAfterResult: undefined,
  })
  return run
}

/** The last reading has failed: only a new one tells whether the contract still waits for the user. */
const isReadAgain = async (store: ViewFile_Store) => {
  const { edition, siblings } = store
  const { detail } = siblings
  const { contract } = detail
  await busy(() => detail.compViewFile())
  // What came tells enough.
  if (!detail.isOutdated || store.isTurnOver) return true
  // Only the contract itself shows that its signers got lost. Everything else has been told.
  const isUntold = detail.contract !== contract && detail.signersMissing === 'lost'
  if (isUntold) showToastError(edition.text('detailContract.notLoaded'))
  return false
}

/** One signature at a time: a second press while one goes on counts for nothing. */
export const attempt = async (
  store: ViewFile_Store,
  stage: Stage,
  work: (run: SigningRun) => Promise<SigningEnd>,
  hasPicture = true,
) => {
  const { fileId } = store
  const maySign = () => fileId && store.fileId === fileId && !(store.run && !store.run.isOver)
  if (!maySign()) return
  // Two quick presses wait for the same reading.
  if (store.siblings.detail.isOutdated && !((await isReadAgain(store)) && maySign())) return
  if (store.isTurnOver) {
    showToastInfo(store.edition.text('viewFile.turnOver'))
    return returnToContract(store.siblings)
  }
  const run = begin(store, stage, hasPicture)
  const end: Promise<SigningEnd> = run.order.items.length
    ? work(run).catch((error) => brokenOff(error))
    : Promise.resolve({ kind: 'failed', message: store.edition.text('viewFile.signErrorMessage') })
  void end.then((outcome) => run.finish(outcome))
  await run.ended()
}

/** Asks the service to sign. Its answer matters only when it refuses; the result is asked for. */
export const send = (store: ViewFile_Store, run: SigningRun, { url, body }: SigningRequest) => {
  run.isSent = true
  post(url, body)
    .then((reply) => {
      run.request = 'taken'
      takeReply(store, run, reply)
    })
    .catch((error) => {
      run.request ??= 'lost'
      logError(error, 'Signing request')
    })
}

/** Signs all boxes with one request, and waits for the result under the result dialog. */
export const signAtOnce = async (store: ViewFile_Store, run: SigningRun): Promise<SigningEnd> => {
  store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, run.order.items) })
  await register(store, run)
  if (run.isOver) return { kind: 'over' }
  store.setShowModalSign(true)
  send(store, run, store.protocol.request(run, store.edition.apis))
  return resultOf(store, run)
}
