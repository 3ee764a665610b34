const DAY = 24 * 60 * 60 * 1000

const two = (n: number) => String(n).padStart(2, '0')

/** The service's own form of a moment, in local time: "2025-03-31T08:05:00". */
export const moment = (date: Date) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}T` +
  `${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`

/** Records are dated from today, so that they never grow old. What would lie in the future by it was just now. */
export const daysAgo = (days: number, hour = 9, minute = 0) => {
  const date = new Date(Date.now() - days * DAY)
  date.setHours(hour, minute, 0, 0)
  return moment(new Date(Math.min(date.getTime(), Math.max(Date.now() - 60_000, Date.now() - days * DAY))))
}

export const now = () => moment(new Date())
