import { AuthApisInternal } from '@/core/api/endpoints'
import { ListContractType, SIGNING_METHOD } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { showToastError, showToastInfo } from '@/core/toasts'
import type { viewFileStoreInternal } from '@/stores/internal/signing/viewFileStoreInternal'
import { begin } from '@/stores/signing/engine/attempt'
import { type SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { brokenOff, failureOf, ifAnswered, post } from '@/stores/signing/engine/service'
import { leaveSigning } from '@/stores/signing/leaving'
import { approveWhenAsked } from '@/stores/signing/remote/approval'
import { dropRegistration } from '@/stores/signing/remote/phone'
import { connectRemotely, signRemotely } from '@/stores/signing/remoteSigning'

/** Many documents are signed by one request and one approval. Their list follows what becomes of them. */

const ANSWER_SECONDS = 120

/** How often the phone looks for the request that it has to approve. */
const LOOKS = 51

const needsApproval = ({ store, objSignData }: viewFileStoreInternal) => {
  const { listSignBatchStoreInternal: batch, listContractStoreInternal: list } = store
  const isByNote =
    list.listType === ListContractType.APPROVAL_WAITING_CONTRACT &&
    !batch.listContractSign.some((it) => it.isSignDigitalCertificate)
  return !objSignData.hasTransSaved && !isByNote
}

/** It goes on while the user watches the batch, and tells only what has gone wrong. */
const approve = (store: viewFileStoreInternal, { order }: SigningRun) => {
  const approval = new SigningRun(order, (end) => {
    if (end.kind === 'failed') showToastError(end.message)
    if (end.kind === 'unanswered') showToastInfo(store.edition.text('shortenFunc.unknownResult'))
    if (end.kind !== 'deviceExpired') return
    showToastError(store.edition.text('cloudCA.deviceExpiredMessage'))
    void dropRegistration(store)
  })
  approval.isSent = true
  store.batchApproval = approval
  void approveWhenAsked(store, approval, LOOKS)
}

const sendBatch = async (store: viewFileStoreInternal, run: SigningRun): Promise<SigningEnd> => {
  const { listSignBatchStoreInternal: batch } = store.store
  const body = {
    contractIds: batch.listContractSign.map(({ id }) => id),
    digitalCertificateDetailId: run.order.signData.digitalCertificateDetailId,
    signTransactionCode: run.order.code,
  }
  const request = post(AuthApisInternal.API_CLOUD_CA_SIGN_BATCH, body, { seconds: ANSWER_SECONDS })
  const reply = await busy(() => ifAnswered(request))
  if (run.isOver) return { kind: 'over' }
  // Without an answer they may be signed all the same: the approval and the progress tell.
  if (reply && !reply.success) return failureOf(store, run, reply)
  if (needsApproval(store)) approve(store, run)
  leaveSigning()
  void batch.getListSignProcessing(true)
  return { kind: 'over' }
}

/** The registration of the phone has expired: the batch is signed by a new one. */
export const renewBatch = async (store: viewFileStoreInternal) => {
  await dropRegistration(store)
  await signBatch(store)
}

export const signBatch = async (store: viewFileStoreInternal) => {
  if (store.run && !store.run.isOver) return
  store.set({ typeCertificate: SIGNING_METHOD.CLOUD_CA, objSignData: { ...store.siblings.stepOne.dataSign } })
  connectRemotely(store)
  const run = begin(store, 'placement', false)
  const goOn = () => sendBatch(store, run)
  run.finish(await signRemotely(store, run, goOn).catch((error) => brokenOff(error, 'common.systemError')))
}
