/** The days a month's page shows: whole weeks from Monday to Sunday. */
export const monthPage = (year: number, month: number) => {
  const first = new Date(year, month, 1)
  const before = (first.getDay() + 6) % 7
  const length = new Date(year, month + 1, 0).getDate()
  const cells = Math.ceil((before + length) / 7) * 7
  return Array.from({ length: cells }, (_, at) => new Date(year, month, at + 1 - before))
}

/** From 1990 to at least ten years ahead, in full rows of four. */
export const yearsToPick = (thisYear = new Date().getFullYear()) => {
  const count = thisYear + 10 - 1990
  return Array.from({ length: count + 4 - (count % 4) }, (_, at) => 1990 + at)
}

/** The years that somebody alive may have been born in, in full rows of four. */
export const yearsUpTo = (last: number) => Array.from({ length: 120 }, (_, at) => last - 119 + at)
