/*
 * Checks that senderOf prefers createdUser and that list 7 keeps its line when nobody is named,
 * unlike list 1.
 */
import { expect, it } from 'vitest'
import { senderOf } from '@/screens/internal/contractList/documentRow'

it.each([
  [7, { createdUser: 'An', senderName: 'Bình' }, 'Người gửi: An'],
  [7, {}, 'Người gửi: '],
  [1, { senderName: 'Bình' }, 'Người gửi: Bình'],
  [1, {}, ''],
])('in list %i, the row of %o says "%s"', (listType, people, line) => {
  expect(senderOf({ id: 1, ...people }, listType)).toBe(line)
})
