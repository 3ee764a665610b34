/*
 * Runs the remote-signing clients against a fake `fetch`, then looks at which requests went out
 * and which tokens storage holds. Before each test the user is stored with the token "old", which
 * the fake service turns down with a 401; that sets off a renewal, and the call is sent again with
 * what `tokenAnswer` gave. A test changes `tokenAnswer` to make the renewal itself go wrong.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getCloudCAProviderDisplayName } from '@/core/api/cloudCaProvider'
import { normalizeCloudCAProviderAlias } from '@/core/api/cloudCaProviderInternal'
import { getVelunaClients, type VelunaUserInfo } from '@/core/api/remoteSigning'
import { storage, StorageKeys } from '@/core/storage'
import { logEntries } from '@/platform/monitoring'

const KEY = StorageKeys.VELUNA_AUTHED_INFO('an_01')
const user: VelunaUserInfo = { userID: 'an_01', ParvelaUsername: 'an', accessToken: 'old', refreshToken: 'refresh-1' }
const renewed = { ...user, accessToken: 'new', refreshToken: 'refresh-2' }
const client = getVelunaClients('VELUNA').authClient

/** Answers by the last part of the address, and takes the token "new" alone. */
let tokenAnswer: () => Response | Promise<Response>
const fetched = vi.fn(async (url: string, { headers }: RequestInit) => {
  if (url.endsWith('/authenticate')) return tokenAnswer()
  if (url.endsWith('/broken')) return Response.json({ error: '50000' }, { status: 500 })
  // `Headers` finds the name in either case: `authClient` writes "Authorization", a test below
  // "authorization".
  const isKnown = new Headers(headers).get('Authorization') === 'Bearer new'
  return isKnown ? Response.json(['request']) : Response.json({ error: '58038' }, { status: 401 })
})
const renewals = () => fetched.mock.calls.filter(([url]) => url.endsWith('/authenticate'))

beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  tokenAnswer = () => Response.json({ access_token: 'new', refresh_token: 'refresh-2' })
  // Stored anew each time, because renewals replace or remove the entry.
  await storage.save(KEY, user)
})

afterEach(() => void vi.unstubAllGlobals())

// A known alias wins over the issuer, the issuer decides for an unknown alias, and Veluna is left
// when both are missing.
it.each([
  [' tamiro ', undefined, 'Tamiro'],
  ['veluna', 'Tamiro CA', 'Veluna'],
  ['other', ' CN=TAMIRO CA ', 'Tamiro'],
  [undefined, undefined, 'Veluna'],
])('the provider of %s, issued by %s, is %s', (alias, issuedBy, name) => {
  expect(getCloudCAProviderDisplayName({ alias, issuedBy })).toBe(name)
  expect(normalizeCloudCAProviderAlias(alias, issuedBy)).toBe(name.toUpperCase())
})

it('renews expired tokens once for requests that come at the same time, and keeps the new ones', async () => {
  const get = () => client.get('list', { cloudCaUserId: 'an_01' })
  const answers = await Promise.all([get(), get()])

  expect(answers.map(({ data }) => data)).toEqual([['request'], ['request']])
  // The refresh token is good for one renewal, so the second request must share the first one's or
  // find its result in storage.
  expect(renewals()).toHaveLength(1)
  expect(renewals()[0][1].body).toBe('grant_type=refresh_token&refresh_token=refresh-1')
  expect(await storage.load(KEY)).toEqual(renewed)
})

it("renews a request's own tokens for it alone", async () => {
  const own = { ...user, refreshToken: 'own' }
  await client.delete('/device', { cloudCaUserId: 'an_01', velunaUserInfo: own })
  // Tokens that come with the request are renewed into a copy, so neither storage nor `own`
  // changes.
  expect(await storage.load(KEY)).toEqual(user)
  expect(own.accessToken).toBe('old')
})

// A refusal removes the stored tokens, while a lost connection leaves them, as they may still be
// good. In the last case "bad" is saved, the repeated call gets a 401 too, and no second renewal
// follows.
it.each([
  ['refused', () => Response.json({ error: '58039' }, { status: 400 }), { status: 400 }, null],
  ['lost', () => Promise.reject(new TypeError('offline')), 'Network Error', user],
  ['useless', () => Response.json({ access_token: 'bad', refresh_token: 'refresh-2' }), { status: 401 }, 'bad'],
])('when the renewal is %s, the user hears of it and keeps what is still good', async (_, answer, failure, kept) => {
  tokenAnswer = answer
  const failed = await client.get('/list', { cloudCaUserId: 'an_01' }).catch((error) => error)
  // A lost connection is thrown as a plain string, a refusal as an object with a status.
  if (typeof failure === 'string') expect(failed).toBe(failure)
  else expect(failed).toMatchObject(failure)
  expect(renewals()).toHaveLength(1)
  const stored = await storage.load<VelunaUserInfo>(KEY)
  expect(typeof kept === 'string' ? stored?.accessToken : stored).toEqual(kept)
  expect(JSON.stringify(logEntries())).not.toContain('refresh-1')
})

// Only a 401 with tokens at hand leads to a renewal: nothing is stored for binh_02, and a 500 says
// nothing about tokens.
it.each([
  ['/list', 'an unknown user', 'binh_02', 401],
  ['/broken', 'a fault of the service', 'an_01', 500],
])('%s fails for %s without a renewal', async (path, _, cloudCaUserId, status) => {
  await expect(client.get(path, { cloudCaUserId })).rejects.toMatchObject({ status })
  expect(renewals()).toHaveLength(0)
})

it('sends what it is given, with no token of its own', async () => {
  const options = { headers: { authorization: 'Bearer new' }, params: { user_id: 'an 01' } }
  await getVelunaClients('tamiro').unAuthClient.post('devices', { otp: '123456' }, options)
  const [url, request] = fetched.mock.calls[0]
  expect(url).toMatch(/\/oxss\/service\/ras\/v1\/devices\?user_id=an%2001$/)
  expect(request.body).toBe('{"otp":"123456"}')
})

it('gives nothing where the service says null', async () => {
  const { unAuthClient } = getVelunaClients('VELUNA')
  // `toEqual` takes a key that holds undefined for a missing one, so `{}` fits either way.
  for (const [answer, data] of [[{ otp_info: null }, {}] as const, [null, undefined] as const]) {
    fetched.mockResolvedValueOnce(Response.json(answer))
    expect((await unAuthClient.post('/code', {}, {})).data).toEqual(data)
  }
})
