/*
 * Derives from the user's type and permission numbers which lists to show. Staff get the created
 * and received lists by type alone, the company and digital lists depend on a permission, and the
 * partner list opens to permission 6 or to either customer type.
 */
import { USER_TYPE } from '@/core/constants'
import type { LoginStore } from '@/stores/signIn/LoginStore'

/** Which lists are open to a user, besides those of their own documents. */
export const listAccess = ({ permissions, userType }: Pick<LoginStore, 'permissions' | 'userType'>) => {
  const isStaff = userType === USER_TYPE.INTERNAL_ADMIN || userType === USER_TYPE.INTERNAL_EMPLOYEE
  const isCustomer = userType === USER_TYPE.INDIVIDUAL_CUSTOMER || userType === USER_TYPE.ADMIN_CUSTOMER
  return {
    isShowListContractCreate: isStaff,
    isShowListContractReceived: isStaff,
    isShowListContractCompanyCreate: permissions.includes(5),
    isShowListContractFromPartner: permissions.includes(6) || isCustomer,
    isShowDigitalDocument: permissions.includes(10),
  }
}
