import { logError } from '@/platform/monitoring'
import type { ActionDone, ActionRequest } from '@/stores/contract/contractActions/types'

/** The caller's share after an action. A list that does not load again must not make a done action look failed. */
export const followUp = async (onSuccess: ActionRequest['onSuccess'], done: ActionDone) => {
  try {
    await onSuccess?.(done)
  } catch (error) {
    logError(error, 'after a contract action')
  }
}
