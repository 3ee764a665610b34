/**
 * A record of the service with nothing where it says `null`, at any depth, as a copy. Take answers in by it where a
 * default has to stand in for what is missing.
 */
export const withoutNulls = <T>(value: T): T => {
  if (Array.isArray(value)) return value.filter((it) => it !== null).map(withoutNulls) as T
  if (typeof value !== 'object' || value === null) return value
  const members = Object.entries(value).filter(([, member]) => member !== null)
  return Object.fromEntries(members.map(([name, member]) => [name, withoutNulls(member)])) as T
}

/**
 * The same for a record that goes back once it has been changed: its members keep their names, by which `nothingAsNull`
 * makes it again as it came.
 */
export const nullAsNothing = <T>(value: T): T => {
  if (Array.isArray(value)) return value.filter((it) => it !== null).map(nullAsNothing) as T
  if (typeof value !== 'object' || value === null) return (value ?? undefined) as T
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, nullAsNothing(member)])) as T
}

export const nothingAsNull = (body: object): object => JSON.parse(JSON.stringify(body, (_, member) => member ?? null))
