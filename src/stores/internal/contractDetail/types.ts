import type { Id } from '@/core/api/endpoints'
import type { ContractFile } from '@/stores/contractList/types'

/** A document that the open one stems from, belongs to or cancels. */
export type RelatedDocument = {
  id: Id
  code?: string
  name?: string
  contractNumber?: string
  contractAttachments?: ContractFile[]
}
