import { DEEPLINK, ListContractType } from '@/core/constants'

type DeepLinkModel = { feature?: string; id: string; goFrom?: string }

const LIST_OF: Record<string, number> = {
  [DEEPLINK.MINE]: ListContractType.MY_CREATED_CONTRACT,
  [DEEPLINK.WAITSIGN]: ListContractType.PENDING_CONTRACT,
  [DEEPLINK.WAITAPPROVE]: ListContractType.APPROVAL_WAITING_CONTRACT,
  [DEEPLINK.WAITINITIAL]: ListContractType.KY_NHAY_CONTRACT,
  [DEEPLINK.WAITCONFIRM]: ListContractType.NEED_CONFIRMATIOM_CONTRACT,
  [DEEPLINK.NEGOTIATE]: ListContractType.NEGOTIATE_CONTRACT,
  [DEEPLINK.SHARE]: ListContractType.SHARED_FROM_PARTNER,
}

/** The contract that a link names, and the list it came from when the word is a known one. */
export const deepLinkTarget = (deepLinkModel?: string) => {
  const model: DeepLinkModel | null = deepLinkModel ? JSON.parse(deepLinkModel) : null
  if (model?.feature !== DEEPLINK.VIEW_DOCUMENT) return undefined
  return { contract: model, listType: LIST_OF[model.goFrom ?? ''] as number | undefined }
}
