/*
 * Finds who is to confirm a contract, and withdraws that request or hands it to another person.
 * `submitReason` is the way in for both: it checks the reason, lets `send` choose between them by
 * the store's fields, closes the dialog, and on success shows a toast and follows up. A falsy
 * reply at any step means there is no success to report.
 */
import { accepted, ask, submit } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { afterDialog, DialogService, DialogType } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { nothingAsNull } from '@/core/nulls'
import { showToastCenter, showToastError, showToastSuccess } from '@/core/toasts'
import type { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { carriedOutOrTold, followUp } from '@/stores/contractActions/followUp'
import { confirmerInRequest, personInRequest } from '@/stores/contractActions/people'
import type { ActionContract, Confirmer } from '@/stores/contractActions/types'

/** Says that an action has nobody to turn to. */
export const tellNobody = async (message: string) => {
  await afterDialog(300)
  // `message` is a translation key, so callers pass the key and not the finished text.
  DialogService.show({
    type: DialogType.none,
    title: i18n.t('alert.alert'),
    message: i18n.t(message),
    confirmText: i18n.t('alert.OK'),
  })
}

const confirmersOf = (id: string | number) => accepted(ask<Confirmer[]>(AuthApis.getContractUserApproved(id)))

export const currentConfirmer = async (contract: ActionContract | undefined, toCancel: boolean) => {
  const reply = await confirmersOf(contract?.id ?? '')
  // No reply and an empty list are different: only a lookup that was answered can show that there
  // is nobody, so only then is the user warned.
  if (reply && !reply.data?.length)
    await tellNobody(
      toCancel ? 'listContract.messageWarningCancelProcess' : 'listContract.messageWarningSignAgainProcess',
    )
  return reply?.data?.[0]
}

/** Somebody may have taken the request over since the dialog opened, so the confirmer is asked for again. */
const withdraw = async (store: ContractActionStore, contractId: string | number, reason: string) => {
  const reply = await confirmersOf(contractId)
  // Without an answer it is not known who holds the request, so nothing is withdrawn.
  if (!reply) return undefined
  const confirmer = reply.data?.[0]
  if (!confirmer) return showToastError(i18n.t('errors.errorAll'))
  const request = { contractId, userInitial: personInRequest(confirmer), reason }
  return carriedOutOrTold(store, store.contract, submit(AuthApis.cancelUserApprove, { body: request }))
}

const changeConfirmer = (store: ContractActionStore, reason: string, current: Confirmer, chosen: Confirmer) => {
  const request = {
    contractId: store.contract?.id,
    reason,
    userInitial: confirmerInRequest(current),
    userApprove: { ...nothingAsNull(chosen), userId: chosen.id },
  }
  return carriedOutOrTold(store, store.contract, submit(AuthApis.handleChangeTrinhKyNhay, { body: request }))
}

const send = (store: ContractActionStore, reason: string) => {
  const { contract, isConfirmSignProcess, signProcessAgainUserConfirm: current, userSignConfirm: chosen } = store
  // Withdrawing needs just the contract's id, since the confirmer is looked up anew. A change
  // needs both people from the store, and anything less ends in the general error.
  if (contract?.id && !isConfirmSignProcess) return withdraw(store, contract.id, reason)
  if (contract?.id && current && chosen) return changeConfirmer(store, reason, current, chosen)
  return showToastError(i18n.t('errors.errorAll'))
}

/** Withdraws the confirmation request or gives it to the chosen confirmer. The dialog closes whatever the answer is. */
export const submitReason = async (store: ContractActionStore, reason = '') => {
  // Read before the request, because the store may be closed or hold another contract by the time
  // these are used.
  const { contract, onSuccess, isConfirmSignProcess } = store
  // Returns before the dialog closes, so the user can still type a reason; spaces alone do not
  // count. Without a contract id the check is passed over and `send` shows its error instead.
  if (contract?.id && !reason.trim()) return showToastCenter(i18n.t('shortenFunc.reasonRequired'))
  // Taken before the wait, to tell afterwards whether the same opening still stands. If the user
  // has opened B while A's request was out, B's dialog must stay.
  const isOpen = store.openings.join()
  const reply = await send(store, reason)
  if (isOpen()) store.close()
  if (!reply) return
  showToastSuccess(
    i18n.t(isConfirmSignProcess ? 'detailContract.signProcessSuccess' : 'shortenFunc.cancelSignProcessSuccess'),
  )
  // Uses the contract and callback saved above, so the right caller is told although the dialog
  // has closed.
  await followUp(onSuccess, { contract })
}
