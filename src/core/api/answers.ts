import { ApiRequest, type ApiReply, NETWORK_ERROR } from '@/core/api/client'
import { i18n } from '@/core/i18n'
import { nullAsNothing } from '@/core/nulls'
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
  /** After which it counts as lost; 0 is never. */
  seconds?: number
  /** Ends the request when it is aborted. */
  requests?: AbortController
  /** Whoever asks tells a lost connection itself, or nobody has to hear of it. */
  isQuiet?: boolean
}

/** Asks the service. `answered`, `ifKnown` and `accepted` make more of its reply. What it sends as `null` is missing. */
export const ask = async <T>(
  url: string,
  { body, method = body === undefined ? 'GET' : 'POST', headers, query, seconds, requests, isQuiet }: Question = {},
): Promise<ApiReply<T>> => {
  const reply = await ApiRequest<T>(url, method, body, headers, seconds, !isQuiet, requests, query)
  return reply.success ? { ...reply, data: nullAsNothing(reply.data) as T } : reply
}

export const CHANGE_SECONDS = 180

/** The same for what the service changes or takes in, for which it may need its time. */
export const submit = <T>(url: string, { seconds = CHANGE_SECONDS, ...question }: Question = {}) =>
  ask<T>(url, { ...question, seconds })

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

/** The same for callers that only go on when it worked: a failure is told in a toast and gives nothing. */
export const accepted = async <T>(request: Promise<ApiReply<T>>, onFailure?: (error: unknown) => void) => {
  try {
    return { data: await answered(request) }
  } catch (error) {
    onFailure?.(error)
    await tellFailure(error, 'Not accepted')
    return undefined
  }
}

/** For data that an answer is nothing without: then it fails, as an unreadable one does. */
export const needed = <T>(data: T | undefined): T => {
  if (data === undefined) throw new Error(i18n.t('common.systemError'))
  return data
}
