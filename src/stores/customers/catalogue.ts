import { accepted } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import type { Named } from '@/stores/customers/types'

/** One of the service's lists of kinds. Nothing when it did not come, which the user has been told. */
export const readCatalogue = async (url: string) => {
  const answer = await accepted<Named[]>(url)
  return answer && (answer.data ?? []).filter(Boolean)
}

/** Ids come as numbers and as text. */
export const sameId = (one: Id | null | undefined, other: Id | null | undefined) =>
  String(one ?? '') === String(other ?? '')

/** The name of an entry, or nothing when the list lacks it. */
export const nameOf = (list: readonly { id: Id; name?: string }[], id: Id | null | undefined) =>
  (id && list.find((it) => sameId(it.id, id))?.name) || ''
