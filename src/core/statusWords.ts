/*
 * Turns the numbers of a contract's status into text keys, and those words into badge colours. A
 * contract is read in one of two ways: by what has become of it, or, in lists where the user has a
 * step to do, by that step together with the state of the whole contract. Both ways yield an empty
 * string where there is nothing to say. The badge lookup then works on words alone, so a new word
 * needs a place in its table or it looks neutral. The ministry's confirmation has numbers of its
 * own and keeps word, message and colour in one row.
 */
import { AppColors, ContractStatus, ContractStatusNew, ListContractType } from '@/core/constants'
import { i18n } from '@/core/i18n'

/**
 * The words for a contract's status, as keys of their texts, and the colours of their badges. What is marked as public
 * belongs to this vocabulary, though no screen needs it now.
 */

export type ContractState = {
  /**
   * In the lists of waiting steps this is the user's own step, numbered by ContractStatusNew; for
   * convertStatusContract it is the contract's, numbered by ContractStatus.
   */
  status?: number | null
  /**
   * The status of the contract itself, read beside the user's step.
   */
  cStatus?: number | null
  /**
   * Has a numbering of its own, and is looked at only when status says the contract is finished.
   */
  contractTerminationStatus?: number | null
}

const {
  PENDING_CONTRACT,
  APPROVAL_WAITING_CONTRACT,
  KY_NHAY_CONTRACT,
  MY_CREATED_CONTRACT,
  CREATED_BY_BUSINESS_CONTRACT,
  RECEIVED_FROM_PARTNER_CONTRACT,
  MY_RECEIVED_CONTRACT,
  DIGITAL_CONTRACT,
  NEED_CONFIRMATIOM_CONTRACT,
  MY_DIGITAL_CONTRACT,
  NEGOTIATE_CONTRACT,
  SHARED_FROM_PARTNER,
} = ListContractType
const { DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, CONNECTING, RELEASE, WAITVERIFY } = ContractStatus
const { STOP_PROCESSING, WAITING, REJECTED: REFUSED, SIGNED, DAEMON_PROCESSING } = ContractStatusNew

export const IN_LIQUIDATION = 2
/**
 * Not to be mixed up with contract statuses: 4 means liquidated here, but finished there.
 */
const LIQUIDATED = 4

const WORDS: Record<number, string> = {
  [DRAFT]: 'listContract.draft',
  [PROCESSING]: 'listContract.processing',
  [REJECTED]: 'listContract.denied',
  [FINISHED]: 'listContract.completed',
  [CANCELLED]: 'listContract.cancelled',
  [CONNECTING]: 'listContract.connecting',
  [RELEASE]: 'listContract.released',
  [WAITVERIFY]: 'listContract.connectVerify',
}

/** What has become of a contract. Some statuses have no word. */
export const convertStatusContract = (status?: number | null, contract?: ContractState) => {
  // Any other status drops the termination, so status 2 with termination 4 stays "processing". A
  // finished contract whose termination is neither 2 nor 4 falls through to "completed".
  const termination = status === FINISHED ? contract?.contractTerminationStatus : undefined
  if (termination === IN_LIQUIDATION) return 'listContract.inLiquidation'
  if (termination === LIQUIDATED) return 'listContract.liquidated'
  return WORDS[status ?? 0] ?? ''
}

/** A step that waits in a contract that others have ended. */
const isStopped = (status?: number | null, cStatus?: number | null) =>
  status === WAITING && (cStatus === CANCELLED || cStatus === REJECTED)

/** For initials a finished contract has ended too: they are given before it is signed. */
export const isInitiallingStopped = (status?: number | null, cStatus?: number | null) =>
  (status === WAITING || status === STOP_PROCESSING) && (cStatus === FINISHED || cStatus === REJECTED)

/**
 * Signing and approval follow the same rules and differ only in the two words passed in. Refused
 * and signed steps are named whatever the contract's status is. A waiting step needs a contract
 * that is processing, cancelled or rejected; in a finished one, status 2 with cStatus 4, it gets
 * no word.
 */
const ownStepWord = (waiting: string, done: string, status?: number | null, cStatus?: number | null) => {
  if (isStopped(status, cStatus)) return 'listContract.stopProcessing'
  if (status === WAITING && cStatus === PROCESSING) return waiting
  if (status === DAEMON_PROCESSING && cStatus === PROCESSING) return 'progressUser.daemonProcessing'
  if (status === REFUSED) return 'listContract.denied'
  return status === SIGNED ? done : ''
}

/**
 * Unlike signing, initialling has no word for daemon processing: status 6 in a contract of status
 * 2 gives an empty string.
 */
const initiallingWord = (status?: number | null, cStatus?: number | null) => {
  if (isInitiallingStopped(status, cStatus)) return 'listContract.stopProcessing'
  if (status === WAITING && cStatus === PROCESSING) return 'listContract.waitingInitial'
  if (status === REFUSED) return 'listContract.denied'
  return status === SIGNED ? 'listContract.completedInitial' : ''
}

const confirmationWord = (status?: number | null, cStatus?: number | null) => {
  // The step waits while the contract itself awaits verification, not while it is processing as in
  // the other waiting lists.
  if (status === WAITING && cStatus === WAITVERIFY) return 'listContract.connectVerify'
  return status === DAEMON_PROCESSING && cStatus === PROCESSING ? 'progressUser.daemonProcessing' : ''
}

/** What a contract of a waiting or digitised list means to the user. The other lists have no words of their own. */
export const convertStatusContractNew = (listType: number, status?: number | null, cStatus?: number | null) => {
  switch (listType) {
    case PENDING_CONTRACT:
      return ownStepWord('listContract.waitingSignature', 'listContract.completedSignature', status, cStatus)
    case APPROVAL_WAITING_CONTRACT:
      return ownStepWord('listContract.waitingApproval', 'listContract.completedApproval', status, cStatus)
    case KY_NHAY_CONTRACT:
      return initiallingWord(status, cStatus)
    case NEED_CONFIRMATIOM_CONTRACT:
      return confirmationWord(status, cStatus)
    case DIGITAL_CONTRACT:
    case MY_DIGITAL_CONTRACT:
      // The guard keeps the rest of WORDS out: without it a digitised contract of status 4 would
      // read as completed.
      return status === DRAFT || status === RELEASE ? WORDS[status] : ''
    default:
      return ''
  }
}

/**
 * These are finished texts, not keys as in PROGRESS below, although both tables use the codes 1 to
 * 5.
 */
const INITIALLING: Record<number, string> = {
  1: 'Dừng xử lý',
  2: 'Đang xử lý',
  3: 'Đã từ chối',
  4: 'Đã ký nháy',
  5: 'Đã huỷ',
}

/** How far a participant's initialling has come. The words are the same in every language. */
export const convertProgressContractKN = (status: number) => INITIALLING[status] ?? 'Chờ thiết lập luồng ký'

/**
 * Code 0, a missing code and unknown ones are left out on purpose of the lookup: they take its
 * fallback, the flow that is not set up.
 */
const PROGRESS: Record<number, string> = {
  1: 'progressContract.unprocessed',
  2: 'progressContract.processing',
  3: 'progressContract.denied',
  4: 'progressContract.completed',
  5: 'progressContract.cancelled',
}

/**
 * How far a signer has come.
 * @public
 */
export const convertProgressContract = (status?: number | null) =>
  PROGRESS[status ?? 0] ?? 'progressContract.waitForSigningFlowSetup'

/**
 * An unknown list, such as 99, has an empty title.
 */
const TITLES: Record<number, string> = {
  [PENDING_CONTRACT]: 'listContract.signatureWaitingDocument',
  [APPROVAL_WAITING_CONTRACT]: 'listContract.approvalWaitingDocument',
  [KY_NHAY_CONTRACT]: 'listContract.initialWaitingDocument',
  [MY_CREATED_CONTRACT]: 'listContract.myCreatedDocument',
  [CREATED_BY_BUSINESS_CONTRACT]: 'listContract.createdDocumentByBusiness',
  [RECEIVED_FROM_PARTNER_CONTRACT]: 'listContract.receivedDocumentFromPartners',
  [MY_RECEIVED_CONTRACT]: 'listContract.myReceivedDocument',
  [DIGITAL_CONTRACT]: 'listContract.DigitalDocument',
  [NEED_CONFIRMATIOM_CONTRACT]: 'listContract.initialWaitingVerify',
  [MY_DIGITAL_CONTRACT]: 'listContract.DigitalDocumentCompany',
  [NEGOTIATE_CONTRACT]: 'listContract.negotiateDocument',
  [SHARED_FROM_PARTNER]: 'listContract.sharedListFromPartner',
}

/**
 * The title of a list.
 * @public
 */
export const convertListContract = (listType: number) => TITLES[listType] ?? ''

const { color_1388CC: BLUE, color_00CC5C: GREEN, color_EE0033: RED, color_6B7280: GREY } = AppColors
const PURPLE = '#7A5AF8'

type BadgeColors = { statusColor: string; backgroundColor: string; dotColor: string }

/**
 * Serves both as the first row of the table and as the answer for unknown words. Rows are handed
 * out as they are, not copied, so a caller that changed one would change it for every later badge.
 */
const NEUTRAL: BadgeColors = { statusColor: '#3B3F46', backgroundColor: '#F0F1F2', dotColor: GREY }

/** Where two groups have a word in common, the earlier one wins. */
const BADGES: [colors: BadgeColors, keys: string[]][] = [
  [
    NEUTRAL,
    ['listContract.draft', 'listContract.cancelled', 'listContract.stopProcessing', 'progressUser.stopProcessing'],
  ],
  [
    { statusColor: '#027A48', backgroundColor: '#ECFDF3', dotColor: '#12B76A' },
    [
      'listContract.completed',
      'listContract.completedSignature',
      'listContract.completedApproval',
      'listContract.completedInitial',
      'listContract.released',
      'listContract.release',
      'listContract.liquidated',
      'progressContract.completedConfirm',
      'contractResult.signSuccess',
      'signBatch.completed',
    ],
  ],
  [
    { statusColor: '#A90024', backgroundColor: '#FDE6EB', dotColor: RED },
    [
      'listContract.denied',
      'listContract.denied1',
      'progressContract.denied2',
      'contractResult.signFail',
      'signBatch.feilure',
    ],
  ],
  [
    { statusColor: '#1054B5', backgroundColor: '#E8F1FF', dotColor: '#1677FF' },
    [
      'listContract.processing',
      'listContract.waitingSignature',
      'listContract.waitingApproval',
      'listContract.waitingInitial',
      'listContract.connecting',
      'progressContract.processingConfirm',
      'contractResult.signing',
      'signBatch.processing',
    ],
  ],
  [
    { statusColor: '#AE7008', backgroundColor: '#FEF5E7', dotColor: '#F59E0B' },
    ['listContract.connectVerify', 'progressUser.daemonProcessing', 'progressContract.waitForSigningFlowSetup'],
  ],
  [{ statusColor: '#5740B0', backgroundColor: '#F2EFFE', dotColor: PURPLE }, ['listContract.inLiquidation']],
]

/** The colours of a status word, given as its key or as it is shown. */
export const getStatusBadgeColorByStatus = (word: string) => {
  // Keys are tried through the whole table before any text is translated. The second pass compares
  // with texts as i18n gives them at the time of the call, so a text kept from before a change of
  // language may no longer be found and turns neutral.
  const found =
    BADGES.find(([, keys]) => keys.includes(word)) ??
    BADGES.find(([, keys]) => keys.some((key) => i18n.t(key) === word))
  return found?.[0] ?? NEUTRAL
}

/**
 * The numbers are those of the confirmation, not of the contract. Word, message and colour sit in
 * one row so that they cannot drift apart.
 */
const MINISTRY: Record<number, { word: string; message: string; color: string }> = {
  2: { word: 'listContract.processing', message: 'listContract.bctProcessing', color: BLUE },
  3: { word: 'listContract.denied1', message: 'listContract.bctFailed', color: RED },
  4: { word: 'listContract.completed', message: 'listContract.bctSuccessful', color: GREEN },
}
/**
 * Shares message and colour with status 3; only the word differs, "cancelled" instead of
 * "denied1".
 */
const NOT_CONFIRMED = { word: 'listContract.cancelled', message: 'listContract.bctFailed', color: RED }

/**
 * The single way into the table for the three functions below. A missing status is looked up as 0,
 * which has no row, and so counts as not confirmed, like status 1.
 */
const ministry = (status?: number | null) => MINISTRY[status ?? 0] ?? NOT_CONFIRMED

/** How far the ministry's e-commerce confirmation of a contract has come. */
export const convertStatusContractBCT = (status?: number | null) => ministry(status).word

/**
 * Returns the translated text, whereas convertStatusContractBCT returns a key that its caller
 * still has to translate.
 */
export const convertMessageBCT = (status?: number | null) => i18n.t(ministry(status).message)

export const returnColorByStatusBCT = (status?: number | null) => ministry(status).color
