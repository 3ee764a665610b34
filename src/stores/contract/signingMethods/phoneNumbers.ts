/** Nine to thirteen digits, with the signs that people put between them. */
const PATTERN = /^\+?\(?\d{3}\)?[-\s.]?\d{3}[-\s.]?\d{3,6}$/

export const isVietnamesePhoneNumber = (text: string) => {
  const phone = text.trim()
  return phone.length >= 9 && phone.length <= 12 && PATTERN.test(phone)
}

/** The number as the service knows it: the country's 84, and what follows the leading 0. */
export const formatPhoneNumber = (text?: string | null) => {
  const digits = (text ?? '').replace(/\D/g, '')
  if (!digits) return ''
  if (digits.startsWith('0')) return `84${digits.slice(1)}`
  // Nine digits are a number without its 0, and some of those begin with 84 as well.
  return digits.startsWith('84') && digits.length > 9 ? digits : `84${digits}`
}
