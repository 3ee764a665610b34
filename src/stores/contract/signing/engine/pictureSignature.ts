/*
 * Signs a contract box by box with a picture, then closes the signing with one last request.
 * `signByPicture` registers the boxes, opens the result dialog and hands over to `signBoxes`.
 * There each reply brings the path of the newly signed file, which the next box on that file must
 * build on, so the requests can't run in parallel. A refusal at a box ends the loop and the
 * closing request is not sent. Thrown errors become an end through `brokenOff`.
 */
import type { Id } from '@/core/api/endpoints'
import { SIGNATURE_BOX } from '@/core/pageGeometry'
import { isNoAccess } from '@/stores/contract/contractDetail/refusals'
import { fileNumber, withCodes } from '@/stores/contract/signing/engine/positionItems'
import { commonFields, PICTURE_NAME } from '@/stores/contract/signing/engine/requests'
import { markSigned } from '@/stores/contract/signing/engine/result'
import type { SigningEnd, SigningRun } from '@/stores/contract/signing/engine/run'
import { brokenOff, closingBody, ifAnswered, notSigned, post, register } from '@/stores/contract/signing/engine/service'
import type { PositionItem, SignatureBox } from '@/stores/contract/signing/types'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

const OVER: SigningEnd = { kind: 'over' }

/** Whatever the box's size, the picture gets the usual one. */
const positionOf = (box: SignatureBox, run: SigningRun, code?: string) => ({
  positionX: box.x,
  positionY: box.y,
  pageNumber: box.pageNumber,
  signType: 'image',
  widthRectangle: SIGNATURE_BOX.width,
  heightRectangle: SIGNATURE_BOX.height,
  zoom: 1,
  fileId: fileNumber(box.fileId),
  signTransactionId: run.transactionId,
  code,
})

/** One box after the other, each on the file as the last one left it. */
const signBoxes = async (store: ViewFile_Store, run: SigningRun, items: PositionItem[]): Promise<SigningEnd> => {
  const { apis, text } = store.edition
  const { signData } = run.facts
  // After the user has left the contract one more answer is waited for, and the signing is cancelled.
  const { signPositionsStamp: boxes, mainContractAttachments: files, imagePathPush: base64Image, noteSign } = store
  const codes: string[] = []
  // The latest signed path of each file. With boxes on files 7, 7 and 9, the first sends an empty
  // `oldPath`, the second the path from the first reply, and the third an empty one again; the
  // closing request then lists 7 and 9 once each.
  const paths = new Map<Id, string>()
  const signedFiles = () =>
    files.filter(({ id }) => paths.has(id)).map((file) => ({ ...file, path: paths.get(file.id) }))

  for (const [i, { code = '' }] of items.entries()) {
    // Items and boxes are matched by index alone, so `handleSignPosition` has to keep the order of
    // `signPositionsStamp`.
    const box = boxes[i]
    const reply = await post<{ path?: string } | null>(apis.API_KV, {
      ...commonFields(run, noteSign),
      typeCertificate: signData.typeCertificate,
      serialNumber: signData.serialNumber,
      phoneNumber: '',
      isDeleted: false,
      position: JSON.stringify(positionOf(box, run, code)),
      path: files.find((file) => file.id === box.fileId)?.path ?? '',
      oldPath: paths.get(box.fileId) ?? '',
      base64ImageFileName: PICTURE_NAME,
      base64Image,
    })
    if (!reply.success) {
      const way = isNoAccess(reply) ? 'handleSignatureFalse' : undefined
      return { kind: 'failed', message: notSigned(store, reply.message), way }
    }
    // A success without a path counts as a failure, since neither the next box nor the closing
    // request would have a file to name.
    if (!reply.data?.path) return { kind: 'failed', message: text('contractResult.errorSign') }

    paths.set(box.fileId, reply.data.path)
    // The path is stored before this check, so the cancellation also covers the box that was
    // signed while the run was ending.
    if (run.isOver) {
      await post(apis.cancelSign, closingBody(run, signedFiles(), false))
      return OVER
    }
    codes.push(code)
    const rows = markSigned(store.mainContractAttachmentsStamp, codes)
    store.set({ mainContractAttachmentsStamp: rows, countSign: codes.length })
  }

  // From here on the contract may be signed, whatever becomes of the answer.
  run.isSent = true
  const closed = await ifAnswered(post(apis.doneSign, { ...closingBody(run, signedFiles(), false), message: noteSign }))
  // Because `isSent` is already true, `tellEnd` adds the advice to check the result.
  if (!closed) return { kind: 'unanswered' }
  return closed.success ? { kind: 'signed' } : { kind: 'failed', message: notSigned(store, closed.message) }
}

/** Signs with a picture and no certificate. */
export const signByPicture = async (store: ViewFile_Store, run: SigningRun) => {
  const items = store.handleSignPosition()
  await register(store, run, items)
  // The user may have left during the registration; stopping here keeps the dialog from opening
  // over another contract.
  if (run.isOver) return OVER
  store.set({ mainContractAttachmentsStamp: withCodes(store.mainContractAttachmentsStamp, items) })
  store.setShowModalSign(true)
  return signBoxes(store, run, items).catch((error) => brokenOff(error, 'contractResult.errorSign'))
}
