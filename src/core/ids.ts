import type { Id } from '@/core/api/endpoints'

/** Ids come as numbers and as text. */
export const sameId = (one: Id | null | undefined, other: Id | null | undefined) =>
  String(one ?? '') === String(other ?? '')

/** The name of an entry, or nothing when the list lacks it. */
export const nameOf = (list: readonly { id: Id; name?: string }[], id: Id | null | undefined) =>
  (id && list.find((it) => sameId(it.id, id))?.name) || ''
