import type { Id } from '@/core/api/endpoints'
import {
  ContractStatus,
  ContractUserRole,
  ENT_TYPE,
  EnumAuthorizeSetupStatus,
  ListContractType,
  SIGN_PLATFORM,
  USER_TYPE,
} from '@/core/constants'
import { turnOf } from '@/stores/contractDetail/permissions'
import type { FlowUser, Party } from '@/stores/contractDetail/types'
import type { Contract } from '@/stores/contractList/types'

export type Situation = {
  user: { userId: string; userType: number; enterpriseId: Id; enterpriseType: number | '' }
  /** The list that the user came from. */
  listType: number
  contract: Contract
  /** An `ENT_TYPE`: who made the document. */
  isCreatedEntType?: number
  enterpriseSign: Party[]
  signersMissing?: string
  userSign: FlowUser[]
  userSignCustomer: FlowUser[]
  initialList: FlowUser[]
  listMarkers: FlowUser[]
  listProviderNumbers: FlowUser[]
  userAuthorizeSetup?: FlowUser
}

const { DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, STAMPING, MARKED, REFUSE_TO_STAMP } = ContractStatus
const { PENDING_CONTRACT, APPROVAL_WAITING_CONTRACT, KY_NHAY_CONTRACT, MY_CREATED_CONTRACT } = ListContractType
const WAITING_LISTS: number[] = [PENDING_CONTRACT, APPROVAL_WAITING_CONTRACT, KY_NHAY_CONTRACT]
const MAY_ADD_STAMPERS: (number | null | undefined)[] = [MARKED, REFUSE_TO_STAMP, FINISHED, REJECTED]

const isSet = (list: unknown[]) => list.length > 0

/** Without a status the document could not be read. */
const isAlive = ({ status }: Contract) => !!status && status !== CANCELLED

/** The entries of the signing flow that wait for the user, by what they ask for. */
export const ownTurns = (situation: Situation) => {
  const { user, contract, userSign, userSignCustomer, initialList, listMarkers, listProviderNumbers } = situation
  const waiting = (people: FlowUser[]) => turnOf(user.userId, people)
  const inFlow = (people: FlowUser[], role: number) => {
    const entry = contract.status === PROCESSING ? waiting([...people, ...userSignCustomer]) : undefined
    return entry?.role === role ? entry : undefined
  }
  /** Whoever is asked to stamp again has an entry for each time. */
  const lastRequest = listMarkers.filter((it) => it.userId === user.userId).slice(-1)
  return {
    sign: inFlow(userSign, ContractUserRole.SIGN),
    approve: inFlow(userSign, ContractUserRole.APPROVE),
    initial: inFlow(initialList, ContractUserRole.INITIAL),
    stamp: contract.status === STAMPING ? waiting(lastRequest) : undefined,
    grantNumber: isAlive(contract) ? waiting(listProviderNumbers.slice(0, 1)) : undefined,
  }
}

/** Documents of these platforms are signed there. */
export const isLockedByPlatform = ({ user, contract }: Pick<Situation, 'user' | 'contract'>) =>
  user.enterpriseType === ENT_TYPE.INTERNAL &&
  (Object.values(SIGN_PLATFORM) as (string | null | undefined)[]).includes(contract.signPlatform)

/**
 * What the document waits for the user to do first, with the entry that acts. An approval and initials are one task;
 * the entry that needs a certificate goes before the one that a note is enough for.
 */
export const leadOf = (situation: Situation) => {
  const { sign, approve, initial, stamp, grantNumber } = ownTurns(situation)
  const isLocked = isLockedByPlatform(situation)
  const agrees = [approve, initial].find((it) => it?.isSignDigitalCertificate) ?? approve ?? initial
  if (sign && !isLocked) return { role: 'sign', entry: sign } as const
  if (agrees) return { role: 'initial', entry: agrees } as const
  if (stamp && !isLocked) return { role: 'stamp', entry: stamp } as const
  return grantNumber && ({ role: 'grantNumber', entry: grantNumber } as const)
}

/** Whoever made the document, until its flow has started or ended. */
const creatorRights = ({ user, contract, isCreatedEntType }: Situation) => {
  const { status, isAuthorizeSetup, authorizeSetupStatus } = contract
  const isMine = contract.createdBy === user.userId
  const isDelegatedDraft = status === DRAFT && !!isAuthorizeSetup
  const isForPartner =
    isCreatedEntType === ENT_TYPE.OTHER ||
    (isCreatedEntType === ENT_TYPE.INTERNAL && contract.supportCreatedBy === user.userId)
  return {
    isStartSignFlow: isMine && status === DRAFT,
    isOXStartSignFlow: isMine && isDelegatedDraft && authorizeSetupStatus === EnumAuthorizeSetupStatus.NO_PROCESS,
    isRefuseSetup: isDelegatedDraft && authorizeSetupStatus === EnumAuthorizeSetupStatus.PROCESSING && !isForPartner,
    isCancelDocument: isMine && status === PROCESSING,
  }
}

/** The stamp follows the signatures: it is handed on, or more people are asked for it. */
const stampRights = ({ user, listType, contract, listMarkers, signersMissing }: Situation) => {
  const isMine = contract.createdBy === user.userId
  const isInternal = user.enterpriseType === ENT_TYPE.INTERNAL
  const isInList = listType === MY_CREATED_CONTRACT || (isMine && WAITING_LISTS.includes(listType))
  return {
    isShowTransferStamp:
      isInternal && contract.status === FINISHED && !signersMissing && !isSet(listMarkers) && isInList,
    isShowAddUserMarker: isInternal && isMine && isSet(listMarkers) && MAY_ADD_STAMPERS.includes(contract.status),
  }
}

const mayForwardInitials = ({ user, contract, userSign, userSignCustomer, initialList }: Situation) => {
  const isMe = (it: FlowUser) => it.userId === user.userId
  if (initialList.some(isMe) || user.userType === USER_TYPE.INDIVIDUAL_CUSTOMER) return false
  const isOpen = isAlive(contract) && contract.status !== REJECTED
  return isOpen && !!turnOf(user.userId, [...userSign, ...userSignCustomer])
}

/** What the user may do with a document of the internal edition. */
export const allowedActions = (situation: Situation) => {
  const { user, listType, contract, userAuthorizeSetup } = situation
  const turns = ownTurns(situation)
  return {
    ...creatorRights(situation),
    ...stampRights(situation),
    isSignDocument: !!turns.sign,
    isApproveDocument: !!turns.approve,
    isInitialDocument: !!turns.initial,
    isShowStamp: !!turns.stamp,
    isShowGrantingNumber: !!turns.grantNumber,
    isForwardDocument: mayForwardInitials(situation),
    isShowChangeCreatedSide:
      listType === ListContractType.MY_DOC_GET_PARTNER &&
      userAuthorizeSetup?.status === EnumAuthorizeSetupStatus.PROCESSING &&
      contract.enterpriseId !== user.enterpriseId,
  }
}

/** The user's side has its turn, but nobody has said yet who signs for it. */
export const awaitsSetup = ({ user, contract, enterpriseSign, userSign, userSignCustomer }: Situation) => {
  const isOwn = (id?: Id) => id === user.enterpriseId
  const isTheirTurn = enterpriseSign.some(
    (it) => isOwn(it.enterpriseId) && (it.status === PROCESSING || it.status === ContractStatus.WAIT_FOR_SETUP_SIGNING),
  )
  const people =
    user.enterpriseType === ENT_TYPE.OTHER
      ? userSignCustomer.filter((it) => isOwn(it.enterpriseSignId) || isOwn(it.enterpriseId))
      : userSign
  return contract.status === PROCESSING && isTheirTurn && !isSet(people)
}
