/*
 * Provides the accounts of the sandbox and the tokens that keep them signed in. `account`
 * completes a short description with defaults and derived values, and `accounts` builds the whole
 * list from it. `sessions` works on such a list: it issues tokens and finds the account a token
 * belongs to. Tokens are not stored; the only state is the time at which each user's sessions were
 * last ended.
 */
import { randomUUID } from 'node:crypto'

import type { HostName } from '../service'
import { daysAgo } from './dates'

/**
 * Shared by all accounts at the start: `account` sets it after the given values, and `Given` has
 * no field to choose another.
 */
export const PASSWORD = 'Parvela@123'

/**
 * The numbers that appear in an account's `editions`. TESSARO is the internal edition and the
 * other two are contract editions, a split that `isInternal` and `isOfContractEditions` rely on.
 */
export const EDITION = { PARVELA: 1, QUILLON: 2, TESSARO: 3 }

/** Everything that can be allowed. The codes that limit a user to searching are left out. */
const ALL_PERMISSIONS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 401, 402, 403, 404, 405, 406]

/**
 * Ids follow the position in the list, from 1 for `QLTL` to 24 for `ND`. A code inserted in the
 * middle shifts the ids of those after it, so new ones belong at the end.
 */
const INTERNAL_FEATURES = [
  ...['QLTL', 'TLCTL', 'TLNTDT', 'TLDUQ', 'QLCHC', 'QLLTL', 'PTKDN', 'CHDN', 'PQND', 'QLKH', 'XDSKH', 'CNKH', 'QLBC'],
  ...['BCTLCTL', 'BCTLCTNTDT', 'BCTLDUQ', 'BCSLTL', 'BCSLTN', 'BCTTN', 'QLTTDN', 'TTDN', 'QLPBCN', 'QLNQ', 'ND'],
].map((code, i) => ({ id: i + 1, code }))

/**
 * Taken from what `account` returns, so a field added there is part of the type at once.
 */
export type Account = ReturnType<typeof account>

/**
 * What one account says about itself. The optional fields fall back to the defaults in `account`,
 * so an entry in the list only names what makes it special.
 */
type Given = {
  userName: string
  /** What the account shows: on the page around the app, and in the terminal. */
  purpose: { vi: string; en: string }
  fullName: string
  /**
   * The last two digits also end the phone number: 2041 gets 0912000041. Two ids with the same
   * ending would share a phone.
   */
  userId: string
  /**
   * Must be the id of an enterprise in the world, since the profile routes look it up without a
   * check. Several accounts may share one.
   */
  enterpriseId?: string
  /**
   * The order matters: the first one becomes the `edition` in use. The list must not be empty, or
   * there would be none.
   */
  editions?: number[]
  /** The edition that opens without a question. */
  defaultEdition?: number | null
  isVerify?: boolean
  hasSecondStep?: boolean
  /**
   * Not derived from `lastChangePassword`, so an account with an expired password sets both to fit
   * together.
   */
  isPasswordExpired?: boolean
  lastChangePassword?: string
  isStaffCode?: boolean
  /** 1 works for their enterprise, 5 is a customer who signs for themselves. */
  userType?: number
  /** How the internal edition sees the enterprise: 1 is its own, 2 a partner. */
  enterpriseType?: number
  /**
   * Replaces the default list as a whole and is not merged with it: `[401]` leaves that single
   * permission, and an empty list leaves none.
   */
  permissions?: number[]
  permissionDTOS?: { id: number; code: string }[]
  isAdminDefault?: boolean
  isLocked?: boolean
}

/**
 * Builds the full record in three layers: defaults, then the given values, then the values that
 * are always derived. A later layer wins, so the order of the spread must stay.
 */
const account = (given: Given) => {
  // Worked out before the record, because `defaultEdition` and `edition` depend on it. It is set
  // again after the spread, so that an `editions` given as undefined cannot undo the fallback.
  const editions = given.editions ?? [EDITION.QUILLON]
  // In lower case, so the staff code `NV001` has a mailbox named `nv001`. The linked Google
  // account uses the same address.
  const email = `${given.userName.toLowerCase()}@minhan.example`
  // A single edition is its own default, while several leave it at null unless the account names
  // one: `editions` has three and stays at null, `expired` has two and names QUILLON.
  return {
    enterpriseId: '1001',
    defaultEdition: editions.length === 1 ? editions[0] : null,
    isVerify: true,
    hasSecondStep: false,
    isPasswordExpired: false,
    lastChangePassword: daysAgo(20),
    isStaffCode: false,
    userType: 1,
    enterpriseType: 1,
    permissions: ALL_PERMISSIONS,
    permissionDTOS: INTERNAL_FEATURES,
    isAdminDefault: true,
    isLocked: false,
    ...given,
    editions,
    /** The contract edition in use; the internal one has a host of its own. */
    edition: editions[0],
    password: PASSWORD,
    email,
    /** Accounts at other providers with which the user may sign in. */
    links: [{ type: 'GOOGLE', email }],
    phone: `09120000${given.userId.slice(-2)}`,
    failCount: 0,
  }
}

/**
 * Each call builds new records with dates counted from that moment, so a fresh list undoes changes
 * to the fields of an old one. The default permission arrays are shared between accounts and
 * calls, however: assign a new array instead of changing one in place. User names must be unique
 * and free of dots, because tokens are split at dots and lead back to the first account of that
 * name.
 */
export const accounts = () => [
  account({
    userName: 'contract',
    purpose: { vi: 'Một phiên bản', en: 'One edition' },
    fullName: 'Nguyễn Minh Anh',
    userId: '2001',
  }),
  account({
    userName: 'editions',
    purpose: { vi: 'Ba phiên bản, chưa chọn mặc định', en: 'Three editions, none of them the default' },
    fullName: 'Trần Quốc Bảo',
    userId: '2002',
    editions: [EDITION.PARVELA, EDITION.QUILLON, EDITION.TESSARO],
  }),
  account({
    userName: 'twostep',
    purpose: { vi: 'Đăng nhập hai bước', en: 'Sign-in in two steps' },
    fullName: 'Lê Thu Hà',
    userId: '2003',
    hasSecondStep: true,
  }),
  account({
    userName: 'unverified',
    purpose: { vi: 'Hai bước, chưa xác thực chủ thể', en: 'Two steps, identity not yet verified' },
    fullName: 'Phạm Gia Huy',
    userId: '2004',
    enterpriseId: '1009',
    hasSecondStep: true,
    isVerify: false,
  }),
  account({
    userName: 'expired',
    purpose: { vi: 'Mật khẩu đã hết hạn', en: 'Expired password' },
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
    purpose: { vi: 'Đăng nhập lần đầu', en: 'First sign-in' },
    fullName: 'Vũ Đức Long',
    userId: '2006',
    lastChangePassword: '',
  }),
  account({
    userName: 'NV001',
    purpose: { vi: 'Mã nhân viên, phiên bản nội bộ', en: 'Staff code, internal edition' },
    fullName: 'Đặng Ngọc Mai',
    userId: '2007',
    editions: [EDITION.TESSARO],
    isStaffCode: true,
  }),
  account({
    userName: 'person',
    purpose: {
      vi: 'Khách hàng cá nhân, ký bằng OTP hoặc eKYC',
      en: 'Private customer, signs by one-time code or eKYC',
    },
    fullName: 'Đinh Hoài Nam',
    userId: '2008',
    enterpriseId: '1003',
    userType: 5,
  }),
  account({
    userName: 'manager',
    purpose: { vi: 'Có chứng thư số mặc định', en: 'Has a default certificate' },
    fullName: 'Lương Bảo Châu',
    userId: '2009',
  }),
  account({
    userName: 'sales',
    purpose: { vi: 'Nhân viên chỉ được thêm khách hàng', en: 'Staff who may only add customers' },
    fullName: 'Âu Dương Khải',
    userId: '2010',
    editions: [EDITION.PARVELA],
    userType: 2,
    permissions: [401],
    isAdminDefault: false,
  }),
  account({
    userName: 'company',
    purpose: { vi: 'Doanh nghiệp có giấy tờ đính kèm', en: 'Enterprise with papers in its profile' },
    fullName: 'Đàm Thanh Sơn',
    userId: '2011',
    enterpriseId: '1004',
  }),
  account({
    userName: 'passport',
    purpose: { vi: 'Cá nhân chưa khai loại giấy tờ', en: 'Private customer whose kind of paper is missing' },
    fullName: 'Hứa Lan Chi',
    userId: '2012',
    enterpriseId: '1005',
    userType: 5,
  }),
  account({
    userName: 'citizen',
    purpose: { vi: 'Cá nhân chưa xác thực chủ thể', en: 'Private customer, identity not yet verified' },
    fullName: 'Tô Minh Khuê',
    userId: '2013',
    enterpriseId: '1006',
    userType: 5,
    isVerify: false,
  }),
  account({
    userName: 'founder',
    purpose: { vi: 'Doanh nghiệp chưa xác thực chủ thể', en: 'Enterprise, identity not yet verified' },
    fullName: 'Đàm Thanh Sơn',
    userId: '2014',
    enterpriseId: '1004',
    isVerify: false,
  }),
  account({
    userName: 'partner',
    purpose: { vi: 'Doanh nghiệp đối tác, phiên bản nội bộ', en: 'Partner enterprise, internal edition' },
    fullName: 'Kiều Thanh Vân',
    userId: '2015',
    enterpriseId: '1002',
    editions: [EDITION.TESSARO],
    userType: 3,
    enterpriseType: 2,
  }),
  account({
    userName: 'signer',
    purpose: { vi: 'Khách hàng cá nhân, phiên bản nội bộ', en: 'Private customer, internal edition' },
    fullName: 'Mạc Đình Phúc',
    userId: '2016',
    enterpriseId: '1010',
    editions: [EDITION.TESSARO],
    userType: 5,
    enterpriseType: 2,
  }),
  account({
    userName: 'workshop',
    purpose: {
      vi: 'Doanh nghiệp chưa xác thực chủ thể, phiên bản nội bộ',
      en: 'Enterprise, identity not yet verified, internal edition',
    },
    fullName: 'Nghiêm Bảo Trâm',
    userId: '2031',
    enterpriseId: '1007',
    editions: [EDITION.TESSARO],
    isVerify: false,
    userType: 3,
    enterpriseType: 2,
  }),
  account({
    userName: 'newcomer',
    purpose: {
      vi: 'Cá nhân chưa xác thực chủ thể, phiên bản nội bộ',
      en: 'Private customer, identity not yet verified, internal edition',
    },
    fullName: 'Lại Thuỳ Dung',
    userId: '2032',
    enterpriseId: '1008',
    editions: [EDITION.TESSARO],
    isVerify: false,
    userType: 5,
    enterpriseType: 2,
  }),
  account({
    userName: 'norights',
    purpose: {
      vi: 'Nhân viên chưa được phân quyền, phiên bản nội bộ',
      en: 'Staff without any right, internal edition',
    },
    fullName: 'Trịnh Khánh Ly',
    userId: '2017',
    editions: [EDITION.TESSARO],
    userType: 2,
    permissions: [],
    permissionDTOS: [],
    isAdminDefault: false,
  }),
  account({
    userName: 'NV004',
    purpose: {
      vi: 'Mã nhân viên có 23 phương thức ký, chỉ xem phương thức của doanh nghiệp',
      en: 'Staff code with 23 signing methods, may only look at those of the enterprise',
    },
    fullName: 'Chu Hải Yến',
    userId: '2041',
    editions: [EDITION.TESSARO],
    isStaffCode: true,
    isAdminDefault: false,
  }),
  account({
    userName: 'NV002',
    purpose: { vi: 'Mã nhân viên, tài khoản bị khoá', en: 'Staff code, locked account' },
    fullName: 'Thân Trọng Nghĩa',
    userId: '2018',
    editions: [EDITION.TESSARO],
    isStaffCode: true,
    isLocked: true,
  }),
  account({
    userName: 'NV019',
    purpose: {
      vi: 'Chỉ xem và thêm khách hàng, phiên bản nội bộ',
      en: 'May only see and add customers, internal edition',
    },
    fullName: 'Cù Huy Hoàng',
    userId: '2019',
    editions: [EDITION.TESSARO],
    isStaffCode: true,
    userType: 2,
    permissions: [],
    permissionDTOS: [{ id: 1, code: 'XDSKH' }],
    isAdminDefault: false,
  }),
]

/**
 * Not the opposite of the next function: an account with all three editions satisfies both.
 */
export const isInternal = ({ editions }: Account) => editions.includes(EDITION.TESSARO)
export const isOfContractEditions = ({ editions }: Account) => editions.some((it) => it !== EDITION.TESSARO)

/**
 * Tokens name their host, their user and their time, so that open pages stay signed in when the service starts again or
 * its data is reset. Only `endSessions` ends them.
 */
export const sessions = (all: Account[]) => {
  // The time in milliseconds of each user's last `endSessions`. It lives in this closure, so
  // another call of `sessions` starts with nothing ended.
  const endedAt = new Map<string, number>()
  // Zero for a user whose sessions were never ended, which lets tokens of any earlier time pass.
  const ended = (userName: string) => endedAt.get(userName) ?? 0
  return {
    // The time is pushed past the last end, because a token counts only if it is strictly later.
    // If the sessions end at 5000 and the user signs in within the same millisecond, the token
    // gets 5001 and works. The random part keeps two tokens of the same millisecond apart.
    newToken: ({ userName }: Account, host: HostName) =>
      [host, userName, Math.max(Date.now(), ended(userName) + 1), randomUUID()].join('.'),
    accountOfToken: (token: string) => {
      // The host comes first and is not needed here. A token with fewer parts has no time, which
      // turns into NaN; the comparison below is then false and no account is found.
      const [, userName, issuedAt] = token.split('.')
      // A token from the very millisecond of the end is over as well. A user name that is not in
      // the list gives undefined too.
      return Number(issuedAt) > ended(userName) ? all.find((it) => it.userName === userName) : undefined
    },
    /** Ends the sessions of one user, or of everybody. */
    endSessions: (userName?: string) =>
      all.filter((it) => !userName || it.userName === userName).forEach((it) => endedAt.set(it.userName, Date.now())),
  }
}
