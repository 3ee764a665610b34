/*
 * Turns the statuses of steps into text keys, and sorts the flow's entries and people by
 * enterprise. `partiesOf` makes the groups that `partyWord` and `peopleOf` take; both read the
 * first entry, so a group must not be empty. The words for single people come from tables, but
 * where the document's status matters it is checked before the lookup. A status that its table
 * lacks gives an empty string.
 */
import {
  ContractStatus,
  ContractUserRole,
  EnumAuthorizeSetupStatus,
  ENT_TYPE,
  GrantingNumberDocumentStatus,
} from '@/core/constants'
import { isEnded, isOwn, type OwnIds, STEP } from '@/screens/contractDetail/sections/progress'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

/** How far the parties and people of an internal document have come, as keys of texts. Each kind has its own words. */

const { UNPROCESSED, WAITING, REFUSED, DONE, WITHDRAWN, CONNECTING } = STEP
const { DRAFT, PROCESSING, REJECTED, CANCELLED, REJECTED_CONTRACT_NUMBER } = ContractStatus

type Status = number | null | undefined
/**
 * The `undefined` in the value type is a reminder that a number may have no word, hence the `??
 * ''` after the lookups.
 */
type Words = Record<number, string | undefined>

const STOPPED = 'progressUser.stopProcessing'

const wordsOf = (isSigner: boolean) =>
  isSigner
    ? { waiting: 'listContract.waitingSignatureInternal', done: 'listContract.completedSignatureInternal' }
    : { waiting: 'listContract.waitingInitial', done: 'listContract.completedInitial' }

/** A party may stand in the flow several times: the first thing that one of its entries tells counts. */
export const partyWord = (documentStatus: Status, entries: Party[], own: OwnIds) => {
  const [{ role, status: first, enterpriseId }] = entries
  // Missing statuses are dropped, so they do not keep a party from being done: `[undefined, 4]`
  // becomes `[4]` and reads as completed.
  const statuses = entries.map(({ status }) => status).filter((status) => typeof status === 'number')
  const has = (...wanted: number[]) => statuses.some((status) => wanted.includes(status))
  // A party without a role counts as a signer. In `personWord` a missing role gets the approver's
  // words instead.
  const words = wordsOf((role ?? ContractUserRole.SIGN) === ContractUserRole.SIGN)
  // Has to come first, or an open entry would still read as waiting after the document has ended.
  // A party that is done passes this check and keeps its word for completed.
  if (isEnded(documentStatus) && has(WAITING, CONNECTING)) return STOPPED
  // From here on the order of the checks is the order of precedence: withdrawn, refused,
  // connecting, waiting, unprocessed. Entries of `[4, 2]` therefore read as waiting, since one of
  // them is still open.
  if (has(WITHDRAWN)) return 'progressContract.cancelled'
  if (has(REFUSED)) return 'progressContract.denied2'
  if (has(CONNECTING))
    return isOwn(enterpriseId, own) ? 'progressContract.waitForSigningFlowSetup' : 'progressContract.processing'
  if (has(WAITING)) return words.waiting
  if (has(UNPROCESSED)) return 'progressContract.unprocessed'
  // The length is checked because `every` is true for an empty list; without it a party with no
  // status at all would read as completed.
  if (statuses.length && statuses.every((status) => status === DONE)) return words.done
  if (typeof first !== 'number') return 'progressContract.unprocessed'
  // Reached only when some status is none of the known ones: `[4, 9]` is told by its first entry
  // as completed, `[9]` gives an empty string.
  return first === DONE ? words.done : ''
}

/** Somebody who signs or approves. */
export const personWord = (documentStatus: Status, { role, status }: FlowUser) => {
  // Only waiting is stopped here. A connecting person keeps that word even in an ended document,
  // unlike a connecting party.
  if (isEnded(documentStatus) && status === WAITING) return STOPPED
  const { waiting, done } = wordsOf(role === ContractUserRole.SIGN)
  const words: Words = {
    [UNPROCESSED]: 'progressContract.unprocessed',
    [WAITING]: waiting,
    [REFUSED]: 'progressContract.denied2',
    [DONE]: done,
    [WITHDRAWN]: 'progressContract.cancelled',
    [CONNECTING]: 'progressContract.connecting',
  }
  return words[status ?? 0] ?? ''
}

const INITIALLER_WORDS: Words = {
  [UNPROCESSED]: 'progressContract.unprocessed',
  [WAITING]: 'listContract.waitingInitial',
  [REFUSED]: 'progressContract.denied2',
  [DONE]: 'progressContract.approvedInternal',
  [WITHDRAWN]: 'progressContract.cancelled',
  [CONNECTING]: 'progressContract.waitForSigningFlowSetup',
}

/**
 * The document's status plays no part, so somebody who waits reads as waiting even when the
 * document has ended.
 */
export const initiallerWord = ({ status }: FlowUser) => INITIALLER_WORDS[status ?? 0] ?? ''

/** In these the stamp's turn has not come yet. */
const BEFORE_STAMP: Status[] = [DRAFT, PROCESSING, REJECTED, CANCELLED, REJECTED_CONTRACT_NUMBER]

/**
 * Unprocessed and waiting are absent because `stamperWord` answers them before the lookup.
 */
const STAMPER_WORDS: Words = {
  [REFUSED]: 'home.refuseToStamp',
  [DONE]: 'home.stamped',
  [WITHDRAWN]: 'home.refuseToStamp',
  [CONNECTING]: 'listContract.batchProcessing',
}

export const stamperWord = (documentStatus: Status, { status }: FlowUser) => {
  // An untouched stamp reads as not yet stamped while the document is processing, but as stopped
  // once it is finished.
  if (status === UNPROCESSED) return BEFORE_STAMP.includes(documentStatus) ? 'listContract.notStamping' : STOPPED
  if (status === WAITING) return documentStatus === CANCELLED ? STOPPED : 'listContract.stamping'
  return STAMPER_WORDS[status ?? 0] ?? ''
}

/**
 * Keyed by the statuses of numbering, not by `STEP`.
 */
const NUMBER_WORDS: Words = {
  [GrantingNumberDocumentStatus.NO_PROCESS]: 'progressContract.noNumberIssued',
  [GrantingNumberDocumentStatus.PROCESSING]: 'progressContract.issuingNumbers',
  [GrantingNumberDocumentStatus.REJECTED]: 'progressContract.refuseToIssueNumber',
  [GrantingNumberDocumentStatus.PROCESSED]: 'progressContract.numberAssigned',
  [GrantingNumberDocumentStatus.DAEMON_PROCESSING]: 'progressContract.daemonProcessing',
}

/** Whoever gives the document its number. */
export const numberWord = (documentStatus: Status, { status }: FlowUser) =>
  documentStatus === CANCELLED && status === GrantingNumberDocumentStatus.PROCESSING
    ? STOPPED
    : (NUMBER_WORDS[status ?? 0] ?? '')

const SETUP_WORDS: Words = {
  [EnumAuthorizeSetupStatus.NO_PROCESS]: 'progressContract.unprocessed',
  [EnumAuthorizeSetupStatus.PROCESSING]: 'listContract.processing',
  [EnumAuthorizeSetupStatus.REJECTED]: 'progressContract.cancelled',
  [EnumAuthorizeSetupStatus.PROCESSED]: 'progressContract.processed',
}

/** Whoever sets up the signing flow for somebody else. */
export const setupWord = ({ status }: FlowUser) => SETUP_WORDS[status ?? 0] ?? ''

/** The entries of each enterprise, in the order of the flow. */
export const partiesOf = (entries: Party[]) => {
  // A `Map` keeps its keys in the order of insertion, so an enterprise stays where its first entry
  // stood: a, b, a gives a with two entries, then b with one.
  const groups = new Map<Party['enterpriseId'], Party[]>()
  for (const entry of entries) {
    // An entry without an enterprise belongs to no group and is left out.
    if (entry.enterpriseId == null) continue
    groups.set(entry.enterpriseId, [...(groups.get(entry.enterpriseId) ?? []), entry])
  }
  return [...groups.values()]
}

/** Who acts for an enterprise. People of the internal edition name their very entry, as a rule. */
export const peopleOf = (entries: Party[], people: FlowUser[]) => {
  const [{ enterpriseId, enterpriseType }] = entries
  const ofEnterprise = people.filter((it) => it.enterpriseSignId === enterpriseId)
  if (enterpriseType !== ENT_TYPE.INTERNAL) return ofEnterprise
  // The null check comes first because two undefined ids would otherwise count as a match.
  const ofEntries = people.filter(
    (it) =>
      it.contractEnterpriseId != null && entries.some((one) => one.contractEnterpriseId === it.contractEnterpriseId),
  )
  // A single match by entry is enough to leave out the people known only by their enterprise.
  return ofEntries.length ? ofEntries : ofEnterprise
}
