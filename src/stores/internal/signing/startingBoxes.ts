/*
 * Works out the signature boxes that a user finds on a document as it opens. An entry that gives
 * the number takes the contract's number places; otherwise the places planned for this user are
 * used, and only if there are none does each file get a fresh box, visible or without a size.
 * Nothing is stored: the result follows from the situation passed in.
 */
import type { Id } from '@/core/api/endpoints'
import { ENT_TYPE, SIGN_PLATFORM, SignPositionTypes, SignRoles } from '@/core/constants'
import { told } from '@/core/nulls'
import { SIGNATURE_BOX } from '@/core/pageGeometry'
import { idNumber } from '@/core/text'
import type { FlowUser } from '@/stores/contractDetail/types'
import type { Contract, ContractFile } from '@/stores/contractList/types'
import { WAITING_PLACE } from '@/stores/signing/engine/boxes'
import type { SignatureBox, SignEntity } from '@/stores/signing/types'

type Situation = {
  user: { userId: Id; enterpriseId: Id; enterpriseType: number | ''; hasStaffCode: boolean }
  contract: Contract
  files: ContractFile[]
  entities?: SignEntity[] | null
  /** The user's entry in the flow, which they act for. */
  entry?: FlowUser
  isStamping: boolean
}

/**
 * A missing first id matches nothing, not even another missing one; the rest are compared by
 * number, so encoded and plain ids can meet.
 */
const isSame = (one?: Id | null, other?: Id | null) => one != null && idNumber(one) === idNumber(other)

/** Nobody sees these signatures: the service is told of a box without a size. */
const isUnseen = ({ user, contract, entry, isStamping }: Situation) =>
  entry?.role === SignRoles.APPROVE ||
  (!isStamping && entry?.isShowImageSignature === false) ||
  (Object.values<unknown>(SIGN_PLATFORM).includes(contract.signPlatform) &&
    user.enterpriseType === ENT_TYPE.INTERNAL &&
    !user.hasStaffCode)

/**
 * For a stamp the entities of the entry's own role and order count, except digital ones; otherwise
 * the contract's places do, whoever they are for.
 */
const planned = ({ contract, entities, entry, isStamping }: Situation): Partial<SignatureBox>[] =>
  isStamping
    ? (entities ?? []).filter(
        (it) => it.signType !== SignPositionTypes.DIGITAL && it.role === entry?.role && it.order === entry?.order,
      )
    : ((contract.signPositions ?? []) as Partial<SignatureBox>[])

/** Some boxes name their file by number, others as the file's record does. */
const withFile = <T extends Partial<SignatureBox>>(box: T, files: ContractFile[]): T => ({
  ...told(box),
  fileId: files.find(({ id }) => isSame(id, box.fileId))?.id ?? box.fileId,
})

/** Where the user's boxes stand as the document opens. */
export const startingBoxes = (situation: Situation): SignatureBox[] => {
  const { user, contract, files, entry } = situation
  const mayMove = entry?.isResize === true
  // This comes first and does not look at whose places they are.
  if (entry?.role === SignRoles.AUTO_NUMBER) {
    const boxes = (contract.autoNumberPositions ?? []) as SignatureBox[]
    return boxes.map((box) => ({ ...withFile(box, files), isFixed: true, checkMove: mayMove }))
  }

  const own = planned(situation).filter((it) => isSame(it.userId, user.userId))
  // What a planned box says of itself wins over the measures of SIGNATURE_BOX, but isFixed is set
  // last and so holds for each of them.
  if (own.length) {
    return own.map(
      (box) =>
        ({
          ...SIGNATURE_BOX,
          ...withFile(box, files),
          isFixed: true,
          ...(mayMove && { checkMove: true }),
        }) as SignatureBox,
    )
  }
  // Whether the signature is unseen matters only from here on: a user with planned places has
  // already got those.
  const place = isUnseen(situation)
    ? { x: 1, y: 1, width: 0, height: 0, isFixed: true }
    : { ...WAITING_PLACE, ...SIGNATURE_BOX, isFixed: false, checkMove: true, isShowReSelect: true }
  // One box for each file, on its first page; a document without files gives an empty list.
  return files.map(({ id }) => ({ ...place, fileId: id, pageNumber: 1, enterpriseId: user.enterpriseId }))
}
