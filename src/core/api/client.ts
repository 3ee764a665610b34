import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { decodeReply } from '@/core/api/reply'
import { requestLog } from '@/core/api/requestLog'
import { CONFIGS } from '@/core/config'
import { DialogService, DialogType } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { endSession, expireSession, isSessionEnd, SessionEnded } from '@/core/session'
import { storage, StorageKeys } from '@/core/storage'
import { device } from '@/platform/device'
import { keyValue } from '@/platform/keyValue'
import { startTrace } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'

type HeaderSet = Record<string, string>

/**
 * What a store gets: the parsed payload, which the service may leave out, or its refusal with its code and a message for
 * the user.
 */
export type ApiReply<T> =
  | { success: true; data: T | undefined; code?: undefined; message?: undefined }
  | { success: false; data: string | null; code: string; message: string }

type HttpReply = {
  status: number
  headers: Headers
  data: string
  /** The session token that the request carried. */
  token: string | null
}

/** What a request fails with, as this bare text, when no answer came: offline, too late, cancelled. */
export const NETWORK_ERROR = 'Network Error'

/** These open a session, so they go out without the token of an earlier one. */
const LOGIN_ENDPOINTS = [
  AuthApis.checkFailInfo,
  AuthApisInternal.checkFailInfo,
  AuthApis.loginWithGoogle,
  AuthApis.loginWithCredential,
  AuthApis.loginWithBiometrics,
  AuthApisInternal.loginWithBiometrics,
  AuthApisInternal.loginSSo,
]

/** Seconds after which a call that names no limit counts as lost. */
export const READ_SECONDS = 60

const endpointOf = (url: string) => url.split('?')[0]

export const deviceHeaders: HeaderSet = {
  'X-App-Version': device.appVersion,
  'X-Device-ID': device.uniqueId,
  'X-OS': 'android',
  'X-OS-Version': `${device.systemVersion} ${device.buildId}`,
}

const bearer = (token: string | null): HeaderSet => (token ? { Authorization: `Bearer ${token}` } : {})

/** For file transfers, which go past `ApiRequest`. */
export const authorizedHeaders = async (): Promise<HeaderSet> => ({
  ...bearer(await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY)),
  ...deviceHeaders,
})

const standardHeaders = async (): Promise<HeaderSet> => {
  const language = await keyValue.getItem(StorageKeys.DEFAULT_LANGUAGE)
  const instanceId = await storage.loadString(StorageKeys.INSTANCE_ID)
  const { manufacturer, model, systemVersion, appVersion } = device
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json;charset=utf-8;text/plain',
    ...(language && { 'Accept-Language': language }),
    Platform: 'android',
    Device: `${manufacturer.charAt(0).toUpperCase()}${manufacturer.slice(1)} ${model}`,
    Version: `${systemVersion};${appVersion}`,
    ...(instanceId && { InstanceId: instanceId }),
  }
}

export const withQuery = (url: string, params: object | null) => {
  const query = Object.entries(params ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&')
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}

export const send = async (url: string, request: RequestInit, seconds: number, caller: AbortController | null) => {
  const controller = new AbortController()
  const abort = () => controller.abort()
  if (caller?.signal.aborted) abort()
  caller?.signal.addEventListener('abort', abort)
  const timer = seconds ? setTimeout(abort, seconds * 1000) : undefined
  const noteEnd = requestLog.begin(request.method ?? 'GET', url)
  try {
    const response = await fetch(url, { ...request, signal: controller.signal })
    const data = await response.text()
    noteEnd(response.status)
    return { status: response.status, headers: response.headers, data }
  } catch {
    noteEnd(0)
    throw NETWORK_ERROR
  } finally {
    clearTimeout(timer)
    caller?.signal.removeEventListener('abort', abort)
  }
}

/** A late answer to an earlier session says nothing about the present one. */
const isPresent = async (token: string | null) => token === (await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY))

const sessionEnded = () => new SessionEnded(i18n.t('popUp.sessionExpiredMessage'))

/** The certificate check is a step of the sign-in: its refusal is an answer like any other. */
const isStepOfSignIn = (url: string) => endpointOf(url) === AuthApis.verifyLogWithCTS

/** These calls are refused with the codes of a session's end, though that of the user goes on. */
const isOfAnotherSession = (url: string) =>
  isStepOfSignIn(url) ||
  [AuthApisInternal.checkSyncVeluna, AuthApisInternal.checkContractNumber].includes(endpointOf(url))

const request = async (
  url: string,
  method: string,
  body: unknown,
  extraHeaders: HeaderSet | null,
  seconds: number,
  abortController: AbortController | null,
  params: object | null,
): Promise<HttpReply> => {
  const token = LOGIN_ENDPOINTS.includes(endpointOf(url)) ? null : await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY)
  const headers = { ...(await standardHeaders()), ...extraHeaders, ...bearer(token), ...deviceHeaders }
  // The boundary between the parts belongs to this header, and only `fetch` knows it.
  if (body instanceof FormData) delete headers['Content-Type']

  const content = typeof body === 'string' || body instanceof FormData ? body : JSON.stringify(body)
  const options = { method, headers, body: method.toLowerCase() === 'get' || body === null ? undefined : content }
  const reply = { ...(await send(withQuery(url, params), options, seconds, abortController)), token }

  if (reply.status === 401 && !isStepOfSignIn(url)) {
    if (await isPresent(token)) await expireSession()
    throw sessionEnded()
  }
  return reply
}

const tellWhenOffline = async () => {
  if (await isConnected()) return
  DialogService.show({ type: DialogType.alert, message: i18n.t('common.noInternetConnection') })
}

/** Sends a request and gives the reply as it came. The time-out is in seconds; 0, null and false mean none. */
export const callApi = async (
  url: string,
  method = 'GET',
  body: unknown = null,
  headers: HeaderSet | null = null,
  timeout: number | false | null = READ_SECONDS,
  networkCheck: boolean | null = true,
  abortController: AbortController | null = null,
  params: object | null = null,
): Promise<HttpReply> => {
  const trace = await startTrace('ApiCaller')
  trace.putAttribute('api', url.slice(-100))
  trace.putAttribute('method', method)
  try {
    return await request(url, method, body, headers, timeout || 0, abortController, params)
  } catch (error) {
    if (networkCheck === true) void tellWhenOffline()
    throw error
  } finally {
    await trace.stop()
  }
}

/** An error page, an empty body or anything else that isn't the service's own reply. */
const unreadable = () => new Error(i18n.t('common.systemError'))

/** The service's record. One of another session is dropped, and one that ends the present session ends it. */
const readRecord = async (...call: Parameters<typeof callApi>) => {
  const { data, token } = await callApi(...call)
  if (token && !(await isPresent(token))) throw sessionEnded()
  const record = parseRecord(data, token)
  if (!token || !isSessionEnd(record) || isOfAnotherSession(call[0])) return record
  endSession(record.message)
  throw sessionEnded()
}

const parseRecord = (body: string, token: string | null) => {
  try {
    const text = decodeReply(body, token)
    return JSON.parse(text.slice(Math.max(0, text.indexOf('{'))))
  } catch {
    throw unreadable()
  }
}

/**
 * Calls the service and unwraps its reply. Fails with `NETWORK_ERROR` when no answer came, and with an error whose
 * message can be shown when the answer is none of the service's. The end of the session is told here and fails with
 * `SessionEnded`, about which a caller says nothing more.
 */
export const ApiRequest = async <T>(...call: Parameters<typeof callApi>): Promise<ApiReply<T | null>> => {
  const record = await readRecord(...call)
  // The contract form's callers read the service's own record.
  if (endpointOf(call[0]) === AuthApis.updateContract) return { success: true, data: record }
  if (record.success !== true) return record
  try {
    return { success: true, data: record.data ? JSON.parse(record.data) : null }
  } catch {
    throw unreadable()
  }
}

/** Like `ApiRequest`, but `data` is the service's own record, whatever it says. */
export const ApiRequestNoneEncode = async <T>(
  ...call: Parameters<typeof callApi>
): Promise<{ success: true; data: T }> => ({ success: true, data: await readRecord(...call) })
