/** Nine to thirteen digits, with the signs that people put between them. */
const PATTERN = /^\+?\(?\d{3}\)?[-\s.]?\d{3}[-\s.]?\d{3,6}$/

/** What is typed or pasted, without blanks, signs and invisible marks. Letters stay, to be told about. */
export const cleanPhoneNumber = (text: string) => text.replace(/[^\p{L}\d]/gu, '')

export const isVietnamesePhoneNumber = (text: string) => {
  const phone = text.trim()
  return phone.length >= 9 && phone.length <= 12 && PATTERN.test(phone)
}

/** The number as the service knows it: the country's 84, and what follows the leading 0. */
export const formatPhoneNumber = (text?: string | null) => {
  const digits = (text ?? '').replace(/\D/g, '')
  // Nine digits are a number without its 0, and some of those begin with 84 as well.
  const number = digits.length > 9 ? digits.replace(/^84/, '') : digits
  return number && `84${number.replace(/^0/, '')}`
}
