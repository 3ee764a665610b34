import type { Id } from '@/core/api/endpoints'
import { FeaturePermission } from '@/core/constants'
import { sameId } from '@/core/ids'
import type { CustomerRights } from '@/stores/customers/access'
import type { Customer } from '@/stores/customers/types'

const { MANAGE_THE_COMPANY_OF_CUSTOMERS, UPDATE_CUSTOMERS, VIEW_CUSTOMER_LIST } = FeaturePermission

type User = { userId: Id; userType: number; permissionDTOS: { code: string }[] }

const hasAny = ({ permissionDTOS }: Pick<User, 'permissionDTOS'>, ...codes: string[]) =>
  permissionDTOS.some(({ code }) => codes.includes(code))

/** Sees every customer. Everybody else has only those whom they added. */
export const seesCustomers = (user: Pick<User, 'permissionDTOS'>) =>
  hasAny(user, MANAGE_THE_COMPANY_OF_CUSTOMERS, UPDATE_CUSTOMERS, VIEW_CUSTOMER_LIST)

/** Types of user who may change only what the service marks, unless they have the whole book. */
const NOT_IN_CHARGE = [-1, 2]

/** What the user may do in the customer book, by the rights of their role. A locked account has no whole book. */
export const customerRightsInternal = (user: User, hasMenu: boolean): CustomerRights => {
  const manages = hasAny(user, MANAGE_THE_COMPANY_OF_CUSTOMERS, UPDATE_CUSTOMERS)
  const seesAll = seesCustomers(user)
  const isOwn = ({ createdBy }: Customer) => sameId(createdBy, user.userId)
  const mayManage = (customer: Customer) => manages || isOwn(customer)
  return {
    mayAdd: seesAll,
    mayOpen: (customer) => seesAll || isOwn(customer),
    mayChooseSeveral: true,
    mayMark: (customer) => hasMenu && mayManage(customer),
    mayMarkAll: (customers) => customers.some(mayManage),
    mayDelete: (customers) => customers.some(mayManage),
    mayManage,
    mayUpdate: ({ hasPermission }) => !!hasPermission && (hasMenu || !NOT_IN_CHARGE.includes(user.userType)),
    mayChooseGroups: false,
  }
}
