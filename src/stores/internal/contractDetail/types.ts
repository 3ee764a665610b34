import type { Id } from '@/core/api/endpoints'
import type { ContractFile } from '@/stores/contractList/types'

/** A document that the open one stems from, belongs to or cancels. */
export type RelatedDocument = {
  id: Id
  code?: string | null
  name?: string | null
  contractNumber?: string | null
  contractAttachments?: ContractFile[] | null
}
