import { submit } from '@/core/api/answers'
import { AuthApisInternal } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'
import { carriedOutOrTold } from '@/stores/contractActions/followUp'
import type { ContractShare } from '@/stores/contractList/types'
import type { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'

/** Forwards the document to a receiver whom it has not reached, and shows how that stands now. */
export const forwardAgain = (detail: detailContractStoreInternal, { receiveId }: ContractShare) =>
  busy(async () => {
    const isOpen = detail.whileOpen()
    const { contract } = detail
    const body = { receiveId, contractId: contract.id }
    const request = submit(AuthApisInternal.forwardSharedConfig, { body })
    if (!(await carriedOutOrTold(detail, contract, request))) return
    showToastSuccess(i18n.t('detailContract.forwardSuccessfully'))
    if (isOpen()) await detail.getInfomationAcceptSign()
  })
