/*
 * Runs customerRightsInternal and seesCustomers for one user under four sets of permission codes.
 * Somebody else's customer gets a different answer by role, while the user's own stays open to all
 * four.
 */
import { expect, it } from 'vitest'
import { customerRightsInternal, seesCustomers } from '@/stores/internal/customers/access'

/**
 * The creator is the number 7 and the user's id the text '7', so ownership here depends on sameId
 * matching across types.
 */
const own = { id: 1, createdBy: 7, hasPermission: true }
const other = { id: 2, createdBy: '8', hasPermission: true }

it.each([
  // Codes, and what may be done with another's customer: seen, changed, marked; and whether one may be added.
  [['QLKH'], true, true, true, true],
  [['CNKH'], true, true, true, true],
  [['XDSKH'], true, false, false, true],
  [[], false, false, false, false],
])('a role with %j', (codes, mayOpen, mayManage, mayMark, mayAdd) => {
  const user = { userId: '7', userType: 2, permissionDTOS: codes.map((code) => ({ code })) }
  const rights = customerRightsInternal(user, true)
  expect([rights.mayOpen(other), rights.mayManage(other), rights.mayMark(other)]).toEqual([mayOpen, mayManage, mayMark])
  expect([rights.mayAdd, seesCustomers(user), rights.mayMarkAll([other])]).toEqual([mayAdd, mayOpen, mayManage])
  expect([rights.mayOpen(own), rights.mayManage(own), rights.mayMark(own)]).toEqual([true, true, true])
  // Without the menu even an own customer can't be marked, because mayMark needs hasMenu as well
  // as mayManage.
  expect(customerRightsInternal(user, false).mayMark(own)).toBe(false)
})
