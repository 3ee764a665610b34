import { showMessage } from '@/core/alerts'
import { ApiRequest } from '@/core/api/client'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'
import { linksToSend, unchosen } from '@/stores/contract/contractActions/signingLinks'
import type { CustomerToSign } from '@/stores/contract/contractActions/types'
import type { RowActions } from '@/stores/contract/contractList/RowActions'

export const readCustomersToSign = (list: RowActions, contractId: Id) =>
  list.act(async () => {
    const reply = await ApiRequest<CustomerToSign[] | null>(AuthApis.getCustomerProcessing(contractId))
    if (!reply.success) return list.alertError(reply)
    if (!reply.data?.length) return showMessage(i18n.t('listContract.messageWarningNoCustomer'))
    list.set({ listCustomerProcess: unchosen(reply.data), modalListCustomer: true })
  })

export const resendLinks = (list: RowActions, customers: CustomerToSign[], contractId: Id) =>
  list.act(async () => {
    const url = AuthApis.resendLinkUserSignContractNotifyByContractId(contractId)
    const reply = await ApiRequest<CustomerToSign[] | null>(url, 'POST', linksToSend(customers))
    if (!reply.success) return list.alertError(reply)
    list.showModalListCustomer(false)
    if (!reply.data?.length) return showToastSuccess(i18n.t('listContract.resendLinkSuccesful'))
    list.set({ listCustomerProcess: reply.data, isShowModalResultSendLinkSign: true })
  })
