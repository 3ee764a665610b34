import { failureText, submit } from '@/core/api/answers'
import type { ApiReply } from '@/core/api/client'
import { DeviceExpiredErrorsCode, SIGNING_METHOD } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { nothingAsNull } from '@/core/nulls'
import { SessionEnded } from '@/core/session'
import { logError } from '@/platform/monitoring'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

export type SigningRequest = { url: string; body: object }

/** A signing tells a lost connection itself, once, so its requests don't. */
export const post = <T>(url: string, body: object, { seconds, run }: { seconds?: number; run?: SigningRun } = {}) =>
  submit<T>(url, { body, seconds, isQuiet: true, requests: run?.requests })

/** For the request that signs: when its answer is lost or unreadable, the contract may be signed all the same. */
export const ifAnswered = <T>(request: Promise<ApiReply<T>>) =>
  request.catch((error) => {
    if (error instanceof SessionEnded) throw error
    logError(error, 'Signing')
    return undefined
  })

/** The service's reason, if it gives one, in a sentence about the signature. */
export const notSigned = ({ edition: { text } }: ViewFile_Store, reason?: string, isConfirmation = false) => {
  if (!reason) return text('viewFile.signErrorMessage')
  const what = isConfirmation ? 'contractResult.errorSignConfirm1' : 'contractResult.errorSign1'
  return text(what) + reason + text('contractResult.errorSign2')
}

type Failure = { message?: string; code?: string }

/** The end of a signing that the service refuses, or tells to have failed. */
export const failureOf = (store: ViewFile_Store, { order }: SigningRun, { message, code }: Failure): SigningEnd => {
  const { text } = store.edition
  const failed = (sentence: string): SigningEnd => ({ kind: 'failed', message: sentence, reason: message })
  if (order.method !== SIGNING_METHOD.CLOUD_CA) return failed(notSigned(store, message, order.isConfirmation))
  if (code && DeviceExpiredErrorsCode.includes(code)) return { kind: 'deviceExpired' }
  if (!message) return failed(text('cloudCA.signErrorMessage'))
  return failed(text('cloudCA.signErrorCloudCAMessage1') + message + text('cloudCA.signErrorCloudCAMessage2'))
}

/** The end of a signing that an exception broke off. */
export const brokenOff = (error: unknown, message = 'viewFile.signErrorMessage'): SigningEnd => {
  logError(error, 'Signing')
  if (error instanceof SessionEnded) return { kind: 'over' }
  return { kind: 'failed', message: failureText(error, message) }
}

/** Some contracts are registered before they are signed. They are never signed without that. */
export const register = async (store: ViewFile_Store, run: SigningRun) => {
  const { isRegistered, contractId, method: signMethod, items: signPositions } = run.order
  if (!isRegistered) return
  const body = { signMethod, contractId, signPositions }
  const reply = await busy(() => post<string>(store.edition.apis.createSignTransaction, body))
  if (!reply.success || !reply.data) throw new Error(notSigned(store, reply.message))
  run.transactionId = reply.data
}

export const certificateIds = ({ order: { signData } }: SigningRun) => ({
  digitalCertificateId: signData.digitalCertificateId,
  digitalCertificateDetailId: signData.digitalCertificateDetailId,
})

/** How the request to close a signing names it. */
export const closingBody = (run: SigningRun, mainContractAttachments: object[], userCancel: boolean) => ({
  signTransactionId: run.transactionId,
  userCancel,
  signMethod: run.order.method,
  contractId: run.order.contractId,
  mainContractAttachments: nothingAsNull(mainContractAttachments),
  ...certificateIds(run),
})

/** Tells whether nothing will be signed any more. A contract that is signed already can't be called back. */
export const cancelAtService = async (store: ViewFile_Store, run: SigningRun) => {
  if (!run.isSent) return true
  const { edition, protocol, mainContractAttachmentsStamp: rows } = store
  const body = { ...closingBody(run, rows, protocol.cancelsAsUser), signTransactionCode: run.order.code }
  const reply = await post(edition.apis.cancelSign, body).catch((error) => logError(error, 'Cancelled signing'))
  return !!reply?.success
}

/** The service takes a signing request, or says why it doesn't. Its outcome is told later. */
export const takeReply = (store: ViewFile_Store, run: SigningRun, reply: ApiReply<unknown>) => {
  if (reply.success) return
  const end = failureOf(store, run, reply)
  run.finish(end)
  if (run.order.method === SIGNING_METHOD.CLOUD_CA && end.kind === 'failed') void cancelAtService(store, run)
}
