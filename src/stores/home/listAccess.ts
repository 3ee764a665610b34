import { AccountType, PermissionType, USER_TYPE } from '@/core/constants'
import type { LoginStore } from '@/stores/signIn/LoginStore'

type User = Pick<LoginStore, 'permissions' | 'userType' | 'enterpriseType'>

export const hasDocumentPermission = (permissions: number[]) => permissions.includes(1)

export const hasDigitalDocumentPermission = (permissions: number[]) => permissions.includes(10)

/** How the service's packages are used is for those who manage contracts, and for whoever has nearly every right. */
export const seesServiceReport = (permissions: number[], isPerson: boolean) =>
  permissions.length >= 8 || (!isPerson && permissions.includes(0) && hasDocumentPermission(permissions))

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
    isShowDigitalDocument: hasDigitalDocumentPermission(permissions),
    isShowSharedContractFromPartner: permissions.includes(PermissionType.VIEW_SHARED_FROM_PARTNER),
    isShowByServiceReport: seesServiceReport(permissions, isPerson),
  }
}

export type ListAccess = ReturnType<typeof listAccess>
