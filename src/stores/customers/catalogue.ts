import { accepted, ask } from '@/core/api/answers'
import type { Named } from '@/stores/customers/types'

/** One of the service's lists of kinds. Nothing when it did not come, which the user has been told. */
export const readCatalogue = async (url: string) => {
  const answer = await accepted(ask<Named[]>(url))
  return answer && (answer.data ?? []).filter(Boolean)
}
