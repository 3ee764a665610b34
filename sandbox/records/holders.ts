import { CERTIFICATE_TYPE, FILE_TYPE } from '../../src/core/constants/codes'
import { identityCard } from '../picture'
import { daysAgo } from './dates'

/** What the profile of an enterprise says of its holder, for whom a certificate can be ordered. */
const holder = (certificateNo: string, address: object, pictures: number[]) => ({
  certificateId: CERTIFICATE_TYPE.CCCD,
  certificateNo,
  issuedDate: daysAgo(1200),
  expiryDate: null,
  issuedAt: 'Cục Cảnh sát QLHC về TTXH',
  birthday: '1990-08-21',
  sex: true,
  addresses: [address],
  attachments: pictures.map((fileType) => ({
    id: `${certificateNo}-${fileType}`,
    fileName: fileType === FILE_TYPE.FRONT_ID_CARD ? 'CCCD mặt trước.png' : 'CCCD mặt sau.png',
    size: 20_000,
    fileType: String(fileType),
  })),
})

const CARD = [FILE_TYPE.FRONT_ID_CARD, FILE_TYPE.BACK_ID_CARD]

/** By the id of their enterprise. */
const HOLDERS: Record<string, ReturnType<typeof holder>> = {
  1001: holder(
    '001090006543',
    { address: 'Số 18 phố Lý Thường Kiệt', cityId: 101, wardId: 101003, isNewAddress: true },
    CARD,
  ),
  1003: holder(
    '001090012345',
    { address: 'Số 27 ngõ 12 phố Đội Cấn', cityId: 1, districtId: 1010, wardId: 10101, isNewAddress: false },
    CARD,
  ),
}

export const holderOf = (enterpriseId: string) => HOLDERS[enterpriseId]

export const holderPicture = (id: string) => {
  const [number, fileType] = id.split('-')
  return identityCard(number, Number(fileType) === FILE_TYPE.FRONT_ID_CARD)
}
