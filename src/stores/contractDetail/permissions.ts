import { AccountType, ContractStatus, ContractUserRole, ListContractType, PermissionConfig } from '@/core/constants'
import type { FlowUser } from '@/stores/contractDetail/types'
import type { Contract, UserApprove } from '@/stores/contractList/types'

type Situation = {
  user: { userId: string; userType: number; enterpriseType: number | '' }
  /** The list that the user came from. */
  listType: number
  contract: Contract
  isDigitised: boolean
  /** How many files the contract itself has. */
  fileCount: number
  userSign: FlowUser[]
  initialList: FlowUser[]
}

const { DRAFT, PROCESSING, WAITVERIFY } = ContractStatus
const { MY_CREATED_CONTRACT, NEGOTIATE_CONTRACT, NEED_CONFIRMATIOM_CONTRACT } = ListContractType
const STAFF: number[] = [PermissionConfig.USER_ENTERPRISE_ADMIN_TYPE, PermissionConfig.USER_ENTERPRISE_STAFF_TYPE]

/** Whoever made the contract, from drafting it to sending it for confirmation. */
const creatorActions = ({ user, listType, contract, fileCount }: Situation, asked: UserApprove[]) => {
  const { status, typeId } = contract
  const isMine = contract.createdBy === user.userId
  const isDraft = isMine && status === DRAFT
  const isWaiting = isMine && status === WAITVERIFY
  const isFromConfirmations = listType === NEED_CONFIRMATIOM_CONTRACT
  const isEditable = typeId === 1 || (typeId === 0 && fileCount === 1)
  const isInOwnList = listType === MY_CREATED_CONTRACT || listType === NEGOTIATE_CONTRACT
  const canTakeBack = isWaiting && listType === MY_CREATED_CONTRACT && asked.length > 0
  return {
    isStartSignFlow: isDraft,
    isEditContract: isDraft && isEditable && isInOwnList,
    isCancelDocument: (isMine && status === PROCESSING) || (isWaiting && !isFromConfirmations),
    isSignProcess:
      isWaiting && !isFromConfirmations && user.enterpriseType === AccountType.NOT_ATTESTED && !asked.length,
    isCancelConfirmProcess: canTakeBack,
    isSignProcessAgain: canTakeBack,
  }
}

/** The entry by which it is the user's turn, whatever else they do earlier or later. Of several the last one counts. */
export const turnOf = (userId: string, people: FlowUser[]) =>
  people.filter((it) => it.userId === userId && it.status === PROCESSING).at(-1)

/** The part that a running contract waits for the user to take. */
const waitingRole = ({ contract, user }: Situation, people: FlowUser[]) =>
  contract.status === PROCESSING ? turnOf(user.userId, people)?.role : undefined

/** What the user may do with a contract. */
export const allowedActions = (situation: Situation) => {
  const { user, contract, isDigitised, userSign, initialList } = situation
  const asked = (contract.userApproves ?? []).filter((it) => it.status === PROCESSING)
  const role = waitingRole(situation, userSign)
  const isApproveDocument = role === ContractUserRole.APPROVE
  const signs = role === ContractUserRole.SIGN
  return {
    ...creatorActions(situation, asked),
    isButtonSignConfirm:
      user.enterpriseType === AccountType.NOT_ATTESTED &&
      contract.status === WAITVERIFY &&
      asked.some((it) => it.userId === user.userId),
    isApproveDocument,
    isSignDocument: signs || isDigitised,
    isForwardDocument: (signs || isApproveDocument) && STAFF.includes(user.userType),
    isInitialDocument: waitingRole(situation, initialList) === ContractUserRole.INITIAL,
  }
}
