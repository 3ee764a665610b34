import { CERTIFICATE_TYPE, FILE_TYPE } from '../src/core/constants/codes'
import { refuse } from './service'
import type { Account, World } from './world'

const { FACE, PASSPORT, FRONT_ID_CARD, BACK_ID_CARD } = FILE_TYPE

const isPicture = (base64: string) => /^(iVBORw0KGgo|\/9j\/)[\w+/]+=*$/.test(base64)

export type Photographs = { images?: { type: number; base64Image: string }[] }

/** Refuses photographs that don't show a face and a whole paper. */
export const checkPhotographs = ({ images = [] }: Photographs) => {
  const shown = images.filter(({ base64Image }) => isPicture(base64Image)).map(({ type }) => type)
  const isWhole = [[FRONT_ID_CARD, BACK_ID_CARD], [PASSPORT]].some((paper) =>
    [FACE, ...paper].every((type) => shown.includes(type)),
  )
  if (!isWhole) refuse('0x002413', 'Ảnh chân dung hoặc ảnh giấy tờ không hợp lệ.')
}

/** What photographs alone leave open, by the number of the paper: the staff look at it in a video call. */
const DOUBTS: Record<string, [code: string, message: string]> = {
  '001090006543': ['0x002417', 'Chưa đối chiếu được khuôn mặt với ảnh trên giấy tờ.'],
  C1234567: ['0x002440', 'Không tìm thấy thông tin giấy tờ.'],
}

/** Compares a user's photographs with what is known of them, which may not include the kind of their paper. */
export const checkIdentity = ({ holders }: World, { enterpriseId }: Account, proof: Photographs) => {
  checkPhotographs(proof)
  const holder = holders[enterpriseId]
  const isPassport = proof.images?.some(({ type }) => type === PASSPORT)
  holder.certificateId ??= isPassport ? CERTIFICATE_TYPE.HC : CERTIFICATE_TYPE.CCCD
  const doubt = DOUBTS[holder.certificateNo]
  if (doubt) refuse(...doubt)
}
