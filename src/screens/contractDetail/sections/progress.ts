import type { Id } from '@/core/api/endpoints'
import { AccountType, ContractStatus, ContractUserRole } from '@/core/constants'
import { recordIn } from '@/core/nulls'
import type { FlowUser, Party } from '@/stores/contractDetail/types'
import type { UserApprove } from '@/stores/contractList/types'

/**
 * How far the people of a contract have come, as keys of texts. The lists look alike, but each kind of person has words
 * of its own.
 */

const { PROCESSING, REJECTED, CANCELLED } = ContractStatus

/** How far a party or a person has come. */
export const STEP = {
  STOPPED: 0,
  UNPROCESSED: 1,
  WAITING: 2,
  REFUSED: 3,
  DONE: 4,
  WITHDRAWN: 5,
  CONNECTING: 6,
} as const

const { STOPPED, UNPROCESSED, WAITING, REFUSED, DONE, WITHDRAWN, CONNECTING } = STEP

type Status = number | null | undefined

/** Nobody goes on with a contract that was refused or cancelled. */
export const isEnded = (contractStatus: Status) => contractStatus === REJECTED || contractStatus === CANCELLED

const waitsInEnded = (contractStatus: Status, status: Status) =>
  isEnded(contractStatus) && (status === WAITING || status === CONNECTING)

/** The parties that stand for the signed-in user. */
export type OwnIds = { enterpriseSignIdInFlow: Id | null; enterpriseIdLogin: Id }

export const isOwn = (enterpriseId: Id | undefined, { enterpriseSignIdInFlow, enterpriseIdLogin }: OwnIds) =>
  !!enterpriseId && (enterpriseId === enterpriseSignIdInFlow || enterpriseId === enterpriseIdLogin)

const PARTY_WORDS: Record<number, string> = {
  [UNPROCESSED]: 'progressContract.unprocessed',
  [WAITING]: 'progressContract.processing',
  [REFUSED]: 'progressContract.denied2',
  [DONE]: 'progressContract.completed2',
  [WITHDRAWN]: 'progressContract.cancelled',
}

export const partyWord = (
  contractStatus: Status,
  { status, enterpriseId }: Pick<FlowUser, 'status' | 'enterpriseId'>,
  own: OwnIds,
) => {
  if (waitsInEnded(contractStatus, status)) return 'progressUser.stopProcessing'
  if (status !== CONNECTING) return PARTY_WORDS[status ?? 0] ?? ''
  return isOwn(enterpriseId, own) ? 'progressContract.waitForSigningFlowSetup' : 'progressContract.processing'
}

export const signerWord = (contractStatus: Status, { status, role }: FlowUser) => {
  if (isEnded(contractStatus) && status === WAITING) return 'progressUser.stopProcessing'
  if (status === DONE && role !== ContractUserRole.SIGN) return 'progressContract.approved'
  if (status !== CONNECTING) return PARTY_WORDS[status ?? 0] ?? ''
  return contractStatus === PROCESSING ? 'progressUser.daemonProcessing' : 'progressContract.connecting'
}

const APPROVER_WORDS: Record<number, string> = {
  [STOPPED]: 'progressUser.stopProcessing',
  [UNPROCESSED]: 'progressUser.unprocessed',
  [WAITING]: 'progressUser.processing',
  [REFUSED]: 'progressContract.denied',
}

export const approverWord = ({ status, role }: FlowUser) => {
  if (status === DONE)
    return role === ContractUserRole.SIGN ? 'progressContract.completed2' : 'progressContract.approved'
  return status == null ? '' : (APPROVER_WORDS[status] ?? '')
}

const CONFIRMER_WORDS: Record<number, string> = {
  [UNPROCESSED]: 'progressContract.unprocessed',
  [WAITING]: 'progressContract.processingConfirm',
  [REFUSED]: 'progressContract.denied2',
  [DONE]: 'progressContract.completedConfirm',
  [WITHDRAWN]: 'progressUser.stopProcessing',
}

export const confirmerWord = (contractStatus: Status, { status, enterpriseId }: UserApprove, own: OwnIds) => {
  if (waitsInEnded(contractStatus, status)) return 'progressUser.stopProcessing'
  if (status !== CONNECTING) return CONFIRMER_WORDS[status] ?? ''
  return isOwn(enterpriseId, own) ? 'progressContract.waitForSigningFlowSetup' : 'progressContract.processingConfirm'
}

type Viewer = { enterpriseType: number | ''; own: OwnIds; approvers: FlowUser[] }

/**
 * What an open card tells of a party: its signers, its approvers, that its flow is still being set up, or the party
 * itself. `byLink` says how it signed or refused without an account, `showsLink` that it still can.
 */
export type PartyView =
  | { kind: 'signers' | 'approvers' | 'flowSetup' | 'contact' | 'nothing' }
  | { kind: 'party'; byLink?: 'signed' | 'refused'; showsLink?: boolean }

const outcomeByLink = ({ isSignedAnonymous, status }: Party) => {
  if (!isSignedAnonymous) return undefined
  return status === REFUSED ? 'refused' : status === DONE ? 'signed' : undefined
}

export const partyView = (party: Party, { enterpriseType, own, approvers }: Viewer): PartyView => {
  const isAttested = enterpriseType === AccountType.AUTHENTICATION
  const isOwnParty = !!own.enterpriseSignIdInFlow && isOwn(party.enterpriseId, own)
  const awaitsFlow = isOwnParty && party.isSignedAnonymous === false && party.status === CONNECTING
  const usesLink = isOwnParty || !!party.isSignNoLogin
  const byLink = usesLink ? outcomeByLink(party) : undefined

  if (isOwnParty && !byLink && !awaitsFlow) return { kind: 'signers' }
  if (!isAttested && approvers.length) return { kind: 'approvers' }
  if (!isAttested && party.isCreatedSide === false) return { kind: 'contact' }
  if (awaitsFlow) return { kind: 'flowSetup' }
  if (byLink === 'refused' || !usesLink) return { kind: 'party', byLink }
  if (!isAttested) return { kind: 'nothing' }
  return { kind: 'party', byLink, showsLink: !byLink }
}

/** A setting that is missing or can't be read shows no image. */
export const showsSignatureImage = (signConfig?: string) =>
  recordIn<{ showImage: boolean }>(signConfig).showImage === true

/** A party's signing link is for whoever made the contract, while the party is at work on it. */
export const hasSignLink = (
  contractStatus: Status,
  party: Party,
  isUserCreateContract: boolean,
  approver?: FlowUser,
) => {
  if (party.status !== WAITING || isEnded(contractStatus) || !isUserCreateContract) return false
  if (!approver) return !!party.isSignNoLogin
  return approver.role === ContractUserRole.SIGN || isApprovingByLink(approver)
}

/** Approves by e-mail. */
export const APPROVES_BY_LINK = 7

export const isApprovingByLink = ({ role, status }: FlowUser) => role === APPROVES_BY_LINK && status === WAITING
