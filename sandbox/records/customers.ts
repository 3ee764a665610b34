/*
 * Makes sample customers, private people and enterprises, with their papers and pictures. Two
 * lists of names feed `person` and `enterprise`, which derive the rest from a name's position, so
 * the same name in the same place gives the same numbers and dates. `customers` returns these
 * records with codes; `internalCustomers` runs other names through the same two functions and then
 * changes ids, creators, tax codes and pictures. Gaps such as a missing certificate or sex are
 * tied to fixed positions.
 */
import { identityCard, scannedPage } from '../picture'
import { pdfFile, storedFile, type StoredFile } from './files'

/** The kinds that a customer and their papers can have. */
export const customerCatalogues = {
  kinds: [
    { id: 10000, code: 10000, name: 'Cá nhân' },
    { id: 10001, code: 10001, name: 'Doanh nghiệp' },
    { id: 10002, code: 10002, name: 'Hộ kinh doanh' },
  ],
  papers: [
    { id: 20000, name: 'Giấy chứng nhận đăng ký doanh nghiệp' },
    { id: 20001, name: 'Quyết định thành lập' },
    { id: 30002, name: 'Căn cước công dân của chủ sở hữu' },
  ],
  personalPapers: [
    { id: 30000, name: 'Chứng minh nhân dân' },
    { id: 30001, name: 'Hộ chiếu' },
    { id: 30002, name: 'Căn cước công dân' },
  ],
  banks: ['Ngân hàng Hưng Việt', 'Ngân hàng Lúa Vàng', 'Ngân hàng Sao Mai', 'Ngân hàng Sông Hồng Xanh'].map(
    (value, i) => ({ id: i + 1, value }),
  ),
}

/**
 * Split at the commas, so no name may contain one, and each piece of text but the last must end
 * with one. At most 15 fit: they take the ids 501 to 515, and enterprises start at 516.
 * `enterprise` also takes its representatives from here by position.
 */
const PEOPLE =
  'Bùi Thanh Tâm,Cao Minh Triết,Đỗ Khánh Vy,Hà Gia Khang,Huỳnh Bảo Ngọc,Lâm Tuệ Nhi,Lý Hoàng Phúc,Mạc Thiên Ân,' +
  'Ngô Hải Đăng,Phan Quỳnh Chi,Quách Tuấn Kiệt,Tạ Diễm My,Trịnh Công Thành,Võ Nhật Minh,Vương Thuỳ Dương'
const ENTERPRISES =
  'Công ty TNHH Gốm sứ Thanh Hà,Công ty Cổ phần Dệt may Phú Lộc,Công ty TNHH Vận tải Bến Nghé,' +
  'Công ty Cổ phần Thực phẩm Mùa Xanh,Hộ kinh doanh Tạp hoá Cô Ba,Công ty TNHH Xây dựng Tân Phát,' +
  'Công ty Cổ phần Dược liệu Trường Sơn,Công ty TNHH Nội thất Mộc Việt,Hộ kinh doanh Tiệm bánh Hương Quê,' +
  'Công ty TNHH Phần mềm Sao Khuê'

/** Those of the internal host, which has a customer book of its own. */
const INTERNAL_PEOPLE =
  'An Hải Yến,Bạch Quốc Cường,Châu Mỹ Linh,Doãn Thế Anh,Đặng Kim Oanh,Giang Việt Hùng,Hồ Bích Trâm,Khuất Duy Mạnh,' +
  'La Thị Thu,Lưu Trọng Tín,Mai Phương Thảo,Nghiêm Xuân Bách,Ông Gia Hân,Phùng Đức Thịnh,Tăng Ngọc Diệp'
const INTERNAL_ENTERPRISES =
  'Công ty TNHH In ấn Đại Phú,Công ty Cổ phần Thuỷ sản Hòn Mê,Công ty TNHH Cơ khí Thăng Tiến,' +
  'Hộ kinh doanh Hoa tươi Mộc Lan,Công ty Cổ phần Giấy Bãi Bằng Xanh,Công ty TNHH Du lịch Sa Huỳnh,' +
  'Công ty TNHH Thiết bị Y tế An Khang,Hộ kinh doanh Quán Cơm Nhà,Công ty Cổ phần Kho vận Lạch Tray,' +
  'Công ty TNHH Kiến trúc Nét Việt'

/**
 * The day comes out as 7, 14 or 21, or as 1 where the remainder is 0, so it exists in every month.
 * Seed 4 gives 28 % 28 = 0, so day 1, and 20 % 12 = 8: 01/08.
 */
const dayIn = (year: number, seed: number) =>
  `${String((seed * 7) % 28 || 1).padStart(2, '0')}/${String((seed * 5) % 12 || 1).padStart(2, '0')}/${year}`

type Picture = { id: string; fileName: string; fileType: string; file: StoredFile }

const picture = (customerId: number, fileType: string, fileName: string, make: () => Uint8Array): Picture => {
  // Leaves ten numbers for a customer, with the last digit taken from the file type, which
  // therefore has to lie between 4000 and 4009. Customer 501 with '4003' gets 900000 + 5010 + 3 =
  // 905013.
  const number = 900_000 + customerId * 10 + Number(fileType) - 4000
  const file = storedFile(number, fileName, 'image/png', make)
  return { id: file.id, fileName, fileType, file }
}

/**
 * A hundred file numbers are set aside for a customer, so `count` must not exceed that. The first
 * file is the three-page authorisation, the others are appendices of one page; a count of 0 gives
 * an empty list.
 */
const attachments = (customerId: number, name: string, count: number) =>
  Array.from({ length: count }, (_, i) => {
    const fileName = i ? `Phụ lục ${i}.pdf` : 'Giấy uỷ quyền.pdf'
    const side = { name, taxCode: '0301234567', representative: name }
    return pdfFile(800_000 + customerId * 100 + i, fileName, {
      code: `KH${customerId}`,
      name: fileName.replace('.pdf', ''),
      sides: [side, side],
      pages: i ? 1 : 3,
    })
  })

/** The old scheme knows districts; the new one does without. */
const addressOf = (i: number) =>
  i % 3
    ? { isNewAddress: true, cityId: 101, districtId: null, wardId: 101000 + (i % 12) }
    : { isNewAddress: false, cityId: 1, districtId: 1010, wardId: 10100 }

/**
 * What people and enterprises share, all derived from `i`. Every eighth customer, where `i % 8` is
 * 5, is without permission: 5, 13 and 21. Where `i` is divisible by 4 the bank fields are empty;
 * the others take the second to fourth bank.
 */
const common = (i: number, name: string) => ({
  id: 500 + i,
  customerId: `KHTK${500 + i}`,
  enterpriseId: '1001',
  createdBy: i % 2 ? '2001' : '2009',
  hasPermission: i % 8 !== 5,
  name,
  customerCode: `KH${String(i).padStart(3, '0')}`,
  adminUser: `khachhang${i}`,
  primaryEmail: `khachhang${i}@vidu.example`,
  phone: `0987${String(100_000 + i * 37).slice(-6)}`,
  email: `lienhe${i}@vidu.example`,
  fax: '',
  ...addressOf(i),
  address: `Số ${i}, đường Hoa Sữa`,
  isSmsSend: false,
  bankName: i % 4 ? customerCatalogues.banks[i % 4].value : '',
  accountNumber: i % 4 ? `1900${100_200 + i}` : '',
  bankBranch: i % 4 ? 'Chi nhánh Trung tâm' : '',
})

const person = (name: string, at: number) => {
  // Counts from 1, so that the exceptions below can be read as places in the list: the second
  // person has 12 attachments, the fourth no certificate, the sixth no sex, and the third, eighth
  // and thirteenth no pictures.
  const i = at + 1
  const number = `0010900${String(12_000 + i * 13)}`
  return {
    ...common(i, name),
    customerType: 10000,
    taxCode: null,
    // Some came without these from an older system.
    certificateId: i === 4 ? null : 30002,
    sex: i === 6 ? null : i % 2 === 0,
    birthday: dayIn(1960 + i * 2, i),
    certificateNo: number,
    issuedDate: dayIn(2021, i),
    issuedAt: 'Cục Cảnh sát quản lý hành chính về trật tự xã hội',
    attachments: attachments(500 + i, name, i === 2 ? 12 : i % 3),
    attachmentImages:
      i % 5 === 3
        ? []
        : [
            picture(500 + i, '4003', 'Mặt trước.png', () => identityCard(number, true)),
            picture(500 + i, '4004', 'Mặt sau.png', () => identityCard(number, false)),
          ],
  }
}

const enterprise = (name: string, at: number) => {
  // Goes on where the 15 people end: the first enterprise is 16, with id 516 and the number 03
  // followed by 12345600 + 176, so 0312345776.
  const i = at + 16
  const number = `03${String(12_345_600 + i * 11)}`
  return {
    ...common(i, name),
    customerType: name.startsWith('Hộ') ? 10002 : 10001,
    taxCode: number,
    certificateId: 20000,
    certificateNo: number,
    issuedDate: dayIn(2015, i),
    issuedAt: 'Sở Kế hoạch và Đầu tư',
    representative: PEOPLE.split(',')[at],
    position: 'Giám đốc',
    sex: at % 2 === 0,
    birthday: dayIn(1970 + at, i),
    representativeCertificateId: at % 3 ? 30002 : null,
    representativeCertificateNo: `0790800${String(34_000 + i)}`,
    representativeIssuedDate: dayIn(2020, i),
    representativeIssuedAt: 'Cục Cảnh sát quản lý hành chính về trật tự xã hội',
    attachments: attachments(500 + i, name, at % 3),
    attachmentImages: [
      picture(500 + i, '4006', 'Giấy phép trang 1.png', () => scannedPage(`Giấy phép kinh doanh ${name}`, 1)),
      picture(500 + i, '4007', 'Giấy phép trang 2.png', () => scannedPage(`Giấy phép kinh doanh ${name}`, 2)),
    ],
  }
}

type Coded = ReturnType<typeof person> | ReturnType<typeof enterprise>

/**
 * `Omit` on a union keeps just the fields that both sides have, so `representative` and the like
 * are in the records of enterprises but not in this type. The code is optional because
 * `internalCustomers` takes it out.
 */
export type CustomerRecord = Omit<Coded, 'customerCode'> & { customerCode?: string }

/**
 * `map` hands over the name and its index, which are the two parameters of both functions. New
 * records are built on each call.
 */
export const customers = (): CustomerRecord[] => [
  ...PEOPLE.split(',').map(person),
  ...ENTERPRISES.split(',').map(enterprise),
]

const WEIGHTS = [31, 29, 23, 19, 17, 13, 7, 5, 3]

/** The first tax code from a number on that has a check digit. */
const taxCodeFrom = (number: number): string => {
  const digits = String(number).padStart(9, '0')
  // Runs from 0 to 10, and 10 is no single digit, so the next number is tried. For 031405160 the
  // weighted sum is 288, 288 % 11 = 2 and the check digit 8, which gives 0314051608.
  // `internalCustomers` starts from numbers ten apart, so a skipped one does not run into the next
  // customer's.
  const check = 10 - (WEIGHTS.reduce((sum, weight, i) => sum + weight * Number(digits[i]), 0) % 11)
  return check < 10 ? `${digits}${check}` : taxCodeFrom(number + 1)
}

/** Without codes, and without pictures of enterprises. Half are the user "NV001"'s, some the locked "NV002"'s. */
export const internalCustomers = (): CustomerRecord[] =>
  [...INTERNAL_PEOPLE.split(',').map(person), ...INTERNAL_ENTERPRISES.split(',').map(enterprise)].map(
    ({ customerCode, ...customer }) => ({
      ...customer,
      id: customer.id + 200,
      createdBy: ['2018', '2007', '2019', '2007'][customer.id % 4],
      taxCode: customer.taxCode && taxCodeFrom(31_400_000 + customer.id * 10),
      attachmentImages: customer.customerType === 10000 ? customer.attachmentImages : [],
    }),
  )

/** One is another enterprise's. */
export const customerGroups = () =>
  ['Khách hàng thân thiết', 'Đại lý miền Bắc', 'Đại lý miền Nam', 'Đối tác vận chuyển', 'Khách hàng mới'].map(
    (name, i) => ({
      id: i + 1,
      name,
      enterpriseId: i === 3 ? '1002' : '1001',
      enterpriseName: i === 3 ? 'Công ty Cổ phần Hải Vân' : 'Công ty TNHH Minh An',
      createdTime: `0${i + 1}/03/2026 08:00:00`,
      customerIds: [501 + i, 516, 517].slice(0, i < 2 ? 3 : 1),
    }),
  )
