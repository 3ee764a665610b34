import { recordIn } from '@/core/nulls'
import type { ApprovalPosition } from '@/stores/contractDetail/types'
import type { ContractFile } from '@/stores/contractList/types'
import { fileNumber } from '@/stores/signing/engine/positionItems'
import type { ResultRow, SignatureBox } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** The lines of the result dialog: one a box. */
export const rowsOfBoxes = (files: ContractFile[], boxes: Pick<SignatureBox, 'fileId' | 'pageNumber'>[]): ResultRow[] =>
  boxes.flatMap(({ fileId, pageNumber }) => {
    const file = files.find((it) => it.id === fileId)
    if (!file) return []
    const fileName = `${file.fileName} - Trang ${pageNumber}`
    return { ...file, fileName, originName: file.fileName, pageNumber, isDone: false }
  })

/** An approval that shows no signature has one line, whose name is all there is to say. */
export const rowWithoutBox = (files: ContractFile[], boxes: SignatureBox[]) =>
  rowsOfBoxes(files, boxes.slice(0, 1)).map((row) => {
    const fileName = `${row.originName} - Trang 1`
    return { ...row, fileName, originName: fileName }
  })

/** Whom a prepared signature names. */
export const signerOf = ({ metadata }: ApprovalPosition) => recordIn<{ issuedTo: string }>(metadata).issuedTo

/** The same for signatures of others that the user confirms. */
export const rowsToConfirm = (files: ContractFile[], positions: ApprovalPosition[]): ResultRow[] =>
  positions.flatMap((position) => {
    const file = files.find((it) => fileNumber(it.id) === Number(position.fileId))
    if (!file) return []
    const { pageNumber } = position
    return { ...file, originName: file.fileName, objectSign: signerOf(position), pageNumber, isDone: false }
  })

/** The picture that the signature shows. */
export const shownPicture = (store: ViewFile_Store) => {
  const { objSignData, imageSystem } = store
  if (store.siblings.stepOne.isCertificateDefault) return objSignData.base64Image || imageSystem
  if (store.isClickUpLoadImage) return store.imagePathFromDevice
  if (store.isClickDrawImage) return store.imageDrawPath
  return store.isClickSystemImage ? imageSystem : store.imageFromServer
}
