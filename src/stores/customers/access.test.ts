/*
 * Tables of users and the answers expected for them: first whether the whole book is open, then
 * what `customerRights` allows for one's own customer and for another's, and last who may choose
 * groups.
 */
import { expect, it } from 'vitest'
import { customerRights, hasCustomerMenu } from '@/stores/customers/access'

// 406 takes away what 404 alone would give, but not what 402 gives. Type 1 needs no permissions.
it.each([
  [[401], 2, false],
  [[406], 2, false],
  [[406, 402], 2, true],
  [[406, 404], 2, false],
  [[4], 2, true],
  [[404], 2, true],
  [[], 1, true],
  [[], 2, false],
])('permissions %j of a user of type %i open the whole book: %s', (permissions, userType, isOpen) => {
  expect(hasCustomerMenu({ permissions, userType })).toBe(isOpen)
})

const staff = { userId: '7', userType: 2, permissions: [401], isLocked: false, isAdminDefault: false }
const admin = { ...staff, userType: 1, permissions: [], isAdminDefault: true }
/**
 * `createdBy` is the number 7 and `userId` the text '7': the owner has to be recognised all the
 * same.
 */
const mine = { id: 1, createdBy: 7, hasPermission: true }
const others = { id: 2, createdBy: 8, hasPermission: false }

// After the user comes `hasMenu`, then `mayManage` and `mayUpdate`, each as a pair for `mine` and
// `others`.
it.each([
  ['who may add customers manages their own ones', staff, false, [true, false], [true, false]],
  ['who may update the whole list manages all', { ...staff, permissions: [403] }, true, [true, true], [true, true]],
  ['who only reads manages none', { ...staff, permissions: [402] }, true, [false, false], [false, false]],
  ['an administrator updates any, and manages what the service allows', admin, true, [true, false], [true, true]],
  ['a locked one still updates', { ...admin, isLocked: true }, true, [false, false], [true, true]],
])('%s', (_, user, hasMenu, managed, updated) => {
  const rights = customerRights(user, hasMenu)
  expect([mine, others].map(rights.mayManage)).toEqual(managed)
  expect([mine, others].map(rights.mayUpdate)).toEqual(updated)
})

it('groups are for those who have the whole book, and manage groups or the enterprise', () => {
  const groups = (user: typeof staff, hasMenu: boolean) => customerRights(user, hasMenu).mayChooseGroups
  expect([groups(admin, true), groups(admin, false)]).toEqual([true, false])
  const manager = { ...staff, permissions: [404] }
  expect([groups(manager, true), groups(manager, false), groups(staff, true)]).toEqual([true, false, false])
})
