import { CERTIFICATE_TYPE, FILE_TYPE } from '../../src/core/constants/codes'
import { identityCard } from '../picture'
import { daysAgo } from './dates'
import { pdfFile } from './files'

/** Their ids say what is on them. */
const card = (certificateNo: string) =>
  [FILE_TYPE.FRONT_ID_CARD, FILE_TYPE.BACK_ID_CARD].map((fileType) => ({
    id: `${certificateNo}-${fileType}`,
    fileName: fileType === FILE_TYPE.FRONT_ID_CARD ? 'CCCD mặt trước.png' : 'CCCD mặt sau.png',
    size: 20_000,
    fileType: String(fileType),
  }))

const NAME = 'Công ty TNHH Gốm Bát Nhã'
const TAX_CODE = '0301234562'

const papers = ['Giấy chứng nhận đăng ký doanh nghiệp', 'Điều lệ công ty'].map((name, i) => {
  const side = { name: NAME, taxCode: TAX_CODE, representative: 'Đàm Thanh Sơn' }
  return pdfFile(700_000 + i, `${name}.pdf`, { code: TAX_CODE, name, sides: [side, side], pages: i + 2 })
})

/** What the profile of an enterprise says of its holder, for whom a certificate can be ordered as well. */
const holder = (certificateNo: string, address: object, more = {}) => ({
  certificateId: CERTIFICATE_TYPE.CCCD as number | null,
  certificateNo,
  issuedDate: daysAgo(1200),
  expiryDate: null,
  issuedAt: 'Cục Cảnh sát QLHC về TTXH',
  birthday: '1990-08-21',
  sex: true as boolean | null,
  status: true,
  addresses: [{ id: certificateNo.slice(-4), ...address }],
  attachments: card(certificateNo),
  ...more,
})

/** By the id of their enterprise. */
export const holders = (): Record<string, ReturnType<typeof holder>> => ({
  1001: holder(
    '001090006543',
    { address: 'Số 18 phố Lý Thường Kiệt', cityId: 101, wardId: 101003, isNewAddress: true },
    { adminUser: 'contract', representative: 'Nguyễn Minh Anh', position: 'Giám đốc' },
  ),
  1003: holder(
    '001090012345',
    { address: 'Số 27 ngõ 12 phố Đội Cấn', cityId: 1, districtId: 1010, wardId: 10101, isNewAddress: false },
    { adminUser: 'person' },
  ),
  1004: holder(
    TAX_CODE,
    {
      enterpriseId: '1004',
      address: 'Số 3 ngõ 40 đường Giang Cao',
      cityId: 1,
      districtId: 1010,
      wardId: 10101,
      isNewAddress: false,
    },
    {
      adminUser: 'company',
      certificateId: 20000,
      issuedAt: 'Sở Kế hoạch và Đầu tư',
      representative: 'Đàm Thanh Sơn',
      position: 'Giám đốc',
      representativeCertificateId: CERTIFICATE_TYPE.CCCD,
      representativeCertificateNo: '001090004444',
      representativeIssuedDate: daysAgo(900),
      representativeIssuedOn: 'Cục Cảnh sát QLHC về TTXH',
      bankName: 'Ngân hàng Lúa Vàng',
      accountNumber: '19001004',
      bankBranch: 'Chi nhánh Gia Lâm',
      attachments: papers.map(({ id, fileName }) => ({ id, fileName, size: 90_000, fileType: '' })),
    },
  ),
  1005: holder(
    'C1234567',
    { address: 'Số 9 đường Bạch Đằng', cityId: 103, wardId: 103002, isNewAddress: true },
    { adminUser: 'passport', certificateId: null, issuedAt: 'Cục Quản lý xuất nhập cảnh', sex: null, attachments: [] },
  ),
  1006: holder(
    '001090007777',
    { address: 'Số 41 phố Hàng Bún', cityId: 101, wardId: 101003, isNewAddress: true },
    { adminUser: 'citizen' },
  ),
})

export const holderPaper = (id: string) => papers.find((it) => it.id === id)

export const holderPicture = (id: string) => {
  const [number, fileType] = id.split('-')
  return identityCard(number, Number(fileType) === FILE_TYPE.FRONT_ID_CARD)
}
