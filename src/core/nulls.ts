/**
 * A record of the service with nothing where it says `null`, at any depth, as a copy. Take answers in by it where a default
 * has to stand in for what is missing.
 */
export const withoutNulls = <T>(value: T): T => {
  if (Array.isArray(value)) return value.filter((it) => it !== null).map(withoutNulls) as T
  if (typeof value !== 'object' || value === null) return value
  const members = Object.entries(value).filter(([, member]) => member !== null)
  return Object.fromEntries(members.map(([name, member]) => [name, withoutNulls(member)])) as T
}
