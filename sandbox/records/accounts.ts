import { randomUUID } from 'node:crypto'

import { daysAgo } from './dates'

export const PASSWORD = 'Parvela@123'

export const EDITION = { PARVELA: 1, QUILLON: 2, TESSARO: 3 }

/** Everything that can be allowed. The codes that limit a user to searching are left out. */
const ALL_PERMISSIONS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 401, 402, 403, 404, 405, 406]

const INTERNAL_FEATURES = [
  ...['QLTL', 'TLCTL', 'TLNTDT', 'TLDUQ', 'QLCHC', 'QLLTL', 'PTKDN', 'CHDN', 'PQND', 'QLKH', 'XDSKH', 'CNKH', 'QLBC'],
  ...['BCTLCTL', 'BCTLCTNTDT', 'BCTLDUQ', 'BCSLTL', 'BCSLTN', 'BCTTN', 'QLTTDN', 'TTDN', 'QLPBCN', 'QLNQ', 'ND'],
].map((code, i) => ({ id: i + 1, code }))

export type Account = ReturnType<typeof account>

type Given = {
  userName: string
  purpose: string
  fullName: string
  userId: string
  enterpriseId?: string
  editions?: number[]
  /** The edition that opens without a question. */
  defaultEdition?: number | null
  isVerify?: boolean
  hasSecondStep?: boolean
  isPasswordExpired?: boolean
  lastChangePassword?: string
  isStaffCode?: boolean
  /** 1 works for their enterprise, 5 is a customer who signs for themselves. */
  userType?: number
}

const account = (given: Given) => {
  const editions = given.editions ?? [EDITION.QUILLON]
  return {
    enterpriseId: '1001',
    defaultEdition: editions.length === 1 ? editions[0] : null,
    isVerify: true,
    hasSecondStep: false,
    isPasswordExpired: false,
    lastChangePassword: daysAgo(20),
    isStaffCode: false,
    userType: 1,
    ...given,
    editions,
    /** The contract edition in use; the internal one has a host of its own. */
    edition: editions[0],
    password: PASSWORD,
    email: `${given.userName.toLowerCase()}@minhan.example`,
    phone: `09120000${given.userId.slice(-2)}`,
    failCount: 0,
    permissions: ALL_PERMISSIONS,
    permissionDTOS: INTERNAL_FEATURES,
  }
}

export const accounts = () => [
  account({ userName: 'contract', purpose: 'Một phiên bản', fullName: 'Nguyễn Minh Anh', userId: '2001' }),
  account({
    userName: 'editions',
    purpose: 'Ba phiên bản, chưa chọn mặc định',
    fullName: 'Trần Quốc Bảo',
    userId: '2002',
    editions: [EDITION.PARVELA, EDITION.QUILLON, EDITION.TESSARO],
  }),
  account({
    userName: 'twostep',
    purpose: 'Đăng nhập hai bước',
    fullName: 'Lê Thu Hà',
    userId: '2003',
    hasSecondStep: true,
  }),
  account({
    userName: 'unverified',
    purpose: 'Hai bước, chưa xác thực chủ thể',
    fullName: 'Phạm Gia Huy',
    userId: '2004',
    hasSecondStep: true,
    isVerify: false,
  }),
  account({
    userName: 'expired',
    purpose: 'Mật khẩu đã hết hạn',
    fullName: 'Hoàng Thị Lan',
    userId: '2005',
    enterpriseId: '1002',
    editions: [EDITION.PARVELA, EDITION.QUILLON],
    defaultEdition: EDITION.QUILLON,
    isPasswordExpired: true,
    lastChangePassword: daysAgo(95),
  }),
  account({
    userName: 'firsttime',
    purpose: 'Đăng nhập lần đầu',
    fullName: 'Vũ Đức Long',
    userId: '2006',
    lastChangePassword: '',
  }),
  account({
    userName: 'NV001',
    purpose: 'Mã nhân viên, phiên bản nội bộ',
    fullName: 'Đặng Ngọc Mai',
    userId: '2007',
    editions: [EDITION.TESSARO],
    isStaffCode: true,
  }),
  account({
    userName: 'person',
    purpose: 'Khách hàng cá nhân, ký bằng OTP',
    fullName: 'Đinh Hoài Nam',
    userId: '2008',
    enterpriseId: '1003',
    userType: 5,
  }),
  account({ userName: 'manager', purpose: 'Có chứng thư số mặc định', fullName: 'Lương Bảo Châu', userId: '2009' }),
]

/**
 * Tokens name their user and their time, so that open pages stay signed in when the service starts again or its data
 * is reset. Only `endSessions` ends them.
 */
export const sessions = (all: Account[]) => {
  const endedAt = new Map<string, number>()
  const ended = (userName: string) => endedAt.get(userName) ?? 0
  return {
    newToken: ({ userName }: Account) => [userName, Math.max(Date.now(), ended(userName) + 1), randomUUID()].join('.'),
    accountOfToken: (token: string) => {
      const [userName, issuedAt] = token.split('.')
      return Number(issuedAt) > ended(userName) ? all.find((it) => it.userName === userName) : undefined
    },
    /** Ends the sessions of one user, or of everybody. */
    endSessions: (userName?: string) =>
      all.filter((it) => !userName || it.userName === userName).forEach((it) => endedAt.set(it.userName, Date.now())),
  }
}
