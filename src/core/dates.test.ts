/*
 * Pins down how the date helpers read, write and compare dates. Results depend on the time zone,
 * the clock and the language, which are global state: a test sets what it needs first, and the
 * hook after each test puts all three back. Expected values built with `new Date(2024, 0, 5)`
 * count months from 0 and are local time.
 */
import { afterEach, expect, test, vi } from 'vitest'
import * as dates from '@/core/dates'
import { i18n } from '@/core/i18n'

const { formatDateTimeFull, parseRobust } = dates

afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
  i18n.locale = 'vi'
})

const inZone = (zone: string) => vi.stubEnv('TZ', zone)

const SECONDS = '1704425430' // 2024-01-05T03:30:30Z

// A text without an offset is local time, so the same table must hold in both zones. `new
// Date('2024-01-05')` would take UTC midnight and show 4 January in New York.
test.each(['Asia/Ho_Chi_Minh', 'America/New_York'])('every shape of a date is read in %s', (zone) => {
  inZone(zone)
  // Numeric dates that don't begin with the year are read day first: '05-12-2024' is 5 December.
  // '2021-W01' starts on 4 January, since 1 January 2021 was a Friday and still belongs to the
  // last ISO week of 2020.
  const local = {
    '2024-01-05 10:20:30': '05/01/2024 10:20:30',
    '2024-01-05': '05/01/2024 00:00:00',
    '2024-01-05T10:20': '05/01/2024 10:20:00',
    '20240105T102030.5': '05/01/2024 10:20:30',
    '2024-W01-5': '05/01/2024 00:00:00',
    '2021-W01': '04/01/2021 00:00:00',
    '2024-366T08': '31/12/2024 08:00:00',
    'Jan 5, 2024 8:30:10 PM': '05/01/2024 20:30:10',
    'Jan 15, 2024 12:05 AM': '15/01/2024 00:05:00',
    'Dec 5, 2024 13:30:10': '05/12/2024 13:30:10',
    'Feb 29, 2024': '29/02/2024 00:00:00',
    ' 05/01/2024 10:20:30 ': '05/01/2024 10:20:30',
    '05/01/2024 10:20': '05/01/2024 10:20:00',
    '05/01/2024': '05/01/2024 00:00:00',
    '5.1.2024': '05/01/2024 00:00:00',
    '05-12-2024': '05/12/2024 00:00:00',
    '2024/1/5': '05/01/2024 00:00:00',
    'Fri, 05 Jan 2024 10:20:30': '05/01/2024 10:20:30',
  }
  const read = Object.fromEntries(Object.keys(local).map((text) => [text, formatDateTimeFull(text)]))
  expect(read).toEqual(local)
})

test('digits, offsets and time points are instants', () => {
  inZone('Asia/Ho_Chi_Minh')
  const instants = [SECONDS, ` ${SECONDS} `, `${SECONDS}000`, Number(SECONDS) * 1000, new Date(Number(SECONDS) * 1000)]
  // The offset wins over the local zone: 22:00:30 at -05:30 is 03:30:30 UTC on the next day.
  const texts = ['2024-01-05T03:30:30Z', '2024-01-05T10:30:30.000+0700', '2024-01-04 22:00:30-05:30']
  for (const value of [...instants, ...texts]) expect(dates.toISODate(value)).toBe('2024-01-05T03:30:30.000Z')

  // A text of ten digits counts as seconds, but a number as milliseconds: 1704425430 ms is not yet
  // 20 days after the epoch. Eight digits are seconds too, not a compact date.
  expect(parseRobust(Number(SECONDS)).getUTCFullYear()).toBe(1970)
  expect(parseRobust('20240105').getUTCFullYear()).toBe(1970)
})

test('what is no date is shown as nothing', () => {
  // `Date` would roll some of these over, 31 February 2024 into 2 March; here they must count as
  // no date. '12/25/2024' fails because 25 is read as the month.
  const impossible = ['31/02/2024', '2024-02-30', '2024-13-01', '12/25/2024', '2024-01-05T25:00:00', '05/01/202456']
  for (const value of [undefined, null, '', 0, false, {}, 'chưa có', ...impossible]) {
    // The value stands beside the result so that a failure tells which input caused it.
    expect([value, dates.formatDate(value)]).toEqual([value, ''])
    expect(dates.toISODate(value)).toBeNull()
    expect(dates.isSameOrAfterDay(value, new Date())).toBe(false)
  }
})

test('a date is written by pattern and in words', async () => {
  const date = new Date(2024, 0, 5, 9, 8, 7)
  expect(dates.formatDate(date)).toBe('05/01/2024')
  expect(dates.formatDate(date, 'DDMMYYYYHHmmss')).toBe('05012024090807')
  const withOffset = dates.formatDate(date, dates.DATE_PATTERNS.WITH_OFFSET)
  // No zone is set in this test, so any offset is accepted; the next check proves that it names
  // the right instant.
  expect(withOffset).toMatch(/^2024-01-05T09:08:07[+-]\d\d:\d\d$/)
  expect(new Date(withOffset).getTime()).toBe(dates.parseRobust(date).getTime())
  expect(dates.formatDateVietnamese(date)).toBe('05 tháng 1 năm 2024')
  // The texts of a language have to be loaded before the switch to it.
  await i18n.load('en')
  i18n.locale = 'en'
  expect(dates.formatDateVietnamese(date)).toBe('05 Jan 2024')
})

test('days are compared and picked by the local calendar', () => {
  inZone('Asia/Ho_Chi_Minh')
  // Local midnight at +07:00 is 17:00 UTC on the day before.
  expect(dates.toISODate('05/01/2024')).toBe('2024-01-04T17:00:00.000Z')

  const [morning, evening] = ['05/01/2024 08:00', '05/01/2024 20:00']
  // The hours must not count: 08:00 is "same or after" 20:00 of the same day.
  expect(dates.isSameOrAfterDay(morning, evening) && dates.isSameOrBeforeDay(evening, morning)).toBe(true)
  expect(dates.isSameOrAfterDay(morning, '06/01/2024')).toBe(false)

  vi.useFakeTimers({ now: new Date(2024, 0, 5, 23, 59) })
  expect(dates.isToday(morning)).toBe(true)
  expect(dates.isToday('06/01/2024')).toBe(false)

  const picked = new Date(2024, 0, 5, 23, 30)
  // Noon keeps the picked day when the time shifts by a few hours, and the date passed in must
  // stay unchanged.
  expect(dates.normalizePickerDate(picked)).toEqual(new Date(2024, 0, 5, 12))
  expect(picked.getHours()).toBe(23)
  expect(dates.normalizePickerDate('05/01/2024')).toBe('05/01/2024')
})

// 1 January 2024 is a Monday, so the rows take the first day, a middle one and the Sunday, which
// must close this week and not open the next.
test.each(['01/01/2024', '04/01/2024 12:00', '07/01/2024 23:59'])('the week of %s', (day) => {
  expect(dates.getStartOfIsoWeek(day)).toEqual(new Date(2024, 0, 1))
  expect(dates.getEndOfIsoWeek(day)).toEqual(new Date(2024, 0, 7, 23, 59, 59, 999))
})
