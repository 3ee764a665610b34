/*
 * Looks up recipients and forwards the store's contract to those picked. A search fills
 * `listForwarders`; forwarding closes the modal when there is no contract or no accepted reply,
 * and otherwise hides it, shows the result and runs the success callback last.
 */
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastCenter, showToastError } from '@/core/toasts'
import { wait } from '@/core/wait'
import { accepted } from '@/stores/contract/contractActions/accepted'
import type { ContractActionStore } from '@/stores/contract/contractActions/ContractActionStore'
import type { Forwarder, ForwardResult, Recipient } from '@/stores/contract/contractActions/types'

/** Offers the users and departments that match. A refused search leaves the list as it was. */
export const findRecipients = async (store: ContractActionStore, filter: string) => {
  const wanted = store.recipientSearches.begin()
  const reply = await accepted<Recipient[]>(AuthApis.userDepartment(filter))
  // An accepted reply without data empties the list. The return value tells only that the reply
  // was accepted, even if `wanted()` kept it out of the list.
  if (reply && wanted()) store.set({ listForwarders: reply.data ?? [] })
  return !!reply
}

export const forward = async (
  store: ContractActionStore,
  { note = '', forwarders = [] }: { note?: string; forwarders?: Forwarder[] },
) => {
  const { contract, forwardContractOnSuccess: onSuccess } = store
  if (!contract?.id) {
    showToastError(i18n.t('errors.errorAll'))
    return store.closeForwardContractModal()
  }
  // With nobody picked the modal stays open, so the user can still choose.
  if (!forwarders.length) return showToastCenter(i18n.t('forwardContract.forwardValidate'))

  const reply = await accepted<ForwardResult>(AuthApis.forwardContract, {
    contractId: contract.id,
    receiverId: forwarders,
    note,
  })
  if (!reply) return store.closeForwardContractModal()
  const result = reply.data ?? undefined
  store.set({ forwardResult: result, forwardContractVisible: false })
  await wait(500)
  store.set({ forwardContractResultVisible: true })
  await onSuccess?.({ contract, result })
}
