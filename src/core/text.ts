/** The trimmed text in lower case with a capital first letter. */
export const capitalizeFirst = (text: unknown) => {
  if (typeof text !== 'string') return ''
  const lower = text.trim().toLowerCase()
  return lower.charAt(0).toUpperCase() + lower.slice(1)
}
