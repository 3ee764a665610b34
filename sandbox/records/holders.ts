/*
 * Holds the profiles of enterprise holders by enterprise id, with the papers and identity cards
 * that belong to them. Each profile starts from shared defaults, which the last argument of
 * holder() overrides, so a profile can swap the two card pictures for company papers or for none.
 * The papers are set up once, when the module loads, and a profile lists only a short form of
 * them. Content is reached by id: holderPaper looks a paper up, while holderPicture draws a card
 * from what the id itself says.
 */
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

/** Files in the profile of an enterprise. */
const papersOf = (firstId: number, name: string, taxCode: string, representative: string) =>
  ['Giấy chứng nhận đăng ký doanh nghiệp', 'Điều lệ công ty'].map((title, i) => {
    const side = { name, taxCode, representative }
    // The two papers take the numbers firstId and firstId + 1 and have 2 and 3 pages. The text
    // wants two sides, so the enterprise stands on both.
    return pdfFile(firstId + i, `${title}.pdf`, { code: taxCode, name: title, sides: [side, side], pages: i + 2 })
  })

/**
 * Numbers must differ across all papers, as holderPaper returns the first one whose id matches.
 * Starting 10 apart leaves room for more papers. Names and tax codes repeat those in enterprises()
 * and have to be changed together with them.
 */
const PAPERS = {
  1004: papersOf(700_000, 'Công ty TNHH Gốm Bát Nhã', '0301234562', 'Đàm Thanh Sơn'),
  1007: papersOf(700_010, 'Xưởng gốm Phù Lãng', '2300987655', 'Nghiêm Bảo Trâm'),
}

/**
 * Leaves out the path and the content, which a profile doesn't need. The size is a fixed figure,
 * not measured. The key type admits just the enterprises that have papers, so filesOf(1005)
 * doesn't compile.
 */
const filesOf = (enterpriseId: keyof typeof PAPERS) =>
  PAPERS[enterpriseId].map(({ id, fileName }) => ({ id, fileName, size: 90_000, fileType: '' }))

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
  1002: holder(
    '0201234569',
    { address: 'Số 5 đường Lê Thánh Tông', cityId: 1, districtId: 1010, wardId: 10101, isNewAddress: false },
    {
      adminUser: 'partner',
      certificateId: 20000,
      issuedAt: 'Sở Kế hoạch và Đầu tư',
      representative: 'Kiều Thanh Vân',
      position: 'Giám đốc',
      attachments: [],
    },
  ),
  1003: holder(
    '001090012345',
    { address: 'Số 27 ngõ 12 phố Đội Cấn', cityId: 1, districtId: 1010, wardId: 10101, isNewAddress: false },
    { adminUser: 'person' },
  ),
  1004: holder(
    '0301234562',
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
      attachments: filesOf(1004),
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
  1007: holder(
    '2300987655',
    { address: 'Thôn Đoàn Kết', cityId: 101, wardId: 101003, isNewAddress: true },
    {
      adminUser: 'workshop',
      certificateId: 20000,
      issuedAt: 'Sở Kế hoạch và Đầu tư',
      representative: 'Nghiêm Bảo Trâm',
      position: 'Chủ xưởng',
      attachments: filesOf(1007),
    },
  ),
  1008: holder('001090008888', {}, { adminUser: 'newcomer', addresses: null, attachments: [] }),
  1009: holder(
    '001090009999',
    { address: 'Số 12 phố Nguyễn Du', cityId: 101, wardId: 101003, isNewAddress: true },
    { adminUser: 'unverified' },
  ),
  1010: holder(
    '001090010000',
    { address: 'Số 6 phố Trần Phú', cityId: 101, wardId: 101003, isNewAddress: true },
    { adminUser: 'signer' },
  ),
})

/**
 * Gives the full stored file, content included, or undefined when no paper has this id.
 */
export const holderPaper = (id: string) =>
  Object.values(PAPERS)
    .flat()
    .find((it) => it.id === id)

export const holderPicture = (id: string) => {
  // Undoes the id that card() puts together, so a certificate number must not contain a hyphen.
  // The number stays text, which keeps its leading zeros. Any type other than the front one, even
  // a missing one, draws the back.
  const [number, fileType] = id.split('-')
  return identityCard(number, Number(fileType) === FILE_TYPE.FRONT_ID_CARD)
}
