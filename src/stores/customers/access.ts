/*
 * Turns a user's type, permissions and lock into answers about the customer book.
 * `hasCustomerMenu` tells whether the whole book is open, and its answer is passed to
 * `customerRights`, which returns flags and functions to ask about one customer or a list. For
 * changing and deleting, a default administrator is judged by user type, menu and the customers'
 * `hasPermission`, anybody else by their own permissions.
 */
import type { Id } from '@/core/api/endpoints'
import { PermissionType } from '@/core/constants'
import type { Customer } from '@/stores/customers/types'

const {
  ADD_NEW_CUSTOMER,
  UPDATE_ENTIRE_CUSTOMER_LIST,
  VIEW_CUSTOMER_LIST,
  CUSTOMER_GROUP_MANAGEMENT,
  EXPORT_CUSTOMER_DATA,
  VIEW_GROUP_CUSTOMER_LIST,
} = PermissionType

const ADMINISTRATOR = 1
const MANAGE_CUSTOMERS = 4

type User = {
  userId: Id
  userType: number
  permissions: number[]
  isLocked: boolean
  isAdminDefault: boolean
}

/**
 * One of the wanted permissions is enough.
 */
const hasAny = ({ permissions }: Pick<User, 'permissions'>, ...wanted: number[]) =>
  wanted.some((it) => permissions.includes(it))

/** The whole customer book; everybody else sees the guest view of it. */
export const hasCustomerMenu = (user: Pick<User, 'userType' | 'permissions'>) => {
  if (user.userType === ADMINISTRATOR) return true
  const seesWhole = hasAny(user, UPDATE_ENTIRE_CUSTOMER_LIST, VIEW_CUSTOMER_LIST)
  // The group view outweighs the permissions below: together with `CUSTOMER_GROUP_MANAGEMENT` it
  // gives false, though the latter alone gives true. Only seeing or updating the entire list
  // overrules it, so this check has to come first.
  if (hasAny(user, VIEW_GROUP_CUSTOMER_LIST) && !seesWhole) return false
  return seesWhole || hasAny(user, MANAGE_CUSTOMERS, CUSTOMER_GROUP_MANAGEMENT, EXPORT_CUSTOMER_DATA)
}

/** Who finds the customer book among what they manage. */
export const mayOpenCustomers = (user: Pick<User, 'userType' | 'permissions' | 'isAdminDefault'>) =>
  user.isAdminDefault
    ? [1, 2].includes(user.userType)
    : hasAny(user, ADD_NEW_CUSTOMER, VIEW_CUSTOMER_LIST, UPDATE_ENTIRE_CUSTOMER_LIST, VIEW_GROUP_CUSTOMER_LIST)

/**
 * Updating the entire list makes the owner irrelevant. Who may only add has to be the creator, and
 * ids are compared as text so that 7 and '7' match.
 */
const ownsOrManages = (user: User, { createdBy }: Customer) =>
  hasAny(user, UPDATE_ENTIRE_CUSTOMER_LIST) ||
  (hasAny(user, ADD_NEW_CUSTOMER) && String(createdBy) === String(user.userId))

/** What the user may do in the customer book. */
export type CustomerRights = {
  mayAdd: boolean
  mayOpen: (customer: Customer) => boolean
  /** Choose several of them, to delete these at once. */
  mayChooseSeveral: boolean
  mayMark: (customer: Customer) => boolean
  mayMarkAll: (customers: Customer[]) => boolean
  mayDelete: (customers: Customer[]) => boolean
  /** Change or delete one of them from the list. */
  mayManage: (customer: Customer) => boolean
  /** Change the one whose detail is open. */
  mayUpdate: (customer: Customer) => boolean
  mayChooseGroups: boolean
}

/** `hasMenu` is what `hasCustomerMenu` says. */
export const customerRights = (user: User, hasMenu: boolean): CustomerRights => {
  // Any type but -1 and 2 counts, so type 1 is in charge even without the menu.
  const isOfEnterprise = ![-1, 2].includes(user.userType)
  const isInCharge = isOfEnterprise || hasMenu
  return {
    mayAdd: user.isAdminDefault ? !user.isLocked : hasAny(user, ADD_NEW_CUSTOMER),
    mayOpen: () => true,
    mayChooseSeveral: !user.isLocked,
    // The lock only closes the first way: a locked user with one of the three permissions can
    // still mark.
    mayMark: (customer) =>
      (hasMenu && !!customer.hasPermission && !user.isLocked) ||
      hasAny(user, ADD_NEW_CUSTOMER, VIEW_CUSTOMER_LIST, UPDATE_ENTIRE_CUSTOMER_LIST),
    // For a default administrator one permitted customer in the list is enough, and an empty list
    // gives false. For others the answer is true even then.
    mayMarkAll: (customers) => !user.isAdminDefault || (isInCharge && customers.some((it) => it.hasPermission)),
    mayDelete: (customers) =>
      user.isAdminDefault
        ? isInCharge && customers.some((it) => it.hasPermission)
        : hasAny(user, ADD_NEW_CUSTOMER, UPDATE_ENTIRE_CUSTOMER_LIST),
    mayManage: (customer) =>
      user.isAdminDefault ? isInCharge && !!customer.hasPermission && !user.isLocked : ownsOrManages(user, customer),
    // Differs from `mayManage` for default administrators of an enterprise: neither the lock nor
    // `hasPermission` holds them back here.
    mayUpdate: (customer) =>
      user.isAdminDefault
        ? isOfEnterprise || (hasMenu && !user.isLocked && !!customer.hasPermission)
        : ownsOrManages(user, customer),
    mayChooseGroups: hasMenu && (user.isAdminDefault || hasAny(user, CUSTOMER_GROUP_MANAGEMENT)),
  }
}
