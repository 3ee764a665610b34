const isEmail = (text: string) => {
  const [name, domain] = text.split('@')
  return !!name && name.length <= 64 && domain.includes('.') && !domain.split('.').includes('')
}

/** Tells whether a text may be the e-mail address or the phone number of an account. */
export const isContact = (value: string) => {
  const text = value.trim()
  return text.length >= 3 && (text.includes('@') ? isEmail(text) : /^(84|0)\d{9,10}$/.test(text))
}
