/*
 * Names and finds the recipients of a contract and forwards it to them. `findRecipients` puts
 * matches into the store, `forwarderOf` gives a recipient the shape that `forward` sends, and
 * `forward` moves the store from the choice to the result. Both functions wait for the service, so
 * they check after the wait whether the store still wants what came.
 */
import { accepted, ask, submit } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { afterDialog } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { joined } from '@/core/text'
import { showToastCenter, showToastError } from '@/core/toasts'
import type { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { carriedOutOrTold, followUp } from '@/stores/contractActions/followUp'
import type { Forwarder, ForwardResult, Recipient } from '@/stores/contractActions/types'

/** A user and a department may have the same number. */
export const recipientKey = (it: Recipient) => (it.type === 'USER' ? `user-${it.id}` : `department-${it.departmentId}`)

export const recipientLabel = (it: Recipient) =>
  it.type === 'USER' ? joined(it.fullName, it.email) : joined(it.departmentCode, it.departmentName)

export const representativeLabel = ({ name, email }: Recipient) => joined(name, email)

/** A department goes by the name of its representative, where it has one. */
export const recipientName = (it: Recipient) => it.fullName || it.name || recipientLabel(it)

/**
 * `id` holds a user's number or a department's number, so `receiveType` has to travel with it to
 * tell the two apart.
 */
export const forwarderOf = (it: Recipient): Forwarder => ({
  id: it.type === 'USER' ? it.id : it.departmentId,
  fullName: it.fullName,
  receiveType: it.type,
})

/** Offers the users and departments that match. A refused search leaves the list as it was. */
export const findRecipients = async (store: ContractActionStore, filter: string) => {
  // Begun before the request and asked after it: an unwanted answer leaves the list alone, yet the
  // function still returns true because the search itself was accepted.
  const wanted = store.recipientSearches.begin()
  const reply = await accepted(ask<Recipient[]>(AuthApis.userDepartment(filter)))
  if (reply && wanted()) store.set({ listForwarders: reply.data ?? [] })
  return !!reply
}

export const forward = async (
  store: ContractActionStore,
  { note = '', forwarders = [] }: { note?: string; forwarders?: Forwarder[] },
) => {
  const { contract, onSuccess } = store
  if (!contract?.id) {
    showToastError(i18n.t('errors.errorAll'))
    return store.close()
  }
  if (!forwarders.length) return showToastCenter(i18n.t('forwardContract.forwardValidate'))

  // Taken before the request, so that each later store change can check that this opening of the
  // dialog still stands.
  const isOpen = store.openings.join()
  const body = { contractId: contract.id, receiverId: forwarders, note }
  const request = submit<ForwardResult>(AuthApis.forwardContract, { body })
  const reply = await carriedOutOrTold(store, contract, request)
  // The failure has already been told, so what is left is to close the dialog, and `onSuccess` is
  // not called.
  if (!reply) return isOpen() && store.close()
  const result = reply.data ?? undefined
  // The result is stored while the first dialog goes away; the second one is named after the wait,
  // which is why `isOpen` is asked again.
  if (isOpen()) store.set({ forwardResult: result, dialog: undefined })
  await afterDialog()
  if (isOpen()) store.set({ dialog: 'forwardContractResult' })
  // Runs even when the dialog was closed meanwhile, because the contract has been forwarded all
  // the same.
  await followUp(onSuccess, { contract, result })
}
