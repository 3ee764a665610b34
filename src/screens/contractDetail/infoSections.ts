/*
 * Derives from the store which sections the detail screen offers and whether the signed-in user
 * may comment. Both exported functions read `detailContractStore` and `loginStore`, change nothing
 * and return plain booleans. A section needs content as well as permission, so one with an empty
 * list stays away even from a user who may see it.
 */
import { AccountType, ContractStatus, ListContractType, USER_TYPE } from '@/core/constants'
import type { Store } from '@/core/store'

const { DRAFT, FINISHED, CANCELLED, RELEASE, WAITVERIFY } = ContractStatus
const INTERNAL_USERS: number[] = [USER_TYPE.INTERNAL_ADMIN, USER_TYPE.INTERNAL_EMPLOYEE]

/**
 * Null, undefined and anything else that isn't an array count as empty, so a list that is absent
 * hides its section instead of throwing.
 */
const has = (list?: unknown) => Array.isArray(list) && list.length > 0

/**
 * WAITVERIFY is enough by itself; a cancelled contract also needs `otpNotSigned`, and a finished
 * one at least one entry in `userApproves`.
 */
const awaitsConfirmation = ({ contract }: Store['detailContractStore']) =>
  contract.status === WAITVERIFY ||
  (contract.status === CANCELLED && !!contract.otpNotSigned) ||
  (contract.status === FINISHED && has(contract.userApproves))

/** Which sections the open contract has for the signed-in user. */
export const shownSections = ({ detailContractStore: detail, loginStore }: Store) => {
  const { contract, contractInfo, enterpriseSign, isDigitised } = detail
  // A partner has shared the document, not what their enterprise does with it.
  const isShared = detail.listType === ListContractType.SHARED_FROM_PARTNER
  const isAuthor = contract.createdBy === loginStore.userId
  // `isDigitised` keeps `processing` and `customers` from appearing together.
  return {
    mainContract: has(detail.mainContractAttachments),
    attachments: has(detail.listFileAttach),
    processing: !isDigitised && has(enterpriseSign),
    initials: !isShared && has(detail.listUserFlashSign),
    confirmation: !isShared && loginStore.enterpriseType === AccountType.NOT_ATTESTED && awaitsConfirmation(detail),
    terminations: has(detail.contractTerminations),
    linked: !isShared && has(contract.parents),
    forwards: !isShared && isAuthor && INTERNAL_USERS.includes(loginStore.userType) && has(contract.contractShares),
    shares: !isShared && has(contract.contractSharePartners),
    customers: isDigitised && has(contractInfo.contractEnterprise),
    signInfo:
      isDigitised &&
      contractInfo.status === RELEASE &&
      enterpriseSign.some((it) => it.isCreatedSide) &&
      has(detail.listUserSign),
  }
}

/** The parties talk while the contract is a draft. */
export const mayWriteComments = ({ detailContractStore: detail, loginStore }: Store) =>
  detail.contract.status === DRAFT &&
  (!!detail.currentUserSign ||
    detail.currentEnterpriseSign?.customerId === loginStore.userId ||
    detail.contract.createdBy === loginStore.userId ||
    detail.listType === ListContractType.NEGOTIATE_CONTRACT)
