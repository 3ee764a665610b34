import { isRefusedWith, isUnanswered } from '@/core/api/answers'
import { logError } from '@/platform/monitoring'
import type { ActionContract, ActionDone, ActionRequest } from '@/stores/contractActions/types'
import type { EditionStore } from '@/stores/shared/EditionStore'

/** Somebody was faster. */
const DONE_ALREADY = ['0x001720']

/** The caller's share after an action. A list that does not load again must not make a done action look failed. */
export const followUp = async (onSuccess: ActionRequest['onSuccess'], done: ActionDone) => {
  try {
    await onSuccess?.(done)
  } catch (error) {
    logError(error, 'after a contract action')
  }
}

/** An action that got no answer may have been done all the same: the user is shown how the contract stands. */
export const lookAgain =
  ({ siblings: { detail, list } }: Pick<EditionStore, 'siblings'>, contract?: ActionContract) =>
  (error: unknown) => {
    if (!isUnanswered(error) && !isRefusedWith(error, DONE_ALREADY)) return
    void list.compRefreshWaitSign()
    if (contract && detail.contractInfo.id === contract.id) void detail.compViewFile()
  }
