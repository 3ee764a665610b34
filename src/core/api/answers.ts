import { ApiRequest, type ApiReply, NETWORK_ERROR } from '@/core/api/client'
import { i18n } from '@/core/i18n'
import { SessionEnded } from '@/core/session'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'

type Question = {
  /** Of a POST. Without one the request is a GET. */
  body?: unknown
  method?: string
  headers?: Record<string, string>
  query?: object
  /** After which it counts as lost; 0 is never. A list that is asked for with a POST takes `READ_SECONDS`. */
  seconds?: number
  /** Ends the request when it is aborted. */
  requests?: AbortController
  /** Whoever asks tells a lost connection itself, or nobody has to hear of it. */
  isQuiet?: boolean
}

/** Asks the service. `answered`, `ifKnown` and `accepted` make more of its reply. */
export const ask = <T>(
  url: string,
  { body, method = body === undefined ? 'GET' : 'POST', headers, query, seconds, requests, isQuiet }: Question = {},
) => ApiRequest<T>(url, method, body, headers, seconds, !isQuiet, requests, query)

const NO_ANSWER = 'common.noInternetConnection'

/**
 * What to tell the user about something that failed. A request without an answer has no words of its own, and those of
 * a fault in the program mean nothing to them: then the text of the key `otherwise` stands in.
 */
export const failureText = (error: unknown, otherwise = error === NETWORK_ERROR ? NO_ANSWER : 'errors.errorAll') =>
  (error instanceof Error && error.name === 'Error' && error.message) || i18n.t(otherwise)

/**
 * For something that the user asked for and that got no usable answer. A lost connection and an ended session have been
 * told already.
 */
export const tellFailure = async (error: unknown, context: string, otherwise?: string) => {
  logError(error, context)
  if (!(error instanceof SessionEnded) && (await isConnected())) showToastError(failureText(error, otherwise))
}

/** The data of a reply. Fails with a text for the user when the service refuses or can't be reached. */
export const answered = async <T>(request: Promise<ApiReply<T>>) => {
  const reply = await request.catch((error) => {
    logError(error)
    throw error instanceof SessionEnded ? error : new Error(failureText(error), { cause: error })
  })
  if (reply.success) return reply.data
  throw new Error(reply.message || i18n.t('errors.errorAll'), { cause: reply.code })
}

/** The same for what the user can do without: nothing when it can't be had, which they don't hear of. */
export const ifKnown = <T>(request: Promise<ApiReply<T>>) => answered(request).catch(() => undefined)

/** Tells of a failure of `answered` whether the service refused with one of these codes. */
export const isRefusedWith = (error: unknown, codes: readonly string[]): error is Error =>
  error instanceof Error && codes.includes(String(error.cause))

/** Tells of a failure of `answered` whether no answer came: what was asked for may have been done all the same. */
export const isUnanswered = (error: unknown) => error instanceof Error && error.cause === NETWORK_ERROR

/**
 * The same for callers that only go on when it worked: a failure is told in a toast and gives nothing. What changes
 * something is posted, also with `null` for a body.
 */
export const accepted = async <T>(url: string, body?: object | null, onFailure?: (error: unknown) => void) => {
  try {
    return { data: await answered(ask<T | null>(url, { body })) }
  } catch (error) {
    onFailure?.(error)
    await tellFailure(error, url)
    return undefined
  }
}
