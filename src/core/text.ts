const ABBREVIATIONS = 'OTP PIN CCCD CMND MST ID HSM CA CTS EasyCA eKYC USB SIM SMS PDF JPG PNG MB'
const NAMES = 'Parvela Veluna Tamiro Google'
const KEPT = new Set(`${ABBREVIATIONS} ${NAMES}`.split(' '))

/** The trimmed text in lower case with a capital first letter. Abbreviations and names stay as they are. */
export const capitalizeFirst = (text: unknown) => {
  if (typeof text !== 'string') return ''
  const lower = text.trim().replace(/[^\s\d.,:;!?/()]+/g, (word) => (KEPT.has(word) ? word : word.toLowerCase()))
  return lower.charAt(0).toUpperCase() + lower.slice(1)
}

/** The trimmed text as a sentence, with a full stop of its own writing unless it has an end. */
export const withFullStop = (text: string) =>
  text.trim().replace(/[^.。?？]$/, (last) => last + (/[一-鿿]/.test(text) ? '。' : '.'))

/** For a search that finds "Đà Nẵng" by "da nang": both sides go through it. */
export const removeVietnameseAccents = (text?: string | null) =>
  (text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/đ/g, 'd')

/** Typed text without emoji and pictographs, which the service doesn't store. */
export const filterAllowedCharacters = (text?: string | null) =>
  (text ?? '').replace(/[\u{1f1e0}-\u{1f1ff}]|[\u{1f300}-\u{1faff}]|[\u2600-\u27bf]|\u200d|\ufe0f/gu, '')

const TAX_CODE_WEIGHTS = [31, 29, 23, 19, 17, 13, 7, 5, 3]

const hasCheckDigit = (code: string) => {
  const sum = TAX_CODE_WEIGHTS.reduce((total, weight, i) => total + weight * Number(code[i]), 0)
  return 10 - (sum % 11) === Number(code[9])
}

/**
 * Tells whether a text may be an enterprise's tax code. Type "both" takes ten digits, alone or with a branch ("-001");
 * type "13" wants the branch.
 */
export const validateTaxCodePattern = ({ value, type }: { value?: string | null; type?: string }) => {
  if (!value) return true
  const [code] = value.split('-')
  if (!/^\d{10,}$/.test(code) || !hasCheckDigit(code)) return false
  const needsBranch = type === '13' || (type === 'both' && value.length > 10)
  return !needsBranch || /^\d{10}-\d{3}(-|$)/.test(value)
}

/** One character for each byte, whatever alphabet the bytes are in. Line breaks and a cut-off end do no harm. */
export const decodeBase64 = (text: string) => {
  const digits = text.replace(/[^A-Za-z0-9+/]/g, '')
  return atob(digits.length % 4 === 1 ? digits.slice(0, -1) : digits)
}

/** What is wrong with a reason: 1 when it is missing or blank, 2 when it is longer than 250 characters. */
export const validateReason = (text?: string | null) => {
  const { length } = text?.trim() ?? ''
  if (!length) return 1
  return length > 250 ? 2 : undefined
}

/**
 * What is wrong with a one-time code: 1 when there is none, 2 when it is longer than 10 characters.
 * @public
 */
export const validateOTP = (text?: string | null) => {
  if (text === undefined || text === null) return 1
  return text.trim().length > 10 ? 2 : undefined
}

/** The number that an id in Base64 holds: the last run of digits in it. */
export const decodeId = (id: string) => {
  const digits = decodeBase64(id).match(/\d+/g)?.at(-1)
  return digits ? Number(digits) : null
}

/** The service writes the same id as a number or in Base64. */
export const idNumber = (id?: string | number | null) =>
  /^\d+$/.test(String(id)) ? Number(id) : decodeId(String(id ?? ''))

/** Several texts in one line; those that are missing leave no mark. */
export const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' - ')
