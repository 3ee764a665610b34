import { isNoAccess } from '@/stores/contractDetail/refusals'
import { fileNumber, withCodes } from '@/stores/signing/engine/positionItems'
import { markSigned } from '@/stores/signing/engine/result'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { brokenOff, closingBody, ifAnswered, notSigned, post, register } from '@/stores/signing/engine/service'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const OVER: SigningEnd = { kind: 'over' }

/** One box after the other, each on the file as the last one left it. */
const signBoxes = async (store: ViewFile_Store, run: SigningRun): Promise<SigningEnd> => {
  const { apis, text } = store.edition
  const { files, items, note } = run.order
  const codes: (string | undefined)[] = []
  const paths = new Map<number | null, string>()
  const signedFiles = () =>
    files.flatMap((file) => {
      const path = paths.get(fileNumber(file.id))
      return path ? { ...file, path } : []
    })

  for (const item of items) {
    const path = files.find((file) => fileNumber(file.id) === item.fileId)?.path ?? ''
    const oldPath = paths.get(item.fileId) ?? ''
    const { url, body } = store.protocol.boxRequest(run, apis, item, { path, oldPath })
    const reply = await post<{ path?: string }>(url, body)
    if (!reply.success) {
      const way = isNoAccess(reply) ? 'leaveContract' : undefined
      return { kind: 'failed', message: notSigned(store, reply.message), way }
    }
    if (!reply.data?.path) return { kind: 'failed', message: text('contractResult.errorSign') }

    paths.set(item.fileId, reply.data.path)
    // After the user has stopped it one more answer was waited for, and the signing is cancelled.
    if (run.isOver) {
      await post(apis.cancelSign, closingBody(run, signedFiles(), false))
      return OVER
    }
    codes.push(item.code)
    const rows = markSigned(store.mainContractAttachmentsStamp, codes, (row) => row.code)
    store.set({ mainContractAttachmentsStamp: rows, countSign: codes.length })
  }

  // From here on the contract may be signed, whatever becomes of the answer.
  run.isSent = true
  const body = { ...closingBody(run, signedFiles(), false), ...(store.protocol.takesNote && { message: note }) }
  const closed = await ifAnswered(post(apis.doneSign, body))
  if (!closed) return { kind: 'unanswered' }
  return closed.success ? { kind: 'signed' } : { kind: 'failed', message: notSigned(store, closed.message) }
}

/** Signs with one request a box. Nothing is signed until the last one closes it. */
export const signBoxByBox = async (store: ViewFile_Store, run: SigningRun): Promise<SigningEnd> => {
  run.isByBox = true
  await register(store, run)
  if (run.isOver) return OVER
  store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, run.order.items) })
  store.setShowModalSign(true)
  return signBoxes(store, run).catch((error) => brokenOff(error, 'contractResult.errorSign'))
}
