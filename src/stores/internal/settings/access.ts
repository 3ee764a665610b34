/*
 * Decides from the signed-in user's enterprise type, user type and permission codes which parts of
 * the configuration are offered, as one flag for each part.
 */
import { ENT_TYPE, FeaturePermission as P, USER_TYPE } from '@/core/constants'
import { seesCustomers } from '@/stores/internal/customers/access'
import type { LoginStore } from '@/stores/signIn/LoginStore'

type Login = Pick<LoginStore, 'enterpriseType' | 'userType' | 'permissionDTOS'>

/** Which parts of the enterprise's configuration a user of the internal edition finds in the settings. */
export const configurationAccess = (login: Login) => {
  const { enterpriseType, userType, permissionDTOS } = login
  // One matching code is enough, and a user without permissions gets false.
  const may = (...codes: string[]) => permissionDTOS.some(({ code }) => codes.includes(code))
  // Both types must match; such a user needs no code for the enterprise or its methods.
  const administers = enterpriseType === ENT_TYPE.OTHER && userType === USER_TYPE.ADMIN_CUSTOMER
  return {
    enterprise: administers || may(P.ENTERPRISE_INFORMATION_MANAGEMENT, P.ENTERPRISE_INFORMATION),
    customers: seesCustomers(login),
    enterpriseMethods:
      userType !== USER_TYPE.INDIVIDUAL_CUSTOMER &&
      (administers || may(P.BUSINESS_REGISTRATION_METHOD, P.GENERAL_CONFIGURATION_MANAGEMENT)),
  }
}
