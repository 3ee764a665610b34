import { i18n } from '@/core/i18n'

/** Nine to thirteen digits, with the signs that people put between them. */
const PATTERN = /^\+?\(?\d{3}\)?[-\s.]?\d{3}[-\s.]?\d{3,6}$/

/** What is typed or pasted, without blanks, signs and invisible marks. Letters stay, to be told about. */
export const cleanPhoneNumber = (text: string) => text.replace(/[^\p{L}\d]/gu, '')

export const isVietnamesePhoneNumber = (text: string) => {
  const phone = text.trim()
  return phone.length >= 9 && phone.length <= 12 && PATTERN.test(phone)
}

/** Nine digits are a number without its 0, and some of those begin with 84 as well. */
export const hasCountryCode = (digits: string) => digits.length > 9 && digits.startsWith('84')

/** The number as the service knows it: the country's 84, and what follows the leading 0. */
export const formatPhoneNumber = (text?: string | null) => {
  const digits = (text ?? '').replace(/\D/g, '')
  const number = hasCountryCode(digits) ? digits.slice(2) : digits
  return number && `84${number.replace(/^0/, '')}`
}

/** What is wrong with a phone number, in words for the user. */
export const phoneError = (phone: string) => {
  if (isVietnamesePhoneNumber(phone)) return ''
  return i18n.t(phone ? 'addSignature.validateText' : 'addSignature.phoneNotEmty')
}
