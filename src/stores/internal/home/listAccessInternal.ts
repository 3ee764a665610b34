/*
 * Turns a user's type, enterprise and permissions into one flag for each list or panel of the
 * internal home. Most flags depend on the pair of user type and enterprise, since the same type
 * counts differently at a partner and at the service's own enterprise.
 */
import { ENT_TYPE, FeaturePermission, USER_TYPE } from '@/core/constants'
import { hasDigitalDocumentPermission, seesServiceReport } from '@/stores/home/listAccess'
import type { LoginStore } from '@/stores/signIn/LoginStore'

type User = Pick<
  LoginStore,
  'userType' | 'enterpriseType' | 'permissions' | 'permissionDTOS' | 'enableDocumentEnterprise' | 'isBuyContract'
>

const { INTERNAL_ADMIN, INTERNAL_EMPLOYEE, ADMIN_CUSTOMER, CUSTOMER_SERVICE_STAFF, INDIVIDUAL_CUSTOMER } = USER_TYPE
const SEES_PARTNERS: string[] = [
  FeaturePermission.DOCUMENT_MANAGEMENT,
  FeaturePermission.DOCUMENTS_RECEIVED_FROM_PARTNER,
]

/** Which of the internal edition's lists and panels a user finds. */
export const listAccessInternal = (user: User) => {
  const { userType, enterpriseType, permissions, permissionDTOS, enableDocumentEnterprise } = user
  const isOneOf = (...types: number[]) => types.includes(userType)
  const isPartner = enterpriseType === ENT_TYPE.OTHER
  const isOwn = enterpriseType === ENT_TYPE.INTERNAL
  const isPerson = isOneOf(INDIVIDUAL_CUSTOMER)
  // The type must fit the enterprise, and one of the two codes is enough. Customer service staff
  // of a partner fail here even with the code.
  const mayManage =
    ((isOwn && isOneOf(INTERNAL_ADMIN, INTERNAL_EMPLOYEE)) || (isPartner && isOneOf(ADMIN_CUSTOMER))) &&
    permissionDTOS.some(({ code }) => SEES_PARTNERS.includes(code))
  // Partner documents reach a partner's individual customer without any code; others need
  // mayManage and an enterprise setting that is exactly true, so an undefined setting hides the
  // list.
  return {
    isShowListContractFromPartner: (isPartner && isPerson) || (mayManage && enableDocumentEnterprise === true),
    isShowListContractCreate:
      (isPartner && isOneOf(ADMIN_CUSTOMER, CUSTOMER_SERVICE_STAFF)) ||
      (isOwn && isOneOf(INTERNAL_ADMIN, INTERNAL_EMPLOYEE)),
    isShowListContractReceived: isOneOf(INTERNAL_ADMIN, INTERNAL_EMPLOYEE),
    isShowStamp: isOwn || (!isPerson && !!user.isBuyContract),
    isShowMyAuthorizationDocument: isPartner && isOneOf(ADMIN_CUSTOMER, INDIVIDUAL_CUSTOMER),
    isShowByServiceReport: seesServiceReport(permissions, isPerson),
    isShowDigitalDocument: hasDigitalDocumentPermission(permissions),
  }
}
