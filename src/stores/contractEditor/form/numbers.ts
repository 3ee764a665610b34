/** Numbers of a contract's form: shown as 1.234.567,89, typed as 1234567.89, sent as numbers. */

/** To two decimals, halves upwards. Whole numbers stay as they are: very large ones would come back as others. */
export const rounded = (value: number) =>
  Number.isInteger(value) ? value : Math.round((value + Number.EPSILON) * 100) / 100

const shown = (value: number) => {
  const [whole, decimals] = String(value).split('.')
  return whole.replace(/\B(?=(\d{3})+(?!\d))/g, '.') + (decimals ? `,${decimals}` : '')
}

/** Shows a number text without grouping, rounded; nothing as 0, and what is no number as it is. */
export const formatValue = (text: string) => {
  if (!text.trim()) return '0'
  const value = Number(text.replace(',', '.'))
  return Number.isNaN(value) ? text : shown(rounded(value))
}

/** The same, but decimals behind a comma stay as they are. */
export const handleFormat = (text: string) => {
  const [whole, decimals] = text.split(',')
  return decimals ? `${formatValue(whole)},${decimals}` : formatValue(whole)
}

/** The program keeps about 16 digits of a number. Of a longer one, others than typed would go into the contract. */
const isKept = (whole: string) => String(Number(whole)) === whole.replace(/^0+(?=\d)/, '')

export const isShownNumber = (value: string) => {
  const [, whole] = /^-?((?!0+\.)\d{1,3}(?:\.\d{3})*)(?:,\d+)?$/.exec(value) ?? []
  return !!whole && isKept(whole.replaceAll('.', ''))
}

/** The text of a shown number that the program can read. */
export const plainNumber = (value = '') => value.replaceAll('.', '').replace(',', '.')

/** Digits with at most one separator, which may come first. */
const isTypedNumber = (text: string) => {
  const [, whole = '0'] = /^[+-]?(\d+)/.exec(text) ?? []
  return /^([+-]?\d+([.,]\d+)?|,\d+)$/.test(text) && isKept(whole)
}

/** 500,000 is half a million to some, and five hundred to others. */
export const isAmbiguous = (text: string) => /^-?[1-9]\d{0,2},(\d{3})+$/.test(text)

/** What the "." of a typed number stands for. */
type Points = 'decimals' | 'groups'

const tidy = (typed: string) => typed.trim().replace(/^\+/, '')

/** Nobody types three decimals into a field that keeps two: 500.000 is half a million. */
const pointsOf = (text: string): Points | undefined =>
  text.includes('.') && isShownNumber(tidy(text)) ? 'groups' : undefined

/**
 * How a typed number is shown. In what the user types, a single "." begins the decimals as "," does, but not before
 * groups of three digits.
 */
export const formatTyped = (typed: string, points = pointsOf(typed)) => {
  const text = tidy(typed)
  // A group that has lost a digit is no number: 12.50 was twelve thousand a moment ago.
  if (points === 'groups' || (!points && isAmbiguous(text))) return text
  const number = points === 'decimals' ? text.replace(/^([^.]*)\.([^.]*)$/, '$1,$2') : text
  return isTypedNumber(number) ? formatValue(number) : number
}

/** What a number's input holds. Its points mean the same for as long as they stand there, whatever is typed around. */
export type Typing = { text: string; points?: Points }

/** The input when the user begins to change a shown number. */
export const typingForm = (value = ''): Typing =>
  isShownNumber(value) && !isAmbiguous(value) ? { text: plainNumber(value), points: 'decimals' } : { text: value }

/** More than a key types, in the place of something else. */
const isPasted = (before: string, after: string) => {
  const shorter = Math.min(before.length, after.length)
  let start = 0
  while (start < shorter && before[start] === after[start]) start++
  let end = 0
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++
  return before.length > start + end && after.length > start + end + 1
}

/** A separator has been put among the digits of a number, before thousands. */
const isSplit = (before: string, after: string) => {
  const [, head, tail] = /^(-?[1-9].*)[.,](\d{3}.*)$/.exec(after) ?? []
  return !!head && head + tail === before
}

export const typeOn = (before: Typing, text: string): Typing => {
  if (isSplit(before.text, text)) return { text, points: 'groups' }
  const keepsPoints = before.text.includes('.') && text.includes('.') && !isPasted(before.text, text)
  return { text, points: (keepsPoints && before.points) || pointsOf(text) }
}
