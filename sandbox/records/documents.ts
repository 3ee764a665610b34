/*
 * Builds the sample documents of the internal host, one set for each internal account. KINDS lists
 * what a user has, and documents() walks accounts, then kinds, handing each new id to document().
 * That function takes a plain contract, marks it as signed where its status implies so, adds the
 * values of ownFields and lets the kind's more override the result. Ids come from one running
 * counter, so the order of accounts and kinds fixes them. Links between finished documents are set
 * last, when the whole list exists.
 */
import {
  ContractStatus,
  ContractUserRole,
  ENT_TYPE,
  EnumAuthorizeSetupStatus,
  SIGN_PLATFORM,
  SignRoles,
  TypeDocument,
} from '../../src/core/constants/codes'
import { decodeId } from '../../src/core/text'
import type { HostName } from '../service'
import { type Account, isInternal } from './accounts'
import { daysAgo } from './dates'
import { partners, staff } from './enterprises'
import { damagedFile, pdfFile } from './files'
import { type Contract, type Kind, linkTo, plainContract, shareWith, STEP, type Step, step } from './contracts'

const { SIGN, APPROVE, INITIAL } = ContractUserRole
const { DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, ISSUED, STAMPING, MARKED } = ContractStatus
const { REFUSE_TO_STAMP, PRESENTING_FOR_CORVANE_REGISTRATION, REJECTED_CONTRACT_NUMBER } = ContractStatus

/** The internal host writes the numbers of its documents in Base64. */
export const documentId = (number: number) => Buffer.from(`document:${number}`).toString('base64')

/**
 * The internal host gets text, another host the bare number. numberOf tells them apart by digits
 * alone, which works because the "document:" prefix puts letters into the Base64 text.
 */
export const idFor = (host: HostName, number: number) => (host === 'internal' ? documentId(number) : number)

/** What an id of either host stands for. */
export const numberOf = (id: string | number) => (/^\d+$/.test(String(id)) ? Number(id) : decodeId(String(id)))

/** A document is a contract with the steps that only the internal edition has. */
export type InternalDocument = Contract & ReturnType<typeof ownFields>

/**
 * Starting values that a kind's more may override. InternalDocument is derived from this return
 * type, so the casts matter: a bare null or empty list would be typed too narrowly for the steps
 * and texts that KINDS puts there later.
 */
const ownFields = (contract: Contract, me: Account) => ({
  documentType: TypeDocument.DOCUMENT as string,
  /** Of an agreement that cancels a document: which one. */
  parentId: null as number | null,
  signPlatform: null as string | null,
  ownerName: contract.createdUser,
  supportCreatedBy: null as string | null,
  isCreatedEntType: me.enterpriseType,
  agreeCancelReason: null as string | null,
  contractNumber: null as string | null,
  /** The service gives the number, by the template of the document's type. */
  autoNumber: false,
  autoNumberPositions: [] as object[],
  /** Somebody else is asked to set up who signs. */
  isAuthorizeSetup: false,
  authorizeSetupStatus: null as number | null,
  userAuthorizeSetup: null as Step | null,
  /** The user's enterprise has yet to say who signs for it. */
  isSetSignFlow: false,
  markers: [] as Step[],
  providerNumber: null as Step | null,
})

type DocumentKind = Omit<Kind, 'more'> & {
  more?: (i: number, me: Account, document: InternalDocument) => Partial<InternalDocument>
}

/**
 * The index wraps at 4, the number of people in staff(): i = 5 would pick the second one. Staff
 * records have an id but no userId, so it is copied over for step().
 */
const colleagueStep = (me: Account, i: number, role: number, status: number) =>
  step({ ...staff()[i % 4], userId: staff()[i % 4].id }, me.enterpriseId, role, status, true)

const ownStep = (me: Account, role: number, status: number) => step(me, me.enterpriseId, role, status, true)

const withCertificate = (document: InternalDocument, me: Account) =>
  document.steps.map((it) => (it.userId === me.userId ? { ...it, isSignDigitalCertificate: true } : it))

/** The first documents to sign are special: three files with a damaged one, another platform, planned places. */
const toSign = (i: number, me: Account, document: InternalDocument): Partial<InternalDocument> => {
  const { id, code, mainFiles } = document
  const text = { code, name: 'Phụ lục', sides: [me, partners()[0]].map(sideOf) as [Side, Side], pages: 1 }
  // i starts from 0 within the kind, so the cases are the second to fifth document: 20002 to 20005
  // for the first user. The first one and those after the fifth stay plain.
  switch (i) {
    case 1:
      // The numbers must not meet those of other files: mainFilesOf and attachmentsOf use the last
      // digits 0 to 6, so the appendix takes 7. Document 20002 gets 200027 for it, and 1100020 for
      // the damaged file, as damagedFile multiplies 110002 by 10.
      return { mainFiles: [mainFiles[0], pdfFile(id * 10 + 7, 'Phụ lục.pdf', text), damagedFile(id + 90_000)] }
    case 2:
      return { signPlatform: SIGN_PLATFORM.SAP_PARVELA }
    case 3:
      return { hasPlaces: true, steps: withCertificate(document, me) }
    case 4:
      // They may choose other places.
      return { hasPlaces: true, steps: document.steps.map((it) => ({ ...it, isResize: it.userId === me.userId })) }
    default:
      return {}
  }
}

/** A finished document went to two colleagues by itself, and reached one of them. */
const forwardedByItself = () =>
  staff()
    .slice(0, 2)
    .map((it, i) => ({ ...shareWith({ ...it, userId: it.id }), status: i ? 'SUCCESS' : 'FAILED' }))

type Side = { name: string; taxCode: string; representative: string }
/**
 * Accounts are told from partners by fullName, which partners lack. A user stands as their own
 * representative, with the tax code of enterprise 1001 written out, so a change in enterprises()
 * has to be repeated here.
 */
const sideOf = (one: { name: string; taxCode: string; representative: string } | Account): Side =>
  'fullName' in one ? { name: one.fullName, taxCode: '0109876557', representative: one.fullName } : one

/** The number stands on the first page, and the date beside it. */
const numberBoxes = ({ mainFiles: [{ id: fileId }] }: InternalDocument) => {
  const box = { fileId, pageNumber: 1, y: 60, height: 40, signType: 'image' }
  return [
    {
      ...box,
      x: 60,
      width: 220,
      ...texts({ type: 'CONTRACT_NUMBER', fontSize: 12, fontWeight: 'bold' }, { contractInput: 'HC' }),
    },
    { ...box, x: 480, width: 240, ...texts({ type: 'DD/MM/YYYY', fontSize: 11, fontStyle: 'italic' }, {}) },
  ]
}

const texts = (metadata: object, content: object) => ({
  metadata: JSON.stringify(metadata),
  content: JSON.stringify(content),
})

/**
 * The order and the counts are part of the data, as ids are handed out in this sequence. The
 * counts add up to 73 for a user without extras; one more document moves the ids of all that
 * follow, for later users too, while identityChecks() names 20246 and 20250 outright. The first
 * entry must stay first, because documents() lengthens it for one user.
 */
const KINDS: DocumentKind[] = [
  { count: 8, by: 'partner', status: PROCESSING, mine: { role: SIGN, status: STEP.WAITING }, more: toSign },
  { count: 3, by: 'colleague', status: FINISHED, mine: { role: SIGN, status: STEP.DONE } },
  { count: 2, by: 'partner', status: REJECTED, mine: { role: SIGN, status: STEP.REFUSED } },
  { count: 2, by: 'partner', status: CANCELLED, mine: { role: SIGN, status: STEP.WAITING } },
  { count: 1, by: 'partner', status: PROCESSING, mine: { role: SIGN, status: STEP.IN_BATCH } },

  {
    count: 5,
    by: 'colleague',
    status: PROCESSING,
    mine: { role: APPROVE, status: STEP.WAITING },
    more: (i, me, document) => (i ? {} : { steps: withCertificate(document, me) }),
  },
  { count: 2, by: 'colleague', status: FINISHED, mine: { role: APPROVE, status: STEP.DONE } },
  { count: 1, by: 'colleague', status: REJECTED, mine: { role: APPROVE, status: STEP.REFUSED } },
  { count: 1, by: 'colleague', status: CANCELLED, mine: { role: APPROVE, status: STEP.WAITING } },
  {
    count: 3,
    by: 'colleague',
    status: PROCESSING,
    mine: { role: INITIAL, status: STEP.WAITING },
    more: (i, me, document) => (i === 1 ? { steps: withCertificate(document, me) } : {}),
  },
  { count: 1, by: 'colleague', status: PROCESSING, mine: { role: INITIAL, status: STEP.DONE } },
  { count: 1, by: 'colleague', status: PROCESSING, mine: { role: INITIAL, status: STEP.REFUSED } },
  { count: 1, by: 'colleague', status: FINISHED, mine: { role: INITIAL, status: STEP.WAITING } },

  { count: 3, by: 'me', status: DRAFT },
  {
    count: 1,
    by: 'me',
    status: DRAFT,
    more: (i, me) => ({
      isAuthorizeSetup: true,
      authorizeSetupStatus: EnumAuthorizeSetupStatus.NO_PROCESS,
      userAuthorizeSetup: colleagueStep(me, i, SIGN, EnumAuthorizeSetupStatus.NO_PROCESS),
    }),
  },
  { count: 3, by: 'me', status: PROCESSING, more: (i) => ({ cecaReTry: !i, isConfirmBCT: !i, bctConfirmStatus: 2 }) },
  { count: 1, by: 'me', status: PROCESSING, mine: { role: SIGN, status: STEP.WAITING } },
  { count: 2, by: 'me', status: REJECTED },
  {
    count: 3,
    by: 'me',
    status: FINISHED,
    more: (i) => ({ identifyStatus: 3 + i, contractShares: i ? [] : forwardedByItself() }),
  },
  { count: 1, by: 'me', status: FINISHED, more: (i, me) => ({ markers: [colleagueStep(me, i, SignRoles.MARK, 4)] }) },
  { count: 2, by: 'me', status: CANCELLED },
  { count: 1, by: 'me', status: STAMPING, more: (i, me) => ({ markers: [colleagueStep(me, i, SignRoles.MARK, 2)] }) },
  { count: 1, by: 'me', status: MARKED, more: (i, me) => ({ markers: [colleagueStep(me, i, SignRoles.MARK, 4)] }) },
  {
    count: 1,
    by: 'me',
    status: REFUSE_TO_STAMP,
    // Adding k picks the next person for the second step; with i alone the same colleague would
    // have both done the step and refused it.
    more: (i, me) => ({
      markers: [STEP.DONE, STEP.REFUSED].map((status, k) => colleagueStep(me, i + k, SignRoles.MARK, status)),
    }),
  },
  { count: 1, by: 'me', status: PRESENTING_FOR_CORVANE_REGISTRATION },
  { count: 1, by: 'me', status: ISSUED },
  {
    count: 1,
    by: 'me',
    status: REJECTED_CONTRACT_NUMBER,
    more: (i, me) => ({ providerNumber: colleagueStep(me, i, SignRoles.AUTO_NUMBER, STEP.REFUSED) }),
  },
  {
    count: 1,
    by: 'me',
    status: PROCESSING,
    mine: { role: SIGN, status: STEP.WAITING },
    // parentId is the id given just before, so the kind that stands above this one supplies the
    // document to cancel. Moving this entry would point it at another.
    more: (_, __, { id, name }) => ({
      documentType: TypeDocument.AGREE_CANCEL,
      parentId: id - 1,
      name: `Thoả thuận huỷ ${name}`,
      agreeCancelReason: 'Hai bên không còn nhu cầu.',
    }),
  },

  {
    count: 3,
    by: 'colleague',
    status: STAMPING,
    more: (i, me) => ({
      markers: [ownStep(me, SignRoles.MARK, 2), ...(i ? [] : [colleagueStep(me, i, SignRoles.MARK, 2)])],
    }),
  },
  { count: 2, by: 'colleague', status: MARKED, more: (_, me) => ({ markers: [ownStep(me, SignRoles.MARK, 4)] }) },
  {
    count: 1,
    by: 'colleague',
    status: REFUSE_TO_STAMP,
    more: (_, me) => ({ markers: [ownStep(me, SignRoles.MARK, STEP.REFUSED)] }),
  },
  { count: 1, by: 'colleague', status: CANCELLED, more: (_, me) => ({ markers: [ownStep(me, SignRoles.MARK, 1)] }) },

  {
    count: 3,
    by: 'colleague',
    status: PROCESSING,
    more: (i, me, document) => ({
      providerNumber: { ...ownStep(me, SignRoles.AUTO_NUMBER, STEP.WAITING), isResize: true },
      autoNumber: i !== 1,
      autoNumberPositions: numberBoxes(document),
    }),
  },
  {
    count: 1,
    by: 'colleague',
    status: FINISHED,
    more: (_, me, { id }) => ({
      providerNumber: ownStep(me, SignRoles.AUTO_NUMBER, STEP.DONE),
      contractNumber: `${id}/QĐ-MA`,
    }),
  },

  {
    count: 3,
    by: 'partner',
    status: DRAFT,
    more: (_, me) => ({
      isAuthorizeSetup: true,
      authorizeSetupStatus: EnumAuthorizeSetupStatus.PROCESSING,
      userAuthorizeSetup: ownStep(me, SIGN, EnumAuthorizeSetupStatus.PROCESSING),
    }),
  },
  {
    count: 1,
    by: 'partner',
    status: PROCESSING,
    // While the enterprise has not named its signers, the document must not show any step of
    // theirs, so only the steps of other enterprises are kept.
    more: (_, me, { steps }) => ({
      isSetSignFlow: true,
      steps: steps.filter((it) => it.enterpriseId !== me.enterpriseId),
    }),
  },
  { count: 4, by: 'colleague', status: FINISHED, more: (_, me) => ({ contractShares: [shareWith(me)] }) },
]

/** The list to sign grows so long for this user that its pages can be seen to end. */
const BUSY_USER = 'NV001'
/**
 * Added to the 8 of the first kind, which makes 34. The additions fall into the default case of
 * toSign, and they push the ids of every later user up by 26.
 */
const MORE_TO_SIGN = 26

/** Who signs comes before stamps and numbers: by then they have all done so. */
const isSigned = (status: number) => ![DRAFT, PROCESSING, REJECTED, CANCELLED].includes(status as 1)

const document = (id: number, kind: DocumentKind, i: number, me: Account): InternalDocument => {
  const contract = plainContract(id, kind, me)
  // Every step becomes done except an INITIAL one, which keeps its status: that is how a finished
  // document in KINDS can still wait for this user.
  const steps = isSigned(kind.status)
    ? contract.steps.map((it) => ({
        ...it,
        status: it.role === INITIAL ? it.status : STEP.DONE,
        processedAt: daysAgo(3),
      }))
    : contract.steps
  const parties = isSigned(kind.status)
    ? contract.parties.map((it) => ({ ...it, status: STEP.DONE }))
    : contract.parties
  const plain = { ...contract, parties, steps, ...ownFields(contract, me) }
  // more sees the steps and parties as adjusted above, and what it returns replaces whole fields:
  // a kind that changes one step has to return the full list.
  return { ...plain, ...kind.more?.(i, me, plain) }
}

/** Every user of the internal edition has documents of every kind; the first one's begin with 20001. */
export const documents = (accounts: Account[]) => {
  // One counter for all users, started anew with each call, so the same accounts in the same order
  // get the same ids again.
  let id = 20_000
  const all = accounts.filter(isInternal).flatMap((me) =>
    KINDS.flatMap((kind, k) => {
      const count = kind.count + (k === 0 && me.userName === BUSY_USER ? MORE_TO_SIGN : 0)
      return Array.from({ length: count }, (_, i) => document(++id, kind, i, me))
    }),
  )
  all.forEach((it, i) => {
    // In a run of three finished documents the second links to the first and the third to the
    // second. A run can't cross users, since each user's list begins with one in process. For the
    // very first document all[-1] is undefined, which the optional chaining lets pass.
    if (it.status === FINISHED && all[i - 1]?.status === FINISHED) it.parents = [linkTo(all[i - 1])]
  })
  return all
}

/** Whom documents can be forwarded to. */
export const colleagues = () =>
  [
    'Bạch Tuyết Nhung',
    'Châu Gia Kiệt',
    'Diệp Hồng Quân',
    'Giang Mỹ Duyên',
    'Khổng Minh Trí',
    'Lục Thảo Vy',
    'Ninh Thế Anh',
    'Ông Thục Quyên',
    'Quách Đại Hải',
    'Sử Ngọc Lam',
    'Thái Bảo + Trâm',
    'Viên Chí Thành',
  ].map((fullName, i) => ({
    ...staff()[0],
    id: String(6001 + i),
    idDetail: 6001 + i,
    name: fullName,
    fullName,
    email: `nhanvien${i + 1}@minhan.example`,
    userPosition: 'Chuyên viên',
    enterpriseType: ENT_TYPE.INTERNAL,
    /** The service refuses to forward anything to them. */
    isRefused: i === 4,
  }))
