import type { Id } from '@/core/api/endpoints'
import { decodeId } from '@/core/text'
import { newUuid } from '@/platform/uuid'
import type { ApprovalPosition } from '@/stores/contractDetail/types'
import type { OtpPosition, PositionItem, ResultRow, SignatureBox, SignEntity } from '@/stores/signing/types'

export const fileNumber = (fileId?: Id | null) => decodeId(String(fileId ?? ''))

type Signing = {
  boxes: SignatureBox[]
  entities?: SignEntity[]
  isApproval: boolean
  /** The approval shows no signature: one item without a size stands for it. */
  isInvisible: boolean
  /** The signatures that are confirmed, in place of the user's own. */
  toConfirm?: ApprovalPosition[]
  /** Each item also names the signature as `contractSignId`. */
  isUnverified: boolean
  /** The certificates that sign through a service of their own call these boxes "combine". */
  isCombined?: boolean
}

/** The listed signature that a box from the contract stands for. Several can be on one page. */
export const entityOf = ({ fileId, pageNumber, x, y, checkMove }: SignatureBox, entities: SignEntity[] = []) => {
  if (checkMove) return undefined
  const onPage = entities.filter(
    (it) => it.signType === 'image' && String(it.fileId) === String(fileNumber(fileId)) && it.pageNumber === pageNumber,
  )
  return onPage.find((it) => it.x === x && it.y === y) ?? onPage[0]
}

const invisibleItem = ([first]: SignatureBox[]): PositionItem => ({
  positionX: 0,
  positionY: 0,
  pageNumber: 1,
  signType: 'image',
  widthRectangle: 0,
  heightRectangle: 0,
  zoom: 1,
  fileId: fileNumber(first?.fileId),
  isSignDigitalCertificate: true,
  code: newUuid(),
  type: 'single',
})

const itemToConfirm = (position: ApprovalPosition, isSignDigitalCertificate: boolean): PositionItem => ({
  positionX: position.x ?? position.positionX ?? 0,
  positionY: position.y ?? position.positionY ?? 0,
  pageNumber: position.pageNumber ?? 1,
  signType: position.signType,
  widthRectangle: position.width ?? position.widthRectangle ?? 0,
  heightRectangle: position.height ?? position.heightRectangle ?? 0,
  zoom: 1,
  fileId: Number(position.fileId),
  signPositionId: position.id,
  isSignDigitalCertificate,
  code: newUuid(),
  contractSignId: position.id,
  metadata: position.metadata,
})

/** What a signing request says of the user's boxes, one item each. */
export const positionItems = ({ boxes, isApproval, toConfirm, ...signing }: Signing): PositionItem[] => {
  if (toConfirm) return toConfirm.map((position) => itemToConfirm(position, isApproval))
  if (signing.isInvisible) return [invisibleItem(boxes)]

  const codes = new Map(boxes.map(({ fileId }) => [fileId, newUuid()]))
  return boxes.map((box) => {
    const signPositionId = entityOf(box, signing.entities)?.id ?? box.id
    return {
      positionX: box.x,
      positionY: box.y,
      pageNumber: box.pageNumber,
      signType: signing.isCombined ? 'combine' : 'image',
      widthRectangle: box.width,
      heightRectangle: box.height,
      zoom: 1,
      fileId: fileNumber(box.fileId),
      signPositionId,
      isSignDigitalCertificate: isApproval,
      code: codes.get(box.fileId),
      ...(signing.isUnverified && { contractSignId: signPositionId }),
    }
  })
}

/**
 * The order in which the service signs: the first box of each file, then the second of each that has one, and so on;
 * the files by the numbers of their ids.
 */
export const inRotation = <T extends { fileId: number | null }>(items: T[]) => {
  const turns = new Map<number | null, number>()
  return items
    .map((item) => {
      const turn = turns.get(item.fileId) ?? 0
      turns.set(item.fileId, turn + 1)
      return { item, turn, file: item.fileId ?? Infinity }
    })
    .sort((one, other) => one.turn - other.turn || one.file - other.file)
    .map(({ item }) => item)
}

/** Where an item is signed, in the form of the requests. */
export const placeOf = (item: PositionItem, signTransactionId?: string): OtpPosition => ({
  positionX: item.positionX,
  positionY: item.positionY,
  pageNumber: item.pageNumber,
  widthRectangle: item.widthRectangle,
  heightRectangle: item.heightRectangle,
  signType: item.signType,
  code: item.code,
  signTransactionId,
  fileId: String(item.fileId),
})

/** The service reports a box as signed by its code, so each row takes that of the next item of its file. */
export const withCodes = (rows: ResultRow[], items: { fileId: Id | null; code?: string }[]) => {
  const left = [...items]
  return rows.map((row) => {
    const at = left.findIndex((item) => String(item.fileId) === String(fileNumber(row.id)))
    return at < 0 ? row : { ...row, code: left.splice(at, 1)[0].code }
  })
}
