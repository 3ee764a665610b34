import { SIGNING_METHOD } from '@/core/constants'
import { SessionEnded } from '@/core/session'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { cancelAtService, failureOf, post } from '@/stores/signing/engine/service'
import type { ResultRow } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

type Status = {
  /** Neither of the words for done and failed while the signing goes on. */
  status?: string
  message?: string
  /** What has been signed so far, by the codes of the request. */
  list?: { code: string; status: string }[]
  /** Of the remote-signing service. */
  errorCode?: string
  showPopupSaveTrans?: boolean
  enableSaveTrans?: boolean
}

/** So many answers without data in a row mean that there will be none. */
const PATIENCE = 5
const ANSWER_SECONDS = 15

/** Marks a row for each signed code: the boxes of one file share theirs. */
export const markSigned = (rows: ResultRow[], codes: unknown[], codeOf: (row: ResultRow) => unknown) => {
  const left = [...codes]
  return rows.map((row) => {
    const at = left.findIndex((code) => code === codeOf(row))
    if (at >= 0) left.splice(at, 1)
    return { ...row, isDone: row.isDone || at >= 0 }
  })
}

const statusOf = (store: ViewFile_Store, run: SigningRun) => {
  const options = { seconds: ANSWER_SECONDS, run }
  const question = store.protocol.question(run)
  return post<Status>(store.edition.apis.GET_SIGN_TRANSACTION, question, options).catch((error) => {
    if (error instanceof SessionEnded) throw error
    // The signing goes on without the answer: the next one may come through.
    logError(error, 'Signing result')
    return undefined
  })
}

/** The step for the code has nothing to show yet, and the user can't stop it either. */
const isCovered = ({ siblings }: ViewFile_Store, { order }: SigningRun) =>
  order.stage === 'otp' && !siblings.stepFour.showModalSign

const showProgress = (store: ViewFile_Store, run: SigningRun, { list }: Status) => {
  const { done, codeOf } = store.protocol
  const codes = (list ?? []).filter((entry) => entry.status === done).map((entry) => entry.code)
  const rows = markSigned(store.mainContractAttachmentsStamp, codes, codeOf)
  store.set({ mainContractAttachmentsStamp: rows, countSign: rows.filter((row) => row.isDone).length })
  // The step for the code shows the result dialog once there is something to see in it.
  const { stepFour } = store.siblings
  if (!isCovered(store, run) || list?.[0]?.status !== done) return
  stepFour.setIsLoadingSign(false)
  stepFour.setShowModalSign(true)
}

/** Asks again and again what has become of a signing, until that is known. */
export const resultOf = async (store: ViewFile_Store, run: SigningRun): Promise<SigningEnd> => {
  const { done, failed, period, tellsLast } = store.protocol
  const { method } = run.order
  let empty = 0
  while (await run.pause(period(method))) {
    if (!(await isConnected())) return { kind: 'offline' }
    const { request } = run
    const reply = await statusOf(store, run)
    if (run.isOver) break
    const status = reply?.success ? reply.data : undefined
    const isEnd = status?.status === done || status?.status === failed
    if (status && !isEnd) run.request = 'taken'
    const isOfLast = isEnd && tellsLast && request !== 'taken'
    if (isOfLast && request === 'lost') return { kind: 'unanswered' }
    // The request is still on its way, so the service can't know of this signature.
    if (isOfLast || (reply?.success && !status && !request)) continue

    if (status) {
      empty = 0
      showProgress(store, run, status)
      if (status.status === done) {
        return { kind: 'signed', mayKeepSession: status.showPopupSaveTrans && status.enableSaveTrans }
      }
      if (status.status === failed) {
        // The remote-signing services close their signings themselves.
        if (method !== SIGNING_METHOD.CLOUD_CA) void cancelAtService(store, run)
        return failureOf(store, run, { message: status.message, code: status.errorCode })
      }
    } else if (isCovered(store, run) && reply?.success === false) {
      return { kind: 'unanswered', message: reply.message }
    } else if (++empty === PATIENCE) {
      return { kind: 'unanswered', message: reply?.message }
    }
  }
  return { kind: 'over' }
}
