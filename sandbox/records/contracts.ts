/*
 * Makes sample contracts for a list of accounts, covering many states that a user can meet.
 * `contracts` walks the table `KINDS` for each account of the contract editions, lets
 * `plainContract` derive a complete record from a running id, and lays the result of the kind's
 * `more` over it. Parties, steps, dates and files follow from that id and from who created the
 * contract, so the order of the table decides which id gets which case. A last pass links
 * neighbouring finished contracts.
 */
import { ContractStatus, ContractUserRole } from '../../src/core/constants/codes'
import { type ContractText, formPdf } from '../pdf'
import { type Account, isOfContractEditions } from './accounts'
import { daysAgo } from './dates'
import { customerIdOf, enterprises, type Partner, partners, staff } from './enterprises'
import { attachmentsOf, damagedFile, lockedFile, mainFilesOf, pdfFile, storedFile, type StoredFile } from './files'
import { filledForm, linesOf, SALE_TEMPLATE } from './templateForms'

/** How far a party or a person has come. */
export const STEP = { NOT_YET: 1, WAITING: 2, REFUSED: 3, DONE: 4, CANCELLED: 5, IN_BATCH: 6 } as const

const { SIGN, APPROVE, INITIAL } = ContractUserRole
const { DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, CONNECTING, WAITVERIFY } = ContractStatus

/**
 * Both types are inferred from the functions that build the records, so a new field belongs in the
 * function. That is why values there carry casts such as `null as string | null`: without them the
 * type would allow nothing but null, and `more` could not put a value in.
 */
export type Contract = ReturnType<typeof plainContract>
export type Step = ReturnType<typeof step>

type Person = { userId: string; fullName: string; email: string | null; phone: string | null; userPosition?: string }

/** A person's part in the signing flow. */
export const step = (person: Person, enterpriseId: string, role: number, status: number, isCreatedSide: boolean) => ({
  id: `${enterpriseId}-${person.userId}-${role}`,
  userId: person.userId,
  userName: person.fullName,
  userEmail: person.email,
  userPhone: person.phone,
  userPosition: person.userPosition ?? 'Giám đốc',
  enterpriseId,
  enterpriseSignId: enterpriseId,
  role,
  status,
  order: 1,
  isCreatedSide,
  isSignDigitalCertificate: false,
  signConfig: null as string | null,
  comment: status === STEP.REFUSED ? 'Điều khoản thanh toán chưa đúng thoả thuận.' : (null as string | null),
  processedAt: status === STEP.DONE || status === STEP.REFUSED ? daysAgo(1, 15) : (null as string | null),
  signMethod: status === STEP.DONE && role === SIGN ? 3 : (null as number | null),
  signMetadata:
    status === STEP.DONE && role === SIGN
      ? JSON.stringify({ issuedTo: person.fullName, phoneNumber: person.phone })
      : (null as string | null),
})

/**
 * One enterprise's entry in the contract, where `step` makes one person's. `contractEnterpriseId`
 * is calculated from the enterprise's id, 1001 giving 6001, so that id has to be numeric.
 */
const party = (side: Partner, status: number, isCreatedSide: boolean) => ({
  enterpriseId: side.enterpriseId,
  contractEnterpriseId: Number(side.enterpriseId) + 5000,
  enterpriseName: side.name,
  certificateNo: side.taxCode,
  enterpriseCertificateNo: side.taxCode,
  enterpriseEmail: side.email,
  enterprisePhone: side.phone,
  customerId: customerIdOf(side),
  customerType: 10001,
  contractUserId: null,
  userName: side.representative,
  role: SIGN as number,
  status,
  order: isCreatedSide ? 1 : 2,
  isCreatedSide,
  isSignNoLogin: false,
  signConfig: JSON.stringify({ resize: false, showImage: true }) as string | null,
  comment: status === STEP.REFUSED ? 'Giá trị hợp đồng chưa đúng báo giá.' : null,
  processedAt: status === STEP.DONE || status === STEP.REFUSED ? daysAgo(1, 16) : null,
})

/** Contracts of one kind in a user's lists. */
export type Kind = {
  /**
   * `more` is called with `i` from 0 to `count` - 1, so lowering this can drop a special case:
   * `peculiar` needs at least 23.
   */
  count: number
  by: 'me' | 'colleague' | 'partner'
  status: number
  /** The user's own part in the flow, where there is one. */
  mine?: { role: number; status: number }
  /**
   * Gets the complete plain contract, so that its id, files or steps can be reused. The result
   * replaces whole fields: to add to a list such as `mainFiles`, repeat what was in it.
   */
  more?: (i: number, me: Account, contract: Contract) => Partial<Contract>
}

/** How the service wants a step to be signed: `signConfig` of everyone on the user's side. */
const signedSo = ({ steps }: Contract, me: Account, signConfig: object) =>
  steps.map((it) =>
    it.userId === me.userId ? { ...it, isSignDigitalCertificate: true, signConfig: JSON.stringify(signConfig) } : it,
  )

const appendix = ({ id, code }: Contract, me: Account, fileName: string) =>
  pdfFile(id * 10 + 7, fileName, { code, name: 'Phụ lục', sides: [ownSide(me), partners()[0]], pages: 1 })

/** Contracts that are not signed like any other; the first user's are 119 to 123. */
const peculiar = (i: number, me: Account, contract: Contract): Partial<Contract> => {
  const { id, mainFiles } = contract
  // `i` counts from 0 within the kind: the first user's ids start with 101, and 101 + 18 = 119.
  // This holds as long as the kind stays first in `KINDS`. Other positions, among them the busy
  // user's extra contracts, stay plain.
  switch (i) {
    case 18:
      return { mainFiles: [damagedFile(id)] }
    case 19:
      return { mainFiles: [lockedFile(id)] }
    case 20:
      return { mainFiles: [...mainFiles, appendix(contract, me, mainFiles[0].fileName)] }
    case 21:
      return { isConfirmBCT: true, bctConfirmStatus: 2 }
    case 22:
      return { hasPlaces: true, steps: signedSo(contract, me, { resize: true }) }
    default:
      return {}
  }
}

/** A draft that was written from a template, with the values of its form. */
const fromTemplate = ({ id, code, parties }: Contract, me: Account): Partial<Contract> => {
  // The amounts are typed in, not calculated, and have to agree: 12 × 1234.5 = 14814, and 10% tax
  // on top makes 16295.4. Whoever changes quantity, price or tax must also change both sums and
  // the words in `BANG_CHU`. `parties` is sorted with the created side first, so the creator is
  // the seller here.
  const fields = filledForm({
    SO_HD: code,
    NGAY_GIAO: '15/01/2027',
    DIA_DIEM: 'Số 18 phố Lý Thường Kiệt, Hà Nội',
    BAN_TEN: parties[0].enterpriseName,
    BAN_MST: parties[0].enterpriseCertificateNo,
    MUA_TEN: { value: parties[1].enterpriseName, valueId: parties[1].customerId },
    MUA_DC: 'Số 40 đường Nguyễn Huệ, Thành phố Hồ Chí Minh',
    SO_LUONG: 12,
    DON_GIA: 1234.5,
    THUE: 10,
    THANH_TOAN: { value: JSON.stringify({ id: 1, value: 'Chuyển khoản', code: 'L1' }), valueId: 1 },
    NGANH: { value: 'Nội thất', valueId: 2 },
    BAO_HANH: '24 tháng',
    TIEN_HANG: 14814,
    TONG: 16295.4,
    BANG_CHU: 'Mười sáu nghìn hai trăm chín mươi lăm đồng',
  })
  const name = 'Hợp đồng mua bán hàng hoá'
  // A party's entry has no `shortName`, hence the search for the partner by id. If the other side
  // is not among the partners, the first partner is used.
  const partner = partners().find((it) => it.enterpriseId === parties[1].enterpriseId) ?? partners()[0]
  const makeFile = () => formPdf({ name, sides: [ownSide(me), partner], lines: linesOf(fields) })
  return {
    name: `${name} - ${partner.shortName}`,
    typeId: 0,
    templateId: SALE_TEMPLATE,
    fields,
    mainFiles: [storedFile(id * 10, `${name}.pdf`, 'application/pdf', makeFile, 2)],
    signatures: [
      { signature: { object: 'ENTERPRISE', name: 'Bên bán', positions: [{ page: 2, x: 96, y: 856 }] } },
      {
        signature: { object: 'CUSTOMER', name: 'Bên mua', positions: [{ page: 2, x: 418, y: 856 }] },
        customerId: parties[1].customerId,
      },
    ],
  }
}

/** Every other draft was made from files, two of them. */
const draft = (i: number, me: Account, contract: Contract): Partial<Contract> =>
  i % 2 ? { mainFiles: [...contract.mainFiles, appendix(contract, me, 'Phụ lục.pdf')] } : fromTemplate(contract, me)

/** A draft that the parties still talk about. The second one was written from a template. */
const negotiated = (i: number, me: Account, contract: Contract) => {
  const partner = partners()[0]
  const draft = {
    code: 'BG-01',
    name: 'Báo giá điều chỉnh',
    sides: [ownSide(me), partner],
    pages: 1,
  } satisfies ContractText
  const question: Comment = {
    id: 1,
    userId: `${partner.enterpriseId}1`,
    content: 'Bên chúng tôi đề nghị thanh toán trong vòng 10 ngày làm việc.',
    createTime: daysAgo(2, 9, 15),
    files: [],
    parent: null,
    contractEnterpriseName: partner.name,
    name: partner.representative,
    fullName: partner.representative,
    phone: partner.phone,
  }
  // The spread comes first so that the fields below win over the question's. `parent` holds the
  // question itself, not its id, and the question's own `parent` is null, so the chain ends there.
  const answer: Comment = {
    ...question,
    id: 2,
    userId: me.userId,
    content: 'Chúng tôi đồng ý và sẽ cập nhật Điều 2.',
    files: [pdfFile(Number(me.userId), 'Báo giá điều chỉnh.pdf', draft)],
    createTime: daysAgo(1, 14, 40),
    parent: question,
    contractEnterpriseName: ownSide(me).name,
    name: me.fullName,
    fullName: me.fullName,
    phone: me.phone,
  }
  // For `i` = 1 the contract also gets all that `fromTemplate` returns; otherwise `false` is
  // spread, which adds nothing.
  return { negotiate: true, comments: [question, answer], ...(i === 1 && fromTemplate(contract, me)) }
}
const confirmedBy = (userId: string, fullName: string, status: number) => [
  {
    userId,
    enterpriseId: '1001',
    name: fullName,
    fullName,
    email: 'xacnhan@minhan.example',
    phone: '0987000012' as string | null,
    userPosition: 'Trưởng phòng Pháp chế',
    status,
    createdTime: daysAgo(2),
    reason: null as string | null,
    processedAt: status === STEP.DONE ? daysAgo(1) : (null as string | null),
  },
]

/**
 * Ids are given out in this order, so a kind that is added or resized shifts the ids of everything
 * after it, later users' included. The table is built when the module loads: `peculiar`, `draft`
 * and `negotiated` must be declared above it, while `shareWith` may stand below because it is
 * called inside a function that runs later.
 */
const KINDS: Kind[] = [
  { count: 26, by: 'partner', status: PROCESSING, mine: { role: SIGN, status: STEP.WAITING }, more: peculiar },
  { count: 3, by: 'colleague', status: FINISHED, mine: { role: SIGN, status: STEP.DONE } },
  { count: 2, by: 'partner', status: REJECTED, mine: { role: SIGN, status: STEP.REFUSED } },
  { count: 2, by: 'partner', status: CANCELLED, mine: { role: SIGN, status: STEP.WAITING } },
  { count: 1, by: 'partner', status: PROCESSING, mine: { role: SIGN, status: STEP.IN_BATCH } },

  {
    count: 8,
    by: 'colleague',
    status: PROCESSING,
    mine: { role: APPROVE, status: STEP.WAITING },
    // `i` is 0 for the first of the eight, which alone gets a `signConfig`.
    more: (i, me, contract) => (i ? {} : { steps: signedSo(contract, me, { showImage: false }) }),
  },
  { count: 2, by: 'colleague', status: FINISHED, mine: { role: APPROVE, status: STEP.DONE } },
  { count: 1, by: 'colleague', status: REJECTED, mine: { role: APPROVE, status: STEP.REFUSED } },
  { count: 1, by: 'colleague', status: CANCELLED, mine: { role: APPROVE, status: STEP.WAITING } },

  { count: 6, by: 'colleague', status: PROCESSING, mine: { role: INITIAL, status: STEP.WAITING } },
  { count: 2, by: 'colleague', status: PROCESSING, mine: { role: INITIAL, status: STEP.DONE } },
  { count: 1, by: 'colleague', status: PROCESSING, mine: { role: INITIAL, status: STEP.REFUSED } },
  { count: 1, by: 'colleague', status: FINISHED, mine: { role: INITIAL, status: STEP.WAITING } },

  { count: 5, by: 'me', status: DRAFT, more: draft },
  {
    count: 7,
    by: 'me',
    status: PROCESSING,
    more: (i) => ({ cecaReTry: i === 0, isConfirmBCT: i < 2, bctConfirmStatus: 2 }),
  },
  { count: 2, by: 'me', status: PROCESSING, mine: { role: SIGN, status: STEP.WAITING } },
  { count: 3, by: 'me', status: REJECTED },
  {
    count: 5,
    by: 'me',
    status: FINISHED,
    // Over the five contracts `identifyStatus` runs 3, 4, 5, 3, 4 and `bctConfirmStatus` 4, 3, 4,
    // 4, 4, while `isConfirmBCT` is true for the first three.
    more: (i) => ({
      cecaReTry: i === 0,
      isConfirmBCT: i < 3,
      bctConfirmStatus: i === 1 ? 3 : 4,
      identifyStatus: 3 + (i % 3),
    }),
  },
  { count: 1, by: 'me', status: FINISHED, more: () => ({ contractTerminationStatus: 2 }) },
  { count: 1, by: 'me', status: FINISHED, more: () => ({ contractTerminationStatus: 4 }) },
  { count: 2, by: 'me', status: CANCELLED },
  { count: 1, by: 'me', status: CONNECTING },
  { count: 2, by: 'me', status: WAITVERIFY },
  {
    count: 2,
    by: 'me',
    status: WAITVERIFY,
    more: () => ({ userApproves: confirmedBy('12', 'Cao Thị Ngọc Ánh', STEP.WAITING) }),
  },

  {
    count: 3,
    by: 'colleague',
    status: WAITVERIFY,
    // Here the user is the one who has to confirm what a colleague created, so the entry carries
    // the user's own id.
    more: (_, me) => ({ userApproves: confirmedBy(me.userId, me.fullName, STEP.WAITING) }),
  },
  { count: 2, by: 'me', status: DRAFT, more: negotiated },
  { count: 3, by: 'partner', status: DRAFT, mine: { role: SIGN, status: STEP.NOT_YET }, more: negotiated },
  { count: 1, by: 'partner', status: FINISHED, mine: { role: SIGN, status: STEP.DONE }, more: negotiated },
  { count: 6, by: 'colleague', status: FINISHED, more: (_, me) => ({ contractShares: [shareWith(me)] }) },
  { count: 4, by: 'partner', status: FINISHED, more: (_, me) => ({ sharedWith: [me.enterpriseId] }) },
]

/** The list of contracts to sign grows so long for this user that its pages can be seen to end. */
const BUSY_USER = '2001'
/**
 * Added to the first kind's 26, which makes 60 contracts for this user.
 */
const MORE_TO_SIGN = 34

export const shareWith = ({ userId, fullName, email }: Pick<Account, 'userId' | 'fullName' | 'email'>) => ({
  type: 'USER',
  receiveId: userId as string | number,
  receiveName: fullName,
  receiveEmail: email as string | null,
  userPosition: 'Chuyên viên',
  departmentCode: null as string | null,
  departmentName: null as string | null,
  representativeIsActive: true,
  status: 1 as number | string,
})

const SUBJECTS = [
  'Hợp đồng thuê văn phòng',
  'Hợp đồng cung cấp thiết bị',
  'Hợp đồng dịch vụ bảo trì',
  'Hợp đồng lao động',
  'Phụ lục hợp đồng vận chuyển',
  'Hợp đồng tư vấn pháp lý',
  'Hợp đồng quảng cáo',
  'Thoả thuận bảo mật thông tin',
  'Hợp đồng thuê kho',
  'Hợp đồng mua bán hàng hoá',
]

/**
 * Gives the user's enterprise the shape of a partner, so that `party` and the PDFs treat both
 * sides alike, with the user as its representative. If the account's enterprise is not found, the
 * first one is used.
 */
const ownSide = (me: Account): Partner => {
  const own = enterprises().find((it) => it.id === me.enterpriseId) ?? enterprises()[0]
  return {
    enterpriseId: own.id,
    customerId: Number(own.id),
    name: own.name,
    shortName: own.name,
    taxCode: own.taxCode,
    representative: me.fullName,
    email: own.email,
    phone: own.phone,
  }
}

/** How far the others have come, where the kind doesn't say. */
const usualStep = (status: number, isFirst: boolean) => {
  // The first three checks settle the step for both sides alike; `isFirst` counts for what
  // remains. A rejected contract thus gives DONE for the first side and REFUSED for the other, one
  // in progress DONE and WAITING.
  if (status === FINISHED) return STEP.DONE
  if (status === DRAFT || status === WAITVERIFY) return STEP.NOT_YET
  if (status === CONNECTING) return STEP.IN_BATCH
  if (isFirst) return STEP.DONE
  return status === REJECTED ? STEP.REFUSED : STEP.WAITING
}

/** A contract like any other. */
export const plainContract = (id: number, { by, status, mine }: Omit<Kind, 'more'>, me: Account) => {
  const all = partners()
  const other = all[id % all.length]
  const own = ownSide(me)
  const isOwn = by !== 'partner'
  // Needs at least four people in `staff()`; with fewer, `colleague` could be undefined and
  // reading its id would throw.
  const colleague = staff()[id % 4]
  // All three are built and `by` picks one. The partner's person has the enterprise's id with a 1
  // after it; `otherPerson` below must use the same, so that creator and signer are one person.
  const creator = {
    me,
    colleague: { userId: colleague.id, fullName: colleague.fullName },
    partner: { userId: `${other.enterpriseId}1`, fullName: other.representative },
  }[by]
  // Spreads the ages without chance, so that an id gives the same age each time: 101 × 37 = 3737,
  // and 3737 % 170 = 167 days. Contracts not in progress get 10 more, which keeps `finishDate`
  // (age - 3) and `cancelTime` (age - 2) in the past.
  const age = ((id * 37) % 170) + (status === PROCESSING ? 0 : 10)
  // A partner that created the contract counts as first where the user has a part: while the
  // contract is in progress the partner is DONE and the user's step comes from `mine`. In other
  // cases the partner comes second.
  const otherStep = mine && by !== 'me' ? usualStep(status, !isOwn) : usualStep(status, false)
  const otherPerson = {
    userId: `${other.enterpriseId}1`,
    fullName: other.representative,
    email: other.email,
    phone: other.phone,
  }
  const signer = { ...colleague, userId: colleague.id }
  const ownStatus = mine?.status ?? usualStep(status, true)
  // Each side has one step. Where the kind gives the user a part, the user takes their side's
  // place; otherwise a colleague signs for it, even on contracts that the user created.
  const steps = [
    mine
      ? step(me, own.enterpriseId, mine.role, mine.status, isOwn)
      : step(signer, own.enterpriseId, SIGN, ownStatus, isOwn),
    step(otherPerson, other.enterpriseId, SIGN, otherStep, !isOwn),
  ]
  const name = `${SUBJECTS[id % SUBJECTS.length]} - ${other.shortName}`
  // One day before `receivedTime`, at the same time of day. For 101 the hour is 8 + 101 % 9 = 10
  // and the minute 1313 % 60 = 53.
  const createdTime = daysAgo(age + 1, 8 + (id % 9), (id * 13) % 60)
  const code = `HĐ-${String(id).padStart(4, '0')}/${createdTime.slice(0, 4)}`
  const sidesInOrder: ContractText['sides'] = isOwn ? [own, other] : [other, own]
  const text = { code, name, sides: sidesInOrder }
  // A negative number of days gives `daysAgo` a date ahead: at age 167, `expiredDate` passes 167 -
  // 365 = -198, so it lies 198 days from now.
  return {
    id,
    code,
    name,
    status: status as number,
    enterpriseId: (isOwn ? own : other).enterpriseId,
    createdBy: creator.userId,
    createdUser: creator.fullName,
    senderName: creator.fullName,
    createdTime,
    receivedTime: daysAgo(age, 8 + (id % 9), (id * 13) % 60),
    typeId: 1,
    /** Of a contract that was written from a template, with the values of its form and the places for signatures. */
    templateId: 501,
    fields: [] as object[],
    signatures: [] as object[],
    /** Where the parties sign, if somebody has placed that by hand. */
    planned: null as object[] | null,
    formType: 'CONTRACT',
    negotiate: false,
    contractTerminationStatus: null as number | null,
    summary: `Thoả thuận giữa ${own.name} và ${other.name}.`,
    description: null as string | null,
    expiredDate: daysAgo(age - 365),
    finishDate: status === FINISHED ? daysAgo(Math.max(age - 3, 0), 16) : daysAgo(age - 30, 17),
    cancelTime: status === CANCELLED ? daysAgo(Math.max(age - 2, 0), 10) : (null as string | null),
    cancelReason: status === CANCELLED ? 'Hai bên thống nhất ký lại theo mẫu mới.' : (null as string | null),
    cancelUserFullName: status === CANCELLED ? creator.fullName : (null as string | null),
    /** Somebody has planned where the parties sign. */
    hasPlaces: status === DRAFT,
    isConfirmBCT: false,
    bctConfirmStatus: null as number | null,
    cecaReTry: false,
    identifyStatus: null as number | null,
    verifyPrice: isOwn ? 45_000 : 0,
    verifyPriceDetails: isOwn
      ? [
          { customer: own.name, price: 15_000, quantity: 1, signDate: daysAgo(age), money: 15_000 },
          { customer: other.name, price: 15_000, quantity: 2, signDate: daysAgo(age), money: 30_000 },
        ]
      : [],
    userApproves: [] as ReturnType<typeof confirmedBy>,
    contractShares: [] as ReturnType<typeof shareWith>[],
    contractSharePartners: [] as SharePartner[],
    /** Enterprises that a partner lets read the contract. */
    sharedWith: [] as string[],
    parents: [] as ReturnType<typeof linkTo>[],
    terminations: [] as ReturnType<typeof linkTo>[],
    // Partners that are asked to sign do it by a link, without an account.
    parties: [party(own, ownStatus, isOwn), { ...party(other, otherStep, !isOwn), isSignNoLogin: isOwn }].sort(
      createdSideFirst,
    ),
    steps: steps.sort(createdSideFirst),
    mainFiles: mainFilesOf(id, text),
    attachments: attachmentsOf(id, text),
    comments: [] as Comment[],
  }
}

/**
 * Puts true before false: 0 - 1 = -1 when `a` is on the created side. `fromTemplate` relies on
 * this order when it reads `parties[0]` and `parties[1]`.
 */
const createdSideFirst = (a: { isCreatedSide: boolean }, b: { isCreatedSide: boolean }) =>
  Number(b.isCreatedSide) - Number(a.isCreatedSide)

type Linked = { id: number; code: string; name: string; status: number }

type SharePartner = {
  id: number
  contractId: number
  customerId?: number
  enterpriseId?: string
  receiveName: string
  receiveEmail: string | null
  receivePhone: string | null
  permission: string
}

export type Comment = {
  id: number
  userId: string
  content: string
  createTime: string
  files: StoredFile[]
  parent: Comment | null
  contractEnterpriseName: string
  name: string
  fullName: string
  phone: string | null
}

/** Every user of the contract editions has contracts of every kind; the first user's begin with 101. */
export const contracts = (accounts: Account[]) => {
  // One counter for all users, raised before use, so the first id is 101 and none comes twice.
  // Accounts and kinds are walked in order, which gives the same ids on each call with the same
  // accounts.
  let id = 100
  const all: Contract[] = accounts.filter(isOfContractEditions).flatMap((me) =>
    KINDS.flatMap((kind, k) => {
      const count = kind.count + (k === 0 && me.userId === BUSY_USER ? MORE_TO_SIGN : 0)
      return Array.from({ length: count }, (_, i) => {
        const contract = plainContract(++id, kind, me)
        // What `more` returns wins over the plain contract. A kind without `more` spreads
        // undefined, which adds nothing.
        return { ...contract, ...kind.more?.(i, me, contract) }
      })
    }),
  )
  all.forEach((contract, i) => {
    // Undefined for the very first contract, hence the `?.` below. A finished contract is linked
    // to the one before it if that is finished too, so the first of a run gets no link. No link
    // crosses from one user to the next, as a user's contracts begin with a kind in progress.
    const previous = all[i - 1]
    if (contract.status !== FINISHED || previous?.status !== FINISHED) return
    if (contract.contractTerminationStatus) contract.terminations = [linkTo(previous)]
    else contract.parents = [linkTo(previous)]
  })
  return all
}

/**
 * Copies four fields instead of passing the contract on, so that links do not nest contract within
 * contract. A status that changes later is not carried over.
 */
export const linkTo = ({ id, code, name, status }: Linked) => ({ id, code, name, status })
