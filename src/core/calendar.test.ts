/*
 * Checks the calendar's month page and year list at their edges; months count from 0, so 7 is
 * August.
 */
import { expect, test } from 'vitest'
import { monthPage, yearsToPick } from '@/core/calendar'

test('a page holds whole weeks that start on Monday', () => {
  const days = monthPage(2026, 7)
  expect(days).toHaveLength(42)
  expect(days[0]).toEqual(new Date(2026, 6, 27))
  expect(days.at(-1)).toEqual(new Date(2026, 8, 6))
})

// From 1990, 2025 gives 45 years, filled up to 48. 2028 gives exactly 48, which end at 2037, so
// another row of four is needed to reach 2038.
test.each([
  [2025, 2037],
  [2028, 2041],
])('in %i the years run to %i', (thisYear, last) => {
  expect([yearsToPick(thisYear)[0], yearsToPick(thisYear).at(-1)]).toEqual([1990, last])
})
