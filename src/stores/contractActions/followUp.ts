import { answered, failureText, isRefusedWith, isUnanswered, tellFailure } from '@/core/api/answers'
import { type ApiReply, NETWORK_ERROR } from '@/core/api/client'
import { sameId } from '@/core/ids'
import { showToastInfo } from '@/core/toasts'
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

type Caller = Pick<EditionStore, 'edition' | 'siblings'>

/**
 * Waits for the answer to something that the user does with a contract. Fails with a text for them. What got no answer
 * may have been done all the same: they are told so, and shown how the contract stands.
 */
export const carriedOut = async <T>(
  { edition, siblings: { detail, list } }: Caller,
  contract: ActionContract | undefined,
  request: Promise<ApiReply<T>>,
) => {
  try {
    return await answered(request)
  } catch (error) {
    const isUnknown = isUnanswered(error)
    if (isUnknown || isRefusedWith(error, DONE_ALREADY)) {
      void list.compRefreshWaitSign()
      if (contract && sameId(detail.contractInfo.id, contract.id)) void detail.compViewFile()
    }
    throw isUnknown ? new Error(edition.text('shortenFunc.unknownResult'), { cause: NETWORK_ERROR }) : error
  }
}

/** Tells of a failure of `carriedOut`. Where nobody knows whether it is one, it isn't called so. */
export const tellNotDone = (error: unknown) =>
  isUnanswered(error) ? showToastInfo(failureText(error)) : tellFailure(error, 'Contract action')

/** `carriedOut` for callers that only go on when it worked: a failure is told in a toast and gives nothing. */
export const carriedOutOrTold = async <T>(...action: Parameters<typeof carriedOut<T>>) => {
  try {
    return { data: await carriedOut(...action) }
  } catch (error) {
    await tellNotDone(error)
    return undefined
  }
}
