const isPlainValue = (value: unknown) => value !== null && typeof value !== 'object'

/**
 * A copy of what the service sends, with nothing where it says `null`: there a default stands in. A list of records comes
 * without holes; one of plain values keeps them, for there a place may mean something.
 */
export const nullAsNothing = <T>(value: T): T => {
  if (Array.isArray(value))
    return (value.some(isPlainValue) ? value : value.filter((it) => it !== null)).map(nullAsNothing) as T
  if (typeof value !== 'object' || value === null) return (value ?? undefined) as T
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, nullAsNothing(member)])) as T
}

/** A record that goes back to the service: the members that came as `null` have kept their names. */
export const nothingAsNull = <T extends object>(record: T): T =>
  JSON.parse(JSON.stringify(record, (_, member) => member ?? null))

/** The members that say something, to lay over another record or over defaults. */
export const told = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, member]) => member != null)) as T

/** The record that the service keeps as a text within another one. One that can't be read holds nothing. */
export const recordIn = <T extends object = Record<string, unknown>>(text?: string): Partial<T> => {
  try {
    return nullAsNothing(JSON.parse(text ?? '')) ?? {}
  } catch {
    return {}
  }
}
