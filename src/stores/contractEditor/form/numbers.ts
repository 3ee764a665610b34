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
  const [, whole] = /^-?(\d{1,3}(?:\.\d{3})*)(?:,\d+)?$/.exec(value) ?? []
  return !!whole && isKept(whole.replaceAll('.', ''))
}

/** The text of a shown number that the program can read. */
export const plainNumber = (value = '') => value.replaceAll('.', '').replace(',', '.')

/** Digits with at most one separator, which may come first. */
const isTypedNumber = (text: string) => {
  const [, whole = '0'] = /^[+-]?(\d+)/.exec(text) ?? []
  return /^([+-]?\d+([.,]\d+)?|,\d+)$/.test(text) && isKept(whole)
}

/** Nobody types three decimals into a field that keeps two: 500.000 is half a million. */
const isGrouped = (text: string) => /^-?[1-9]\d{0,2}(\.\d{3})+$/.test(text)

/**
 * How a typed number is shown. In what the user types, a single "." begins the decimals as "," does, but not before
 * groups of three digits. Percentages have no such groups.
 */
export const formatTyped = (typed: string, hasGroups = true) => {
  const text = typed.trim()
  if (hasGroups && isGrouped(text)) return text
  return isTypedNumber(text) ? formatValue(text) : typed
}

/** What the input holds when the user begins to change a shown number. */
export const typingForm = (value = '') => (isShownNumber(value) ? plainNumber(value) : value)
