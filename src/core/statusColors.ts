/*
 * Reduces a contract's status to a single colour along two routes. One starts from the list the
 * contract stands in, because the same number means different things in different lists, and reads
 * a table or the user's own step. The other goes through words: a number becomes a text key first,
 * and a string is compared with the translated texts. Each route has a fallback colour for what it
 * does not know, and the two can differ for the same contract.
 */
import { AppColors, ContractStatus, ContractStatusNew, ListContractType } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { type ContractState, convertStatusContract, IN_LIQUIDATION, isInitiallingStopped } from '@/core/statusWords'

/**
 * Colours that belong to the vocabulary of statuses, though no screen shows them: a change here is seen nowhere. What
 * screens show is `getStatusBadgeColorByStatus` and `returnColorByStatusBCT` in `core/statusWords`.
 */

const {
  PENDING_CONTRACT,
  APPROVAL_WAITING_CONTRACT,
  KY_NHAY_CONTRACT,
  MY_CREATED_CONTRACT,
  CREATED_BY_BUSINESS_CONTRACT,
  RECEIVED_FROM_PARTNER_CONTRACT,
  DIGITAL_CONTRACT,
  NEED_CONFIRMATIOM_CONTRACT,
  MY_DIGITAL_CONTRACT,
  NEGOTIATE_CONTRACT,
  SHARED_FROM_PARTNER,
} = ListContractType
const { DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, CONNECTING, RELEASE, WAITVERIFY } = ContractStatus
/**
 * Both enums have a REJECTED. Here it is the user's own step that was refused, so it gets another
 * name beside that of the contract.
 */
const { WAITING, REJECTED: REFUSED, SIGNED, DAEMON_PROCESSING } = ContractStatusNew

const {
  color_1388CC: BLUE,
  color_00CC5C: GREEN,
  color_EE0033: RED,
  color_EA9000: AMBER,
  color_6B7280: GREY,
} = AppColors
const PURPLE = '#7A5AF8'
const ORANGE = '#ff7c3a'
const OLIVE = '#458021'

/**
 * A released contract has no entry and gets the olive fallback of the lookups below.
 */
const CONTRACT_COLORS: Record<number, string> = {
  [DRAFT]: GREY,
  [PROCESSING]: BLUE,
  [REJECTED]: RED,
  [FINISHED]: GREEN,
  [CANCELLED]: GREY,
  [CONNECTING]: BLUE,
  [WAITVERIFY]: ORANGE,
}

/**
 * The later keys override the spread ones, so a draft is amber and a cancelled contract red here,
 * where both are grey in the table above.
 */
const NEGOTIATION_COLORS: Record<number, string> = { ...CONTRACT_COLORS, [DRAFT]: AMBER, [CANCELLED]: RED }

/**
 * Here status is the user's step and cStatus the contract's. A refused or signed step keeps its
 * red or green whatever the contract has come to; a waiting or daemon-processed one depends on
 * cStatus too. Status 2 in a contract of status 9 passes all the earlier tests and ends up orange.
 */
const ownStepColor = ({ status, cStatus }: ContractState) => {
  if (isInitiallingStopped(status, cStatus)) return AppColors.color_000000A6
  if (status === WAITING && cStatus === PROCESSING) return BLUE
  if (status === DAEMON_PROCESSING && cStatus === PROCESSING) return AMBER
  if (status === REFUSED) return RED
  if (status === SIGNED) return GREEN
  return cStatus === WAITVERIFY ? ORANGE : AMBER
}

/**
 * The one colour that stands for a contract in its list.
 * @public
 */
export const getContractStatusColor = (listType: number, contract: ContractState) => {
  const { status, cStatus, contractTerminationStatus } = contract
  switch (listType) {
    case DIGITAL_CONTRACT:
    case MY_DIGITAL_CONTRACT:
      return status === RELEASE ? GREEN : AMBER
    case MY_CREATED_CONTRACT:
    case CREATED_BY_BUSINESS_CONTRACT:
      // Must precede the table, which knows only that the contract is finished and would answer
      // green.
      if (status === FINISHED && contractTerminationStatus === IN_LIQUIDATION) return PURPLE
      return CONTRACT_COLORS[status ?? 0] ?? OLIVE
    case RECEIVED_FROM_PARTNER_CONTRACT:
    case SHARED_FROM_PARTNER:
      return CONTRACT_COLORS[status ?? 0] ?? OLIVE
    case PENDING_CONTRACT:
    case APPROVAL_WAITING_CONTRACT:
    case KY_NHAY_CONTRACT:
    case NEED_CONFIRMATIOM_CONTRACT:
      return ownStepColor(contract)
    case NEGOTIATE_CONTRACT:
      // Negotiations are coloured by cStatus; status is ignored, so status 1 with cStatus 5 is
      // red.
      return NEGOTIATION_COLORS[cStatus ?? 0] ?? OLIVE
    default:
      return AMBER
  }
}

/**
 * Keyed by what convertStatusContract returns. A contract in liquidation is blue here but purple
 * in the lists of created contracts, and a cancelled one is red, not grey.
 */
const WORD_COLORS: Record<string, string | undefined> = {
  'listContract.processing': BLUE,
  'listContract.connecting': BLUE,
  'listContract.inLiquidation': BLUE,
  'listContract.completed': GREEN,
  'listContract.liquidated': GREEN,
  'listContract.denied': RED,
  'listContract.cancelled': RED,
  'listContract.draft': AMBER,
  'listContract.connectVerify': ORANGE,
}

const QUIET = '#666666'

/** Where two rows have a word in common, the earlier one wins. */
const SHOWN_WORD_COLORS: [keys: string[], color: string][] = [
  [['progressContract.processing', 'mainContract.processing'], BLUE],
  [['progressContract.completed2', 'mainContract.completed'], GREEN],
  [['progressContract.denied2', 'mainContract.denied'], RED],
  [['progressUser.stopProcessing'], QUIET],
  [['progressContract.cancelled', 'mainContract.cancelled'], RED],
  [['mainContract.draft'], AMBER],
  [['progressContract.unprocessed'], QUIET],
  [['progressContract.connecting', 'mainContract.connecting'], BLUE],
  [['progressContract.processingConfirm'], BLUE],
  [['progressContract.waitForSigningFlowSetup'], '#B84F1F'],
  [['progressContract.completedConfirm'], GREEN],
  [['progressContract.denied', 'shortenFunc.refuse'], RED],
]

/**
 * The colour of a contract's status, or of a person's progress, which is given in words as it is shown.
 * @public
 */
export const returnColorByStatus = (status?: number | string | null, contract?: ContractState) =>
  (typeof status === 'string'
    ? SHOWN_WORD_COLORS.find(([keys]) => keys.some((key) => i18n.t(key) === status))?.[1]
    : WORD_COLORS[convertStatusContract(status, contract)]) ?? OLIVE
