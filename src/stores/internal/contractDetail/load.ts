import { ask, needed } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { withNames } from '@/core/contractFiles'
import { logError } from '@/platform/monitoring'
import { blankContract } from '@/stores/contractDetail/contractRecord'
import { get } from '@/stores/contractDetail/load'
import { digitisedInfo, takeRecord } from '@/stores/contractDetail/takeContract'
import type { ContractDetail, DigitisedContract } from '@/stores/contractDetail/types'
import type { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'
import type { RelatedDocument } from '@/stores/internal/contractDetail/types'

type Detail = detailContractStoreInternal

const takeDocument = (detail: Detail, data: ContractDetail) => {
  takeRecord(detail, data)
  detail.set({ contractInfo: data.contractDTO, isCreatedEntType: data.isCreatedEntType })
}

const takeDigitised = (detail: Detail, data: DigitisedContract) => {
  const contractInfo = digitisedInfo(detail.contractInfo, data)
  const { id, name } = contractInfo
  const mainContractAttachments = withNames(data.contractAttachments)
  detail.set({ contractInfo, contract: { ...blankContract, id, name }, mainContractAttachments })
}

/** Digitised documents have their own records, whose numbers ordinary documents have as well. */
export const readDocument = async (detail: Detail, wanted: () => boolean) => {
  const { id } = detail.contractInfo
  if (detail.isDigitised) {
    const reply = await get<DigitisedContract>(detail, AuthApisInternal.getInfomationDigitalContract(id))
    if (!wanted()) return
    return reply.success ? takeDigitised(detail, needed(reply.data)) : detail.alertError(reply)
  }
  const reply = await get<ContractDetail>(detail, AuthApisInternal.getInfomationAcceptSign(id))
  if (!wanted()) return
  return reply.success ? takeDocument(detail, needed(reply.data)) : detail.alertError(reply)
}

/** The detail does without its related documents when they can't be read. */
const relationsOf = async (id: Id, query = '') => {
  try {
    const reply = await ask<RelatedDocument[]>(AuthApisInternal.getContractRelation(id) + query)
    return (reply.success && reply.data) || []
  } catch (error) {
    logError(error, 'Related documents')
    return []
  }
}

export const loadRelated = async (detail: Detail, wanted: () => boolean) => {
  const relateDocuments = await relationsOf(detail.contractInfo.id)
  if (wanted()) detail.set({ relateDocuments })
}

export const loadCancelled = async (detail: Detail, wanted: () => boolean) => {
  const { parentId } = detail.contract
  if (!parentId) return
  const cancelDocuments = await relationsOf(parentId, '?isAgreeCancel=true')
  if (wanted()) detail.set({ cancelDocuments })
}
