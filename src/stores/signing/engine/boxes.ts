import type { Id } from '@/core/api/endpoints'
import { told } from '@/core/nulls'
import { SIGNATURE_BOX } from '@/core/pageGeometry'
import type { Point } from '@/platform/pdfGeometry'
import type { Party } from '@/stores/contractDetail/types'
import type { Contract } from '@/stores/contractList/types'
import type { SignatureBox } from '@/stores/signing/types'

/** Where the boxes of the signed-in user stand. Ids come as numbers or as texts. */

const isSame = (one?: Id | null, other?: Id | null) => !!one && String(one) === String(other)

type Signer = {
  userId: Id
  enterpriseId: Id
  /** They approve the contract. */
  isApprover: boolean
  /** The user's own enterprise, if it takes part. */
  party?: Party
}

/** The places that the contract has for the user's signature. */
export const plannedBoxes = ({ signPositions }: Contract, { userId, enterpriseId, isApprover, party }: Signer) =>
  (signPositions ?? [])
    .filter((position) => isSame(position.enterpriseId, enterpriseId))
    .filter((position) => !party?.isCreatedSide || !isApprover || isSame(position.userId, userId))
    .map((position) => ({ ...SIGNATURE_BOX, ...told(position), isFixed: true }) as SignatureBox)

/** Where a box that has no place yet waits for the user. */
export const WAITING_PLACE: Point = { x: 231, y: 537 }

/** A file without a box gets one that the user has to drag to its place; a digitised file has it in its corner. */
export const withBoxOnEachFile = (
  boxes: SignatureBox[],
  files: { id: Id }[],
  enterpriseId: Id,
  isDigitised: boolean,
): SignatureBox[] => [
  ...boxes,
  ...files
    .filter((file) => !boxes.some((box) => box.fileId === file.id))
    .map((file) => ({
      ...SIGNATURE_BOX,
      ...(isDigitised ? { x: 0, y: 0 } : WAITING_PLACE),
      enterpriseId,
      fileId: file.id,
      pageNumber: 1,
      isFixed: isDigitised,
      checkMove: true,
      isShowReSelect: true,
    })),
]
