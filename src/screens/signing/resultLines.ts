import type { ResultRow } from '@/stores/signing/types'

/** A line for each file, signed when all its boxes are; signatures that the user confirms have one each. */
export const resultLines = (rows: ResultRow[]) => {
  const lines = new Map<unknown, ResultRow>()
  for (const row of rows) {
    const key = 'objectSign' in row ? row : row.id
    const line = lines.get(key)
    lines.set(key, line ? { ...line, isDone: line.isDone && row.isDone } : row)
  }
  return [...lines.values()]
}
