/*
 * Lists the parties who still have to sign and sends the chosen ones their link again.
 * `customersToSign` gives the list with nobody chosen, the dialog hands it back with its choices,
 * and `sendLinks` reduces it to the request. The answer decides whether a result dialog follows or
 * a toast is enough.
 */
import { accepted, ask, submit } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { afterDialog, busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastCenter, showToastError, showToastSuccess } from '@/core/toasts'
import { tellNobody } from '@/stores/contractActions/confirmation'
import type { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { carriedOutOrTold, followUp } from '@/stores/contractActions/followUp'
import type { ActionContract, CustomerToSign, SentLink } from '@/stores/contractActions/types'

/** Parties as the service gives them, none of them chosen yet. */
const unchosen = (customers: CustomerToSign[]): CustomerToSign[] =>
  customers.map((customer) => ({
    ...customer,
    isChecked: false,
    methodSign: { isCheckEmail: true, isCheckSMS: false, email: customer.email },
  }))

/** The chosen ones as the request names them. */
const linksToSend = (customers: CustomerToSign[]) =>
  customers
    .filter((customer) => customer.isChecked)
    .map(({ id, userName, status, methodSign }) => {
      // `checked` can be a constant because the filter has dropped the others. Of `methodSign` the
      // SMS choice is sent, but neither the email choice nor its address.
      return { id, userName, status, checked: true, isSendSms: methodSign.isCheckSMS }
    })

/** The parties who still have to sign. */
export const customersToSign = async (contract?: ActionContract): Promise<CustomerToSign[] | undefined> => {
  if (!contract?.id) {
    showToastError(i18n.t('errors.errorAll'))
    return undefined
  }
  const reply = await accepted(ask<CustomerToSign[]>(AuthApis.getCustomerProcessing(contract.id)))
  // An accepted answer with no parties gets its own message; without an accepted answer there is
  // no reply to judge, and this message is skipped.
  if (reply && !reply.data?.length) await tellNobody('listContract.messageWarningNoCustomer')
  return reply?.data?.length ? unchosen(reply.data) : undefined
}

/** The list dialog closes itself while the links are sent, so contract and callback are taken at the start. */
export const sendLinks = async (store: ContractActionStore, customers: CustomerToSign[]) => {
  const { contract, onSuccess } = store
  if (!contract?.id) {
    showToastError(i18n.t('errors.errorAll'))
    return store.close()
  }
  // Checked before anything is sent, so the dialog stays open for another choice.
  const chosen = linksToSend(customers)
  if (!chosen.length) return showToastCenter(i18n.t('listContract.senderLink'))

  // Lets the steps after each wait leave the store alone once this opening is over.
  const isOpen = store.openings.join()
  const url = AuthApis.resendLinkUserSignContractNotifyByContractId(contract.id)
  const result = await busy(async () => {
    const reply = await carriedOutOrTold(store, contract, submit<SentLink[]>(url, { body: chosen }))
    // Three outcomes: undefined after a failure that was already told, an empty list when the
    // service reports no links, or the links themselves.
    const sent = reply && (reply.data ?? [])
    if (sent?.length) {
      if (isOpen()) store.set({ resultSendLinkData: sent, dialog: undefined })
      // The first dialog has to be gone before the result dialog is named, hence the second
      // `isOpen` check after this wait.
      await afterDialog()
      if (isOpen()) store.set({ dialog: 'resultSendLink' })
    }
    return sent
  })
  if (!result) return
  // With no links to show there is no result dialog, so a toast reports the success and the dialog
  // is closed here.
  if (!result.length) {
    showToastSuccess(i18n.t('listContract.resendLinkSuccesful'))
    if (isOpen()) store.close()
  }
  // Reached with or without reported links, and also when the dialog was closed meanwhile.
  await followUp(onSuccess, { contract, result })
}
