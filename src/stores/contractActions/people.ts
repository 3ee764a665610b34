/*
 * Searches for people who can act on a contract and sends the one chosen. Both searches run
 * through `findPeople` and differ in their path; both submissions run through `sendPeople` and
 * differ in address, body and success text. Failures are thrown to the dialog that called, so
 * nothing here shows an error.
 */
import { answered, ask, submit } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { nothingAsNull } from '@/core/nulls'
import { showToastSuccess } from '@/core/toasts'
import type { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { carriedOut, followUp } from '@/stores/contractActions/followUp'
import type { ActionContract, Confirmer } from '@/stores/contractActions/types'
import type { ActionDialogs } from '@/stores/shared/ActionDialogs'

/** A person as requests name them. */
export const personInRequest = (person: Confirmer) => {
  // Fields are picked by name, so `idDetail` and `userPosition` stay out of the request. The
  // number goes out twice: a person with id 5 is sent with `id` 5 and `userId` 5.
  const { email, enterpriseId, fullName, id, isCreatedSide, name, phone } = nothingAsNull(person)
  return { email, enterpriseId, fullName, id, isCreatedSide, name, phone, spaceChar: ' - ', userId: id }
}

/**
 * Adds to the plain person what matters for confirming: the order, the role and whether they sign
 * without a login.
 */
export const confirmerInRequest = (person: Confirmer) => {
  const { isSignNoLogin, order, role } = nothingAsNull(person)
  return { ...personInRequest(person), isSignNoLogin, order, role }
}

/**
 * An answer without data gives an empty list, whereas a failed search rejects, so callers can tell
 * the two apart. Without a contract the query carries an undefined `contractId`.
 */
const findPeople = async (path: string, contract: ActionContract | undefined, filter: string) => {
  const query = { filter, contractId: contract?.id }
  const url = AuthApis.filterUser + path
  return (await answered(ask<Confirmer[]>(url, { query }))) ?? []
}

/** Those who may confirm the contract. */
export const findConfirmers = (contract: ActionContract | undefined, filter: string) =>
  findPeople('/common/auto-complete/user/approve', contract, filter)

/** Those who may take over the user's initialling step. */
export const findInitiallers = (contract: ActionContract | undefined, filter: string) =>
  findPeople('/common/auto-complete/sign/user', contract, filter)

type Errand = { url: string; body: object; done: string }

/** Sends a dialog's choice of people. Fails with a text for the dialog, which stays open. */
export const sendPeople = async (store: ActionDialogs<string>, { url, body, done }: Errand) => {
  // Read before the wait, so that the callback and contract are those of this call even if the
  // store changes meanwhile.
  const { contract, onSuccess } = store
  const isOpen = store.openings.join()
  // A rejection here skips the toast, the closing and the callback. `body` is spread last, so a
  // `contractId` in it would win over the store's.
  await carriedOut(store, contract, submit(url, { body: { contractId: contract?.id, ...body } }))
  showToastSuccess(i18n.t(done))
  // The dialog may have been closed during the request; the success toast and the callback don't
  // depend on that.
  if (isOpen()) store.close()
  await followUp(onSuccess, { contract })
}

export const submitForConfirmation = (store: ContractActionStore, person: Confirmer) =>
  sendPeople(store, {
    url: AuthApis.handleChangeTrinhKyNhay,
    body: { userInitial: confirmerInRequest(person) },
    done: 'shortenFunc.signConfirmationSuccess',
  })

export const forwardInitials = (store: ContractActionStore, person: Confirmer) =>
  sendPeople(store, {
    url: AuthApis.handleChangeKyNhay,
    body: { userInitial: personInRequest(person) },
    done: 'shortenFunc.forwardInitialSuccess',
  })
