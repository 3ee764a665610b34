import { i18n } from '@/core/i18n'

/**
 * Dates come in many shapes, from the service as from the phone. `parseRobust` reads them all; the others stand on it.
 * A date that can't be read is an invalid `Date`, and shown as "".
 */

export const DATE_PATTERNS = {
  DD_MM_YYYY: 'DD/MM/YYYY',
  DD_MM_YYYY_HH_MM: 'DD/MM/YYYY HH:mm',
  DD_MM_YYYY_HH_MM_SS: 'DD/MM/YYYY HH:mm:ss',
  YYYY_MM_DD: 'YYYY-MM-DD',
  HH_MM: 'HH:mm',
  WITH_OFFSET: 'YYYY-MM-DDTHH:mm:ssZ',
} as const

export const isValidDate = (date: Date) => !Number.isNaN(date.getTime())

const twoDigits = (value: string | number) => String(value).padStart(2, '0')

type Pieces = Record<string, string | undefined>

const piecesOf = (pattern: RegExp, text: string): Pieces => pattern.exec(text)?.groups ?? {}

/** The date of the pieces that a pattern found: local time, unless they give a zone. */
const dateOf = (pieces: Pieces) => {
  const { year, month = '1', day = '1', hour = '0', minute = '0', second = '0', part = '', zone = '' } = pieces
  const daysInMonth = new Date(Number(year), Number(month), 0).getDate()
  if (!year || Number(day) > daysInMonth) return new Date(NaN)
  const date = [year, twoDigits(month), twoDigits(day)].join('-')
  const time = [hour, minute, second].map(twoDigits).join(':')
  const offset = zone.replace(/^([+-]\d\d):?(\d\d)?$/, (_, hours, minutes = '00') => `${hours}:${minutes}`)
  return new Date(`${date}T${time}.${part.slice(0, 3).padEnd(3, '0')}${offset}`)
}

const ISO_DATE = String.raw`(?<year>\d{4})-?(?<month>\d\d)(?:-?(?<day>\d\d))?`
const ISO_TIME = String.raw`(?<hour>\d\d)(?::?(?<minute>\d\d)(?::?(?<second>\d\d)(?:[.,](?<part>\d+))?)?)?`
const ISO = new RegExp(`^${ISO_DATE}(?:[T ]${ISO_TIME}(?<zone>Z|[+-]\\d\\d(?::?\\d\\d)?)?)?$`)

/** ISO 8601 also counts a year's days, or its weeks from the one with 4 January. */
const withCalendarDate = (text: string) =>
  text.replace(/^(\d{4})-?(?:W(\d\d)(?:-?([1-7]))?|(\d{3}))(?=[T ]|$)/, (_, year, week, weekday = 1, yearDay) => {
    const daysSinceMonday = (new Date(Date.UTC(year, 0, 4)).getUTCDay() + 6) % 7
    const dayOfYear = yearDay ?? 4 - daysSinceMonday + (week - 1) * 7 + Number(weekday) - 1
    return new Date(Date.UTC(year, 0, dayOfYear)).toISOString().slice(0, 10)
  })

const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec']
const ENGLISH_DATE = String.raw`(?<name>[a-z]{3}) (?<day>\d\d?), (?<year>\d{4})`
const ENGLISH_TIME = String.raw`(?<hour>\d\d?):(?<minute>\d\d)(?::(?<second>\d\d))?(?: (?<half>[ap]m))?`
const ENGLISH = new RegExp(`^${ENGLISH_DATE}(?: ${ENGLISH_TIME})?$`, 'i')

const readEnglish = (text: string) => {
  const { name = '', hour, half, ...others } = piecesOf(ENGLISH, text)
  const month = String(MONTHS.indexOf(name.toLowerCase()) + 1)
  if (!half) return dateOf({ ...others, month, hour })
  return dateOf({ ...others, month, hour: String((Number(hour) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0)) })
}

/** Day or year first, whatever stands between the numbers, and as much of a time as there is. */
const TIME_IF_ANY = String.raw`(?:\D+(?<hour>\d\d?)\D+(?<minute>\d\d?)(?:\D+(?<second>\d\d?))?)?(?!\d)`
const DAY_FIRST = new RegExp(String.raw`^\D*(?<day>\d\d?)\D+(?<month>\d\d?)\D+(?<year>\d{4})${TIME_IF_ANY}`)
const YEAR_FIRST = new RegExp(String.raw`^\D*(?<year>\d{4})\D+(?<month>\d\d?)\D+(?<day>\d\d?)${TIME_IF_ANY}`)

const READERS = [
  (text: string) => dateOf(piecesOf(ISO, withCalendarDate(text))),
  readEnglish,
  (text: string) => dateOf(piecesOf(DAY_FIRST, text)),
  (text: string) => dateOf(piecesOf(YEAR_FIRST, text)),
  // The general reader takes numbers alone for month first, which nobody here means.
  (text: string) => new Date(/[a-z]{3}/i.test(text) ? text : NaN),
]

const readText = (text: string) => {
  // Unix seconds have ten digits; any other number counts milliseconds.
  if (/^\d+$/.test(text)) return new Date(Number(text) * (text.length === 10 ? 1000 : 1))
  for (const read of READERS) {
    const date = read(text)
    if (isValidDate(date)) return date
  }
  return new Date(NaN)
}

export const parseRobust = (value: unknown): Date => {
  if (value instanceof Date) return value
  if (typeof value === 'string') return readText(value.trim())
  return new Date(typeof value === 'number' && value !== 0 ? value : NaN)
}

/** How far the phone's clock is from UTC at that time: "+07:00". */
const offsetOf = (date: Date) => {
  const minutes = -date.getTimezoneOffset()
  const [hour, minute] = [Math.floor(Math.abs(minutes) / 60), Math.abs(minutes) % 60].map(twoDigits)
  return `${minutes < 0 ? '-' : '+'}${hour}:${minute}`
}

/** Tokens of a pattern: YYYY, MM, DD, HH, mm, ss, Z. Everything else stays as it is. */
export const formatDate = (value: unknown, pattern: string = DATE_PATTERNS.DD_MM_YYYY) => {
  const date = parseRobust(value)
  if (!isValidDate(date)) return ''
  const parts: Record<string, string> = {
    YYYY: String(date.getFullYear()).padStart(4, '0'),
    MM: twoDigits(date.getMonth() + 1),
    DD: twoDigits(date.getDate()),
    HH: twoDigits(date.getHours()),
    mm: twoDigits(date.getMinutes()),
    ss: twoDigits(date.getSeconds()),
    Z: offsetOf(date),
  }
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss|Z/g, (token) => parts[token])
}

/** Sorts as the days do. */
export const formatDateYYYYMMDD = (value: unknown) => formatDate(value, DATE_PATTERNS.YYYY_MM_DD)

export const formatDateTimeFull = (value: unknown) => formatDate(value, DATE_PATTERNS.DD_MM_YYYY_HH_MM_SS)

export const formatTime = (value: unknown) => formatDate(value, DATE_PATTERNS.HH_MM)

/** The date in words of the current language: "05 tháng 1 năm 2024". */
export const formatDateVietnamese = (value: unknown) => {
  const date = parseRobust(value)
  if (!isValidDate(date)) return ''
  const month = i18n.t(`FilterContract.month${date.getMonth() + 1}`)
  const [day, year] = formatDate(date, 'DD YYYY').split(' ')
  return i18n.locale.startsWith('vi') ? `${day} ${month.toLowerCase()} năm ${year}` : `${day} ${month} ${year}`
}

export const toISODate = (value: unknown) => {
  const date = parseRobust(value)
  return isValidDate(date) ? date.toISOString() : null
}

/** Noon of the picked day, which no change of time zone moves to another one. */
export const normalizePickerDate = <T>(value: T) =>
  value instanceof Date ? new Date(new Date(value).setHours(12, 0, 0, 0)) : value

const midnight = (value: unknown) => new Date(parseRobust(value)).setHours(0, 0, 0, 0)

export const isToday = (value: unknown) => midnight(value) === midnight(new Date())

export const isSameOrAfterDay = (a: unknown, b: unknown) => midnight(a) >= midnight(b)

export const isSameOrBeforeDay = (a: unknown, b: unknown) => midnight(a) <= midnight(b)

/** Monday, 00:00. */
export const getStartOfIsoWeek = (value: unknown = new Date()) => {
  const date = new Date(midnight(value))
  date.setDate(date.getDate() - ((date.getDay() + 6) % 7))
  return date
}

/** The last millisecond of Sunday. */
export const getEndOfIsoWeek = (value?: unknown) => {
  const date = getStartOfIsoWeek(value)
  date.setDate(date.getDate() + 6)
  date.setHours(23, 59, 59, 999)
  return date
}
