/*
 * Tests linking and unlinking accounts at other providers, with the service's replies set by
 * address in `answers` and the provider's sign-in replaced by mocks. The tests share one root
 * store, which is reset before each of them. They follow the requests sent, the toasts and the
 * rows of the list, also when a reply is refused or lost.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { answers, LOST, refused, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { credentialHelperInstant } from '@/stores/signIn/credentials'

// Vitest lifts this call above the imports, so the store gets these mocks in place of the real
// sign-in.
vi.mock('@/stores/signIn/credentials', () => ({
  credentialHelperInstant: { getAccessToken: vi.fn(), revokeCredential: vi.fn() },
}))

/**
 * The table of editions takes its stores from this root while the tests are collected; a root made
 * anew in `beforeEach` would not be the one those rows hold.
 */
const root = new Store()
const { getAccessToken, revokeCredential } = vi.mocked(credentialHelperInstant)
const REFUSED = refused('Không được')

/**
 * A request without a method counts as GET, so the expected lists can state the method throughout.
 */
const calls = () => vi.mocked(ApiRequest).mock.calls.map(([url, method = 'GET', body]) => [url, method, body])

beforeEach(() => {
  root.forgetUser()
  toasts.hide()
  // The list is JSON text within the reply, hence a quoted empty array.
  serve({ [AuthApis.getInfoLinked]: '[]', [AuthApisInternal.linkCredentialAccount]: '[]' })
})

// The internal edition lists and adds at the same address, and the method alone tells the two
// apart. The last entry of each row is the method of the removal.
it.each([
  [
    'contract',
    root.linkAccountStore,
    AuthApis,
    [AuthApis.getInfoLinked, AuthApis.linkAccount, AuthApis.unLinkCredentialAccount('GOOGLE'), 'POST'],
  ],
  [
    'internal',
    root.linkAccountStoreInternal,
    AuthApisInternal,
    [
      AuthApisInternal.linkCredentialAccount,
      AuthApisInternal.linkCredentialAccount,
      AuthApisInternal.unLinkCredentialAccount('GOOGLE'),
      'GET',
    ],
  ],
] as const)('%s edition: an account is linked after the password, and unlinked', async (_, store, apis, requests) => {
  const [list, add, remove, removeBy] = requests
  store.setCurrentCredential('GOOGLE', 'Google')
  store.setShowValidatePassModal(true)
  answers[apis.validatePassword] = REFUSED
  await store.validatePassword('sai')
  expect(store).toMatchObject({ isShowValidatePassModal: true, messageValidatePassFailed: REFUSED.message })
  // The provider must not be asked before the password has been accepted.
  expect(getAccessToken).not.toHaveBeenCalled()

  // Without an entry of its own the request succeeds, so the second password is accepted.
  delete answers[apis.validatePassword]
  getAccessToken.mockResolvedValue('token')
  await store.validatePassword('đúng')
  expect(store.isShowValidatePassModal).toBe(false)
  // `validatePassword` doesn't wait for the link, which begins after the dialog's pause; hence the
  // waiting here.
  await vi.waitFor(() => expect(toasts.current?.type).toBe('success'))
  // The success is told before the list is loaded again. Unlinking sooner would mix its requests
  // with that load.
  await vi.waitFor(() => expect(store.isLoading).toBe(false))
  await store.unlinkAccount()
  expect(revokeCredential).toHaveBeenCalledWith('GOOGLE')
  // The first call, the refused password, is left out. The list is loaded once after the link and
  // once after the removal.
  expect(calls().slice(1)).toEqual([
    [apis.validatePassword, 'POST', { currentPassword: 'đúng' }],
    [add, 'POST', { idToken: 'token' }],
    [list, 'GET', undefined],
    [remove, removeBy, undefined],
    [list, 'GET', undefined],
  ])
})

// The expected addresses stand in the order of the store's rows, Apple before Google, whatever the
// order of the records. In the first case the later record has no address and so clears the
// earlier one.
it.each([
  ['the last record of a provider counts', [{ type: 'GOOGLE', email: 'a@b' }, { type: 'GOOGLE' }], ['', '']],
  ['providers without a row are passed over', [{ type: 'ZALO', email: 'a@b' }, null], ['', '']],
  [
    'each row gets its own address',
    [
      { type: 'GOOGLE', email: 'g@b' },
      { type: 'APPLE', email: 'a@b' },
    ],
    ['a@b', 'g@b'],
  ],
])('%s', async (_, records, emails) => {
  answers[AuthApis.getInfoLinked] = JSON.stringify(records)
  await root.linkAccountStore.getInfoLinked()
  expect(root.linkAccountStore.linkedAccountInfoList.map(({ email }) => email)).toEqual(emails)
  expect(toasts.current).toBeNull()
})

it('says nothing when no account is linked', async () => {
  // A success without data is read as an empty list, not as an error.
  answers[AuthApis.getInfoLinked] = null
  await root.linkAccountStore.getInfoLinked()
  expect(toasts.current).toBeNull()
  expect(root.linkAccountStore.linkedAccountInfoList.every(({ email }) => !email)).toBe(true)
})

it('links nothing when the user chooses no account, or has left before the provider answers', async () => {
  const store = root.linkAccountStore
  getAccessToken.mockResolvedValueOnce(null)
  await store.linkCredential()
  // The user is forgotten while the provider is still being asked, so the token arrives for a
  // session that has ended and must not be sent.
  getAccessToken.mockImplementationOnce(async () => {
    root.forgetUser()
    return 'token of the last user'
  })
  await store.linkCredential()
  expect(calls()).toEqual([])
  // The busy state has to end even when no request was made.
  expect(store.isLoading).toBe(false)
})

it('a refused link is told and taken back at the provider; a refused removal changes nothing', async () => {
  const store = root.linkAccountStore
  store.setCurrentCredential('GOOGLE', 'Google')
  // Both the link and the removal are refused.
  answers[AuthApis.linkAccount] = answers[AuthApis.unLinkCredentialAccount('GOOGLE')] = REFUSED
  getAccessToken.mockResolvedValue('token')
  await store.linkCredential()
  expect(toasts.current).toMatchObject({ type: 'error', text2: 'Không được.' })
  // The provider has already given its token by the time the service refuses, so the store revokes
  // it.
  expect(revokeCredential).toHaveBeenCalledOnce()
  await store.unlinkAccount()
  expect(toasts.current).toMatchObject({ type: 'error', text2: expect.stringContaining('hủy kết nối Google') })
  // Still the one call from the refused link: a refused removal returns before anything is
  // revoked.
  expect(revokeCredential).toHaveBeenCalledOnce()
})

// `kept` is what the service lists afterwards, as if the change had been made although its reply
// was lost.
it.each([
  ['a link', AuthApis.linkAccount, '[{"type":"GOOGLE","email":"g@b"}]', 'g@b'],
  ['a removal', AuthApis.unLinkCredentialAccount('GOOGLE'), '[]', ''],
])('%s that got no answer shows in the list when it was made', async (_, url, kept, email) => {
  const store = root.linkAccountStore
  store.setCurrentCredential('GOOGLE', 'Google')
  answers[url] = LOST
  answers[AuthApis.getInfoLinked] = kept
  getAccessToken.mockResolvedValue('token')
  // An expected address stands for a link, an empty one for a removal.
  await (email ? store.linkCredential() : store.unlinkAccount())
  // The reload after a lost reply isn't awaited by the store, but it has set `isRefresh` by now,
  // so its end can be waited for.
  await vi.waitFor(() => expect(store.isRefresh).toBe(false))
  expect(store.linkedAccountInfoList.map((it) => it.email)).toEqual(['', email])
})

it('an account stays linked while nobody knows better', async () => {
  const store = root.linkAccountStore
  // Google is the last row. The list is replaced on each load, so the address is read afresh at
  // each call.
  const email = () => store.linkedAccountInfoList.at(-1)?.email
  answers[AuthApis.getInfoLinked] = '[{"type":"GOOGLE","email":"g@b"}]'
  await store.getInfoLinked()
  store.setCurrentCredential('GOOGLE', 'Google')
  // Neither the removal nor the reload after it gets an answer, so the row keeps what was known.
  answers[AuthApis.unLinkCredentialAccount('GOOGLE')] = answers[AuthApis.getInfoLinked] = LOST
  await store.unlinkAccount()
  await vi.waitFor(() => expect(store.isRefresh).toBe(false))
  expect(email()).toBe('g@b')
  // The removal now succeeds while the list still gets no answer: the store has to empty the row
  // by itself.
  answers[AuthApis.unLinkCredentialAccount('GOOGLE')] = null
  await store.unlinkAccount()
  expect(email()).toBe('')
})
