import { AccountType, PermissionType, USER_TYPE } from '@/core/constants'
import type { LoginStore } from '@/stores/signIn/LoginStore'

type User = Pick<LoginStore, 'permissions' | 'userType' | 'enterpriseType'>

const SEES_RESOURCES = [0, 1]

/** Which of the contract editions' lists and panels a user finds, besides those that everybody has. */
export const listAccess = ({ permissions, userType, enterpriseType }: User) => {
  const isStaff = userType === USER_TYPE.INTERNAL_ADMIN || userType === USER_TYPE.INTERNAL_EMPLOYEE
  const isPerson = userType === USER_TYPE.INDIVIDUAL_CUSTOMER
  return {
    isShowListContractCreate: isStaff,
    isShowListContractReceived: isStaff,
    isShowListContractCompanyCreate: permissions.includes(5),
    isShowListContractFromPartner: permissions.includes(6) || isPerson || userType === USER_TYPE.ADMIN_CUSTOMER,
    isShowNeedConfirmTab: enterpriseType === AccountType.NOT_ATTESTED,
    isShowDigitalDocument: permissions.includes(10),
    isShowSharedContractFromPartner: permissions.includes(PermissionType.VIEW_SHARED_FROM_PARTNER),
    isShowByServiceReport:
      permissions.length >= 8 || (!isPerson && SEES_RESOURCES.every((it) => permissions.includes(it))),
  }
}

export type ListAccess = ReturnType<typeof listAccess>
