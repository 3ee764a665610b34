/*
 * Finds people for a signing step and sends the one picked to the service. The two searches share
 * one request and differ in their path. Both submissions follow one order: send the person with
 * the contract's id, tell the success, close the modal if it is still the same opening, then run
 * the callback. If the request throws, none of the later steps happen and the error goes to the
 * caller.
 */
import { answered } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'
import type { ContractActionStore } from '@/stores/contract/contractActions/ContractActionStore'
import { followUp } from '@/stores/contract/contractActions/followUp'
import type { ActionContract, Confirmer } from '@/stores/contract/contractActions/types'

/** A person as requests name them. */
export const personInRequest = (person: Confirmer) => {
  const { email, enterpriseId, fullName, id, isCreatedSide, name, phone } = person
  return { email, enterpriseId, fullName, id, isCreatedSide, name, phone, spaceChar: ' - ', userId: id }
}

/**
 * Adds order, role and `isSignNoLogin` to the common fields. Confirmation sends them;
 * `forwardInitials` sends the person without them.
 */
export const confirmerInRequest = (person: Confirmer) => {
  const { isSignNoLogin, order, role } = person
  return { ...personInRequest(person), isSignNoLogin, order, role }
}

/**
 * Gives an empty list when the answer is null, so callers need no check of their own.
 */
const findPeople = async (path: string, contract: ActionContract | undefined, filter: string) => {
  const query = { filter, contractId: contract?.id }
  const url = AuthApis.filterUser + path
  return (await answered(ApiRequest<Confirmer[] | null>(url, 'GET', null, null, undefined, true, null, query))) ?? []
}

/** Those who may confirm the contract. */
export const findConfirmers = (contract: ActionContract | undefined, filter: string) =>
  findPeople('/common/auto-complete/user/approve', contract, filter)

/** Those who may take over the user's initialling step. */
export const findInitiallers = (contract: ActionContract | undefined, filter: string) =>
  findPeople('/common/auto-complete/sign/user', contract, filter)

export const submitForConfirmation = async (store: ContractActionStore, person: Confirmer) => {
  const { contract, signatureProcessOnSuccess: onSuccess } = store
  // Taken before the request and asked after it. Only the closing of the modal depends on it; the
  // message and the callback come either way.
  const isOpen = store.openings.join()
  const body = { contractId: contract?.id, userInitial: confirmerInRequest(person) }
  await answered(ApiRequest(AuthApis.handleChangeTrinhKyNhay, 'POST', body))
  showToastSuccess(i18n.t('shortenFunc.signConfirmationSuccess'))
  if (isOpen()) store.closeSignatureProcessModal()
  await followUp(onSuccess, { contract })
}

export const forwardInitials = async (store: ContractActionStore, person: Confirmer) => {
  const { contract, forwardInitialOnSuccess: onSuccess } = store
  const isOpen = store.openings.join()
  const body = { contractId: contract?.id, userInitial: personInRequest(person) }
  await answered(ApiRequest(AuthApis.handleChangeKyNhay, 'POST', body))
  showToastSuccess(i18n.t('shortenFunc.forwardInitialSuccess'))
  if (isOpen()) store.closeForwardInitialModal()
  await followUp(onSuccess, { contract })
}
