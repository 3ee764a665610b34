/**
 * Supplies the fixed enterprises, partners, private customers, colleagues and departments that
 * other records are built from. Each list comes from a function that builds new objects on every
 * call, so a caller that changes a record doesn't change what the next caller gets. Small builders
 * fill in what the entries have in common or what follows from an id or a code. The lists lean on
 * each other by position and by id: staff() reads the first enterprise, and other records pick
 * people and partners by index.
 */
const MB = 1024 * 1024

/** What an enterprise may store with a contract, and up to where the contract counts as light. */
const LIMITS = {
  maxSize: 10 * MB,
  maxPerAttachFile: 5 * MB,
  maxSizeSystem: 20 * MB,
  pageContractLight: 10,
  approveContractLight: 3,
  numberPositionSignContractLight: 4,
}

/** The users' enterprises, and people who have an account of their own. */
export const enterprises = () => [
  {
    id: '1001',
    name: 'Công ty Cổ phần Thương mại Minh An',
    taxCode: '0109876557',
    email: 'lienhe@minhan.example',
    phone: '02438251001',
    address: 'Số 18 phố Lý Thường Kiệt, quận Hoàn Kiếm, Hà Nội',
    enterpriseType: 10001,
    config: { enableHsm: true, isEnableEasyCa: true, ...LIMITS },
  },
  {
    id: '1002',
    name: 'Công ty TNHH Vận tải Sông Hồng',
    taxCode: '0201234569',
    email: 'vanphong@songhong.example',
    phone: '02253861002',
    address: 'Số 5 đường Lê Thánh Tông, quận Ngô Quyền, Hải Phòng',
    enterpriseType: 10001,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1003',
    name: 'Đinh Hoài Nam',
    taxCode: '001090012345',
    email: 'person@minhan.example',
    phone: '0912000008',
    address: 'Số 27 ngõ 12 phố Đội Cấn, quận Ba Đình, Hà Nội',
    enterpriseType: 10000,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1004',
    name: 'Công ty TNHH Gốm Bát Nhã',
    taxCode: '0301234562',
    email: 'lienhe@gombatnha.example',
    phone: '02438251004',
    address: 'Số 3 ngõ 40 đường Giang Cao, Gia Lâm, Hà Nội',
    enterpriseType: 10001,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1005',
    name: 'Hứa Lan Chi',
    taxCode: '',
    email: 'lanchi@vidu.example',
    phone: '0912000012',
    address: 'Số 9 đường Bạch Đằng, Đà Nẵng',
    enterpriseType: 10000,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1006',
    name: 'Tô Minh Khuê',
    taxCode: '',
    email: 'khue.to@vidu.example',
    phone: '0912000013',
    address: 'Số 41 phố Hàng Bún, Hà Nội',
    enterpriseType: 10000,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1007',
    name: 'Xưởng gốm Phù Lãng',
    taxCode: '2300987655',
    email: 'xuong@phulang.example',
    phone: '02223861007',
    address: 'Thôn Đoàn Kết, xã Phù Lãng, Bắc Ninh',
    enterpriseType: 10001,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1008',
    name: 'Lại Thuỳ Dung',
    taxCode: '',
    email: 'dung.lai@vidu.example',
    phone: '0912000032',
    address: '',
    enterpriseType: 10000,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1009',
    name: 'Phạm Gia Huy',
    taxCode: '',
    email: 'unverified@minhan.example',
    phone: '0912000004',
    address: 'Số 12 phố Nguyễn Du, Hà Nội',
    enterpriseType: 10000,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
  {
    id: '1010',
    name: 'Mạc Đình Phúc',
    taxCode: '001090010000',
    email: 'signer@minhan.example',
    phone: '0912000016',
    address: 'Số 6 phố Trần Phú, Hà Nội',
    enterpriseType: 10000,
    config: { enableHsm: false, isEnableEasyCa: false, ...LIMITS },
  },
]

/**
 * Derived from the builder below, so a field added there reaches every user of the type without a
 * second declaration.
 */
export type Partner = ReturnType<typeof partner>

/**
 * Most contact data follows from the id and the slug: 3001 with "hoanggia" gives customerId 5001,
 * the phone 02438253001 and an address at hoanggia.example. Customer ids have to stay clear of
 * those in individuals(), which start at 5101, so a partner with the id 3101 would collide.
 * enterpriseId is text, as in enterprises(), while customerId stays a number until customerIdOf
 * encodes it.
 */
const partner = (
  id: number,
  kind: string,
  shortName: string,
  taxCode: string,
  representative: string,
  slug: string,
) => ({
  enterpriseId: String(id),
  customerId: id + 2000,
  name: `${kind} ${shortName}`,
  shortName,
  taxCode,
  representative,
  email: `kyso@${slug}.example`,
  phone: `024${38250000 + id}`,
})

/** Ids of customers are Base64 texts that hold a number. */
export const customerIdOf = ({ customerId }: { customerId: number }) =>
  Buffer.from(`customer:${customerId}`).toString('base64')

/**
 * The order counts: the first partner is the other side in the appendix that toSign adds to a
 * document. New partners are best put at the end.
 */
export const partners = () => [
  partner(3001, 'Công ty TNHH', 'Nội thất Hoàng Gia', '0101112223', 'Bùi Văn Thành', 'hoanggia'),
  partner(3002, 'Công ty Cổ phần', 'Xây dựng Đại Việt', '0102223334', 'Đỗ Thị Hạnh', 'daiviet'),
  partner(3003, 'Ngân hàng', 'Phát triển Phương Đông', '0103334445', 'Ngô Quang Vinh', 'phuongdong'),
  partner(3004, 'Công ty TNHH', 'Giải pháp Sao Mai', '0104445556', 'Lý Thanh Tùng', 'saomai'),
  partner(3005, 'Công ty Cổ phần', 'Thực phẩm Đồng Xanh', '0105556667', 'Trương Mỹ Linh', 'dongxanh'),
  partner(3006, 'Công ty TNHH', 'Quảng cáo Ánh Dương', '0106667778', 'Phan Hải Đăng', 'anhduong'),
  partner(3007, 'Công ty Cổ phần', 'Dược phẩm An Khang', '0107778889', 'Dương Thùy Trang', 'ankhang'),
]

/** Customers without an account. The second one has no paper number either. */
export const individuals = () =>
  [
    { customerId: 5101, name: 'Lê Văn Hùng', taxCode: '001085009876', email: 'hung.le@thu.example' },
    { customerId: 5102, name: 'Nguyễn Thị Bảy', taxCode: null, email: 'bay.nguyen@thu.example' },
  ].map((it) => ({ ...it, phone: '0905123456', address: 'Số 7 đường Trần Phú, Đà Nẵng' }))

/** Colleagues without a sign-in: whom contracts can be forwarded to, and who can confirm or initial them. */
export const staff = () => {
  // Only the name is read from the first enterprise; its id is written out as 1001 below.
  // Enterprise 1001 must therefore stay first, or colleagues would carry one enterprise's id and
  // another's name.
  const [{ name: enterpriseName }] = enterprises()
  // The id is given twice, as text and as a number, and both come from the same argument. mail is
  // just the part before the @. The phone may be null, as it is for the third person.
  const person = (id: number, fullName: string, userPosition: string, phone: string | null, mail: string) => ({
    id: String(id),
    idDetail: id,
    name: fullName,
    fullName,
    email: `${mail}@minhan.example`,
    phone,
    userPosition,
    enterpriseId: '1001',
    enterpriseName,
    isCreatedSide: true,
    isSignNoLogin: false,
    order: 1,
    role: 1,
  })
  // documents.ts counts on exactly four people, as it picks them with i % 4. With fewer,
  // colleagueStep would fail on reading the id of a missing person; a fifth would not be picked by
  // it. colleagues() copies the first entry and keeps what it doesn't override, such as the phone.
  return [
    person(12, 'Cao Thị Ngọc Ánh', 'Trưởng phòng Pháp chế', '0987000012', 'anh.cao'),
    person(13, 'Lâm Chí Kiên', 'Giám đốc Tài chính', '0987000013', 'kien.lam'),
    person(14, 'Mai Phương Thảo', 'Chuyên viên Nhân sự', null, 'thao.mai'),
    person(15, 'Tạ Hữu Phước', 'Phó Giám đốc', '0987000015', 'phuoc.ta'),
  ]
}

/** One of them has nobody who could receive a contract. */
export const departments = () => {
  const department = (departmentId: number, departmentCode: string, departmentName: string, name: string | null) => ({
    departmentId,
    departmentCode,
    departmentName,
    representativeIsActive: name !== null,
    name,
    email: name && `${departmentCode.toLowerCase()}@minhan.example`,
  })
  return [
    department(12, 'PKT', 'Phòng Kế toán', null),
    department(21, 'PKD', 'Phòng Kinh doanh', 'Hồ Gia Bách'),
    department(22, 'PNS', 'Phòng Nhân sự', 'Mai Phương Thảo'),
  ]
}
