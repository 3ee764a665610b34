import { NETWORK_ERROR, send, withQuery } from '@/core/api/client'
import { type CloudCaProvider, cloudCaProviders, normalizeCloudCAProviderAlias } from '@/core/api/cloudCaProvider'
import { VelunaApis } from '@/core/api/endpoints'
import { nullAsNothing } from '@/core/nulls'
import { storage, StorageKeys } from '@/core/storage'
import { logError } from '@/platform/monitoring'

/**
 * Calls to the remote-signing services. They answer in plain JSON and have tokens of their own: one of the app, which
 * callers of `unAuthClient` send along, and one of each remote-signing user, which `authClient` adds and renews.
 *
 * A call gives the answer's `data`. It fails with a `RemoteSigningRefusal`, or with `NETWORK_ERROR` when no answer
 * came.
 */

/** What the phone keeps of a remote-signing user. */
export type VelunaUserInfo = {
  userID: string
  accessToken: string
  refreshToken: string
  /** The app's user who has obtained the tokens. */
  ParvelaUsername: string
}

type Options = { headers?: Record<string, string>; params?: object }
/** Without tokens of its own, a request takes those that the phone keeps for the user. */
type UserOptions = Options & { cloudCaUserId: string; velunaUserInfo?: VelunaUserInfo }

type Tokens = { access_token?: string; refresh_token?: string }
type Reply<T> = { status: number; data: T | undefined }
type Client<O> = {
  get: <T>(path: string, options: O) => Promise<Reply<T>>
  post: <T>(path: string, body: object, options: O) => Promise<Reply<T>>
  delete: <T>(path: string, options: O) => Promise<Reply<T>>
}
type ClientPair = { authClient: Client<UserOptions>; unAuthClient: Client<Options> }

/** The text has the status and the code alone: whatever else an answer says may be a secret. */
export class RemoteSigningRefusal extends Error {
  constructor(
    readonly status: number,
    readonly data: { error?: string; error_description?: string },
  ) {
    super(`Remote signing refused: ${status} ${data.error ?? ''}`)
  }
}

const SECONDS = 60
const FORM = 'application/x-www-form-urlencoded'
/** For the token requests, whose fields go out as a form. */
export const formHeaders = { 'content-type': FORM }

const parse = (text: string) => {
  try {
    return text ? JSON.parse(text) : null
  } catch {
    return undefined
  }
}

const joined = (base: string, path: string) => `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`

const request = async <T>(base: string, method: string, path: string, options: Options, body?: object) => {
  const headers: Record<string, string> = {
    'Access-Control-Allow-Origin': '*',
    'Access-Control-Allow-Headers': '*',
    'content-type': 'application/json',
    ...options.headers,
  }
  const content = headers['content-type'] === FORM ? withQuery('', body ?? {}).slice(1) : JSON.stringify(body)
  const url = withQuery(joined(base, path), options.params ?? null)
  const reply = await send(url, { method, headers, body: content }, SECONDS, null)
  const data = parse(reply.data)
  if (reply.status >= 300) throw new RemoteSigningRefusal(reply.status, data ?? {})
  // A page of something in between is no answer of the service.
  if (data === undefined) throw NETWORK_ERROR
  return { status: reply.status, data: nullAsNothing(data) as T | undefined }
}

const load = (userId: string) => storage.load<VelunaUserInfo>(StorageKeys.VELUNA_AUTHED_INFO(userId))

/** By what they renew. A refresh token is good for one renewal, so requests that need the same one share it. */
const renewals = new Map<string, Promise<VelunaUserInfo>>()

const renewOnce = (key: string, renew: () => Promise<VelunaUserInfo>) => {
  const renewal = renewals.get(key) ?? renew().finally(() => renewals.delete(key))
  renewals.set(key, renewal)
  return renewal
}

const newPair = (base: string, noteFailure: (error: unknown) => void): ClientPair => {
  const askForTokens = async (user: VelunaUserInfo): Promise<VelunaUserInfo> => {
    const body = { grant_type: 'refresh_token', refresh_token: user.refreshToken }
    const options = { headers: formHeaders }
    const { data } = await request<Tokens>(base, 'POST', VelunaApis.authenticate, options, body)
    if (!data?.access_token || !data.refresh_token) throw new RemoteSigningRefusal(200, {})
    return { ...user, accessToken: data.access_token, refreshToken: data.refresh_token }
  }

  const renew = async (user: VelunaUserInfo, cloudCaUserId: string, isStored: boolean) => {
    const key = StorageKeys.VELUNA_AUTHED_INFO(cloudCaUserId)
    try {
      const renewed = await askForTokens(user)
      if (isStored) await storage.save(key, renewed)
      return renewed
    } catch (error) {
      noteFailure(error)
      // Without an answer the tokens may still be good.
      if (error instanceof RemoteSigningRefusal) await storage.remove(key)
      throw error
    }
  }

  const authorized = async <T>(method: string, path: string, options: UserOptions, body?: object) => {
    const { cloudCaUserId, velunaUserInfo: own, ...rest } = options
    const call = (user: VelunaUserInfo | null) => {
      const headers = { ...rest.headers, ...(user && { Authorization: `Bearer ${user.accessToken}` }) }
      return request<T>(base, method, path, { ...rest, headers }, body)
    }
    const user = own ?? (await load(cloudCaUserId))
    try {
      return await call(user)
    } catch (error) {
      const isExpired = error instanceof RemoteSigningRefusal && error.status === 401
      const latest = isExpired ? (own ?? (await load(cloudCaUserId))) : null
      if (!latest) throw error
      // Another request may have renewed the tokens meanwhile.
      if (latest.accessToken !== user?.accessToken) return call(latest)
      return call(await renewOnce(latest.refreshToken, () => renew(latest, cloudCaUserId, !own)))
    }
  }

  return {
    authClient: {
      get: (path, options) => authorized('GET', path, options),
      post: (path, body, options) => authorized('POST', path, options, body),
      delete: (path, options) => authorized('DELETE', path, options),
    },
    unAuthClient: {
      get: (path, options) => request(base, 'GET', path, options),
      post: (path, body, options) => request(base, 'POST', path, options, body),
      delete: (path, options) => request(base, 'DELETE', path, options),
    },
  }
}

/** The clients of one edition family, a pair for each provider. */
export const newClients = (noteFailure: (error: unknown) => void = () => {}) => {
  const pairs: Record<CloudCaProvider, ClientPair> = {
    VELUNA: newPair(cloudCaProviders.VELUNA.restUrl, noteFailure),
    TAMIRO: newPair(cloudCaProviders.TAMIRO.restUrl, noteFailure),
  }
  return (alias?: string | null) => pairs[normalizeCloudCAProviderAlias({ alias })]
}

export const getVelunaClients = newClients((error) => logError(error, 'Remote-signing tokens'))
