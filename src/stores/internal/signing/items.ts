import { SignPositionTypes } from '@/core/constants'
import { newUuid } from '@/platform/uuid'
import type { ContractFile } from '@/stores/contractList/types'
import { entityOf, fileNumber } from '@/stores/signing/engine/positionItems'
import type { PositionItem, SignatureBox, SignEntity } from '@/stores/signing/types'

type Signing = {
  boxes: SignatureBox[]
  entities?: SignEntity[]
  isApproval: boolean
  /** The signature is not seen: its boxes have neither a place nor a size. */
  isUnseen: boolean
  isCombined: boolean
}

const UNSEEN = { positionX: 1, positionY: 1, widthRectangle: 1, heightRectangle: 1 }

/** What a request of the internal edition says of the user's boxes, one item each. */
export const itemsOf = ({ boxes, entities, isApproval, isUnseen, isCombined }: Signing): PositionItem[] =>
  boxes.map((box) => {
    const fileId = fileNumber(box.fileId)
    const ofNewBox = isCombined ? (fileId ?? undefined) : box.id
    return {
      positionX: box.x,
      positionY: box.y,
      widthRectangle: box.width,
      heightRectangle: box.height,
      ...(isUnseen && UNSEEN),
      pageNumber: box.pageNumber,
      signType: isCombined ? SignPositionTypes.COMBINE : SignPositionTypes.IMAGE,
      zoom: 1,
      role: box.role,
      order: box.order,
      fileId,
      signPositionId: box.checkMove || !entities ? ofNewBox : entityOf(box, entities)?.id,
      isSignDigitalCertificate: isApproval,
      code: newUuid(),
      metadata: box.metadata,
      content: box.content,
    }
  })

/** A certificate signs every file of a document, also one that shows nothing of it. */
export const withWholeFiles = (
  items: PositionItem[],
  files: ContractFile[],
  { isApproval, isUnseen }: Pick<Signing, 'isApproval' | 'isUnseen'>,
): PositionItem[] => [
  ...items,
  ...files
    .map(({ id }) => fileNumber(id))
    .filter((fileId) => !items.some((item) => item.fileId === fileId))
    .map((fileId) => ({
      positionX: 1,
      positionY: 1,
      widthRectangle: 0,
      heightRectangle: 0,
      ...(isUnseen && UNSEEN),
      pageNumber: 1,
      signType: SignPositionTypes.COMBINE,
      zoom: 1,
      role: 1,
      order: 1,
      fileId,
      isSignDigitalCertificate: isApproval,
      code: newUuid(),
    })),
]
