/*
 * Sends the photographs and the places to sign in a single request, whose answer is already the
 * result, so no polling follows. The request runs inside attempt, which supplies the run, and the
 * end returned here says whether it was signed, refused, left unanswered or never sent.
 */
import { SIGNATURE_BOX } from '@/core/pageGeometry'
import { isConnected } from '@/platform/network'
import { attempt } from '@/stores/signing/engine/attempt'
import type { WayOut } from '@/stores/signing/engine/run'
import { ifAnswered, post } from '@/stores/signing/engine/service'
import type { SignatureBox, SignEntity } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** Signing with photographs of the user's face and identity paper: the service checks them and signs at once. */

const WAYS: Record<string, WayOut> = {
  '0x002200': 'leaveContract',
  '0x001709': 'returnToContract',
  '0x00123': 'returnToContract',
}

type Place = Pick<SignEntity, 'x' | 'y' | 'width' | 'height' | 'pageNumber' | 'signType'>

/**
 * Coordinates go out under two names, and the page both as number and as text: page 3 gives
 * pageIndex 3 and pageNumber "3".
 */
const positionOf = ({ x, y, width, height, pageNumber, signType }: Place) => ({
  stampPositionLeft: x,
  stampPositionTop: y,
  positionX: x,
  positionY: y,
  pageIndex: pageNumber,
  zoom: 1,
  pdfSrc: {},
  pageNumber: JSON.stringify(pageNumber),
  signType,
  widthRectangle: width,
  heightRectangle: height,
})

/** The places that the contract has for signatures. Only one that has none is signed where the user wants it. */
export const placesToSign = (entities: SignEntity[] | null | undefined, boxes: SignatureBox[]) =>
  entities?.map(positionOf) ??
  boxes.map((box) => ({ ...positionOf({ ...box, ...SIGNATURE_BOX, signType: 'combine' }), type: 'single' }))

export const signByPhotographs = (store: ViewFile_Store, evidence: object, positions: object[]) =>
  attempt(store, 'identity', async (run) => {
    // Asked before isSent is set, so being offline counts as not signed rather than as an unknown
    // result.
    if (!(await isConnected())) return { kind: 'offline' }
    const { contractId, signData, picture } = run.order
    const { phoneNumber, edition } = store
    // Set before the wait: if the answer is lost, the service may still have signed.
    run.isSent = true
    const reply = await ifAnswered(
      post(edition.apis.signEkyc, {
        ...signData,
        ...(picture && picture !== signData.base64Image && { base64Image: picture, base64ImageFileName: 'a1v.png' }),
        anonymousOtp: false,
        selectedPhone: phoneNumber,
        documentId: contractId,
        contractId,
        listSignPosition: JSON.stringify(positions),
        ...evidence,
      }),
    )
    if (!reply) return { kind: 'unanswered' }
    // A code that WAYS doesn't list leaves the way undefined, and only the message is passed on.
    return reply.success
      ? { kind: 'signed' }
      : { kind: 'failed', message: reply.message || edition.text('viewFile.signErrorMessage'), way: WAYS[reply.code] }
  })
