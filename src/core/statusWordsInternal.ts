import {
  AppColors,
  ContractProgress,
  ContractStatus,
  ContractStatusNew,
  GrantingNumberDocumentStatus,
  ListContractType,
  StampedDocumentStatus,
} from '@/core/constants'
import { i18n } from '@/core/i18n'

/** The words for the status of an internal document, as keys of texts, the colours of badges, and each list's chips. */

const {
  PENDING_CONTRACT: TO_SIGN,
  APPROVAL_WAITING_CONTRACT: TO_APPROVE,
  KY_NHAY_CONTRACT: TO_INITIAL,
  MY_CREATED_CONTRACT,
  CREATED_BY_BUSINESS_CONTRACT,
  RECEIVED_FROM_PARTNER_CONTRACT,
  GRANTING_CONTRACT_NUMBERS: TO_NUMBER,
  STAMP_CONTRACT: TO_STAMP,
} = ListContractType
const { PROCESSING, REJECTED, FINISHED, CANCELLED } = ContractStatus

export type Maybe<T> = T | null | undefined

export type StatusOptions = Maybe<{
  listType?: Maybe<number>
  /** What has become of the whole document, where the row tells the user's own step. */
  cStatus?: Maybe<number>
  /** Somebody has yet to say who signs. */
  isSetSignFlow?: Maybe<boolean>
}>

type Words = Record<number, string | undefined>

/** The statuses of a user's own step, where they read the same whatever has become of the document. */
const STEP_WORDS: Record<number, Words> = {
  [TO_STAMP]: {
    1: 'listContract.stopProcessing',
    2: 'home.stamping',
    3: 'home.refuseToStamp',
    4: 'home.stamped',
    6: 'listContract.batchProcessing',
  },
  [TO_SIGN]: { 3: 'listContract.denied', 4: 'listContract.completedSignatureInternal' },
  [TO_APPROVE]: {
    1: 'listContract.stopProcessing',
    3: 'listContract.denied',
    4: 'listContract.completedApprovalInternal',
  },
  [TO_INITIAL]: { 3: 'listContract.denied', 4: 'listContract.completedInitial' },
  [TO_NUMBER]: {
    2: 'progressContract.issuingNumbers',
    3: 'progressContract.refuseToIssueNumber',
    4: 'progressContract.numberAssigned',
  },
}

const DOCUMENT_WORDS: Words = {
  1: 'listContract.draft',
  2: 'listContract.processing',
  3: 'listContract.denied',
  4: 'listContract.completedSigning',
  5: 'listContract.cancelled',
  6: 'listContract.batchProcessing',
  9: 'listContract.issued',
  10: 'home.stamping',
  11: 'listContract.connectingInternal',
  12: 'home.refuseToStamp',
  13: 'listContract.presentingForCorvaneRegistration',
  14: 'progressContract.refuseToIssueNumber',
}

const WAITING_WORDS: Words = {
  [TO_SIGN]: 'listContract.waitingSignatureInternal',
  [TO_APPROVE]: 'listContract.waitingApprovalInternal',
  [TO_INITIAL]: 'listContract.waitingInitial',
}

/** What has become of a document. Some statuses have no word. */
export const convertStatusContract = (status: Maybe<number>, isSetSignFlow?: Maybe<boolean>) =>
  status === PROCESSING && isSetSignFlow === true
    ? 'progressContract.waitForSigningFlowSetup'
    : DOCUMENT_WORDS[status ?? 0]

const MINISTRY_WORDS: Words = {
  2: 'listContract.processing',
  3: 'listContract.denied1',
  4: 'listContract.completedInternal',
}

/** How far the ministry's confirmation of a document has come. An unknown status has no word. */
export const convertStatusContractBCT = (status: Maybe<number>) => MINISTRY_WORDS[status ?? 0]

/** A step that waits, in a document that goes on or that others ended. Initials come before a document is finished. */
const waitingWord = (listType: number, status: number, cStatus: Maybe<number>) => {
  const isInitial = listType === TO_INITIAL
  if (!(listType in WAITING_WORDS) || !(status === 2 || (isInitial && status === 1))) return undefined
  if (cStatus === REJECTED || cStatus === (isInitial ? FINISHED : CANCELLED)) return 'listContract.stopProcessing'
  return status === 2 && cStatus === PROCESSING ? WAITING_WORDS[listType] : undefined
}

/** What a row's status means in its list; without a list, what has become of the document. */
export const convertInternalStatusText = (given: Maybe<number>, options?: StatusOptions) => {
  // A number in a text is none of the service's statuses.
  const status = typeof given === 'number' ? given : 0
  const { cStatus } = options ?? {}
  const listType = options?.listType ?? 0
  const word = STEP_WORDS[listType]?.[status]
  if (listType === TO_STAMP && word) return word
  if (status === 6) return cStatus === PROCESSING ? 'listContract.batchProcessing' : 'home.stamped'
  return (
    waitingWord(listType, status, cStatus) ??
    word ??
    convertStatusContract(status, options?.isSetSignFlow) ??
    'listContract.processing'
  )
}

export type StatusColors = { statusColor: string; backgroundColor: string; dotColor: string }

const colors = (statusColor: string, backgroundColor: string, dotColor = statusColor): StatusColors => ({
  statusColor,
  backgroundColor,
  dotColor,
})

const PLAIN = colors(AppColors.color_1388CC, AppColors.COLOR_EFF8FF, AppColors.color_1677FF)

const BADGES: [StatusColors, string[]][] = [
  [
    colors(AppColors.COLOR_FAAD14, AppColors.color_FFFBE6),
    [
      'listContract.processing',
      'home.stamping',
      'progressContract.issuingNumbers',
      'listContract.presentingForCorvaneRegistration',
    ],
  ],
  [
    colors(AppColors.color_13C2C2, AppColors.color_E6FFFB),
    [
      'listContract.connectingInternal',
      'progressContract.processed',
      'home.stamped',
      'progressContract.numberAssigned',
      'listContract.issued',
      'listContract.completedSigning',
    ],
  ],
  [
    colors(AppColors.COLOR_B42318, AppColors.color_F3E9EA, AppColors.color_EE0033),
    [
      'listContract.denied',
      'listContract.cancelled',
      'progressContract.cancelled',
      'home.refuseToStamp',
      'progressContract.refuseToIssueNumber',
      'listContract.stopProcessing',
      'progressContract.denied2',
    ],
  ],
  [
    colors(AppColors.color_344054, AppColors.color_F2F4F7),
    ['listContract.draft', 'listContract.batchProcessing', 'progressContract.unprocessed'],
  ],
  [colors('#B84F1F', AppColors.color_F3E9EA), ['progressContract.waitForSigningFlowSetup']],
  [
    colors(AppColors.color_1677FF, AppColors.COLOR_EFF8FF),
    ['listContract.waitingApprovalInternal', 'listContract.waitingInitial', 'listContract.waitingSignatureInternal'],
  ],
  [
    colors(AppColors.color_027A48, AppColors.color_ECFDF3, AppColors.color_12B76A),
    [
      'listContract.completedSignatureInternal',
      'listContract.completedApprovalInternal',
      'listContract.completedInitial',
    ],
  ],
]

type Row = { status?: Maybe<number> } & NonNullable<StatusOptions>

/** The colours of a badge, for the key of its word or for the row that it stands in. */
export const getInternalStatusColor = (keyOrRow: string | Row) => {
  const key = typeof keyOrRow === 'string' ? keyOrRow : convertInternalStatusText(keyOrRow.status, keyOrRow)
  return BADGES.find(([, keys]) => keys.includes(key))?.[0] ?? PLAIN
}

/** A status that a list can be narrowed to. Only null means all of them: 0 is a status. */
export type InternalStatusChip = { status: number | null; label: string }

type Chips = [status: number, key: string][]

const ownStep = (listType: number, done: string): Chips => [
  [ContractStatusNew.WAITING, WAITING_WORDS[listType] ?? ''],
  [ContractStatusNew.SIGNED, done],
  [ContractStatusNew.REJECTED, 'listContract.denied'],
  [ContractStatusNew.STOP_PROCESSING, 'listContract.stopProcessing'],
  [ContractStatusNew.BATCH_PROCESSING, 'listContract.batchProcessing'],
]

const CREATED: Chips = [
  [ContractStatus.DRAFT, 'listContract.draft'],
  [ContractStatus.PROCESSING, 'listContract.processing'],
  [ContractStatus.MARKED, 'listContract.connectingInternal'],
  [ContractStatus.FINISHED, 'listContract.completed'],
  [ContractStatus.REJECTED, 'listContract.denied'],
  [ContractStatus.CANCELLED, 'listContract.cancelled'],
  [ContractStatus.STAMPING, 'listContract.stamping'],
  [ContractStatus.REFUSE_TO_STAMP, 'listContract.refuseToStamp'],
  [ContractStatus.PRESENTING_FOR_CORVANE_REGISTRATION, 'listContract.presentingForCorvaneRegistration'],
  [ContractStatus.ISSUED, 'listContract.issued'],
  [ContractProgress.REFUSE_TO_ISSUE_NUMBER, 'progressContract.refuseToIssueNumber'],
]

const CHIPS: Record<number, Chips | undefined> = {
  [TO_SIGN]: ownStep(TO_SIGN, 'listContract.completedSignatureInternal'),
  [TO_APPROVE]: ownStep(TO_APPROVE, 'listContract.completedApprovalInternal'),
  [TO_INITIAL]: ownStep(TO_INITIAL, 'listContract.completedInitial'),
  [MY_CREATED_CONTRACT]: CREATED,
  [CREATED_BY_BUSINESS_CONTRACT]: CREATED,
  [RECEIVED_FROM_PARTNER_CONTRACT]: [
    [ContractProgress.PROCESSING, 'listContract.processing'],
    [ContractProgress.COMPLETED, 'progressContract.completed2Internal'],
    [ContractProgress.REJECTED, 'listContract.denied'],
    [ContractProgress.STOP_PROCESSING, 'listContract.stopProcessing'],
    [ContractProgress.WAIT_FOR_SETUP_SIGNING, 'progressContract.waitForSigningFlowSetup'],
  ],
  [TO_STAMP]: [
    [StampedDocumentStatus.STAMPING, 'listContract.stamping'],
    [StampedDocumentStatus.STAMPED, 'home.stamped'],
    [StampedDocumentStatus.REFUSE_TO_STAMP, 'listContract.refuseToStamp'],
    [StampedDocumentStatus.STOP_PROCESSING, 'listContract.stopProcessing'],
  ],
  [TO_NUMBER]: [
    [GrantingNumberDocumentStatus.PROCESSING, 'progressContract.issuingNumbers'],
    [GrantingNumberDocumentStatus.REJECTED, 'progressContract.refuseToIssueNumber'],
    [GrantingNumberDocumentStatus.PROCESSED, 'progressContract.numberAssigned'],
  ],
}

/** The chips above a list, in their order; some lists have none. A list opens on its second one. */
export const getStatusesByListType = (listType?: Maybe<number>): InternalStatusChip[] => {
  const chips = CHIPS[listType ?? 0]
  if (!chips) return []
  return [
    { status: null, label: i18n.t('listContract.all') },
    ...chips.map(([status, key]) => ({ status, label: i18n.t(key) })),
  ]
}
