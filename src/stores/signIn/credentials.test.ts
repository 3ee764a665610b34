/*
 * Checks whose token `getAccessToken` hands out and when it asks the identity service at all. The
 * Google sign-in and `fetch` are both faked, so each row chooses the account and the answer.
 */
import { expect, test, vi } from 'vitest'
import { signInWithGoogle } from '@/platform/socialSignIn'
import { credentialHelperInstant } from '@/stores/signIn/credentials'

vi.mock('@/platform/socialSignIn')
vi.mock('@/core/root', () => ({ rootStore: () => ({ loginStore: { dataParamKeyGG: { value: 'client' } } }) }))

/**
 * The "+" is there to be escaped: left bare in a form body, it would be read as a space.
 */
const account = { idToken: 'from+google', email: 'an@minhan.example' }

test.each([
  ['gives the token of the identity service, not that of Google', 'GOOGLE', account, { idToken: 'own' }, 200, 'own'],
  ['gives nothing when the identity service refuses', 'GOOGLE', account, { error: {} }, 400, null],
  ['asks nobody when the user cancels', 'GOOGLE', null, {}, 200, null],
  ['asks nobody for a provider without a sign-in on Android', 'APPLE', account, {}, 200, null],
])('%s', async (_title, type, chosen, answer, status, expected) => {
  vi.mocked(signInWithGoogle).mockResolvedValue(chosen)
  // The spy outlives a row, so the calls of the row before must go.
  const fetched = vi.spyOn(globalThis, 'fetch').mockReset()
  fetched.mockResolvedValue(new Response(JSON.stringify(answer), { status }))

  expect(await credentialHelperInstant.getAccessToken(type)).toBe(expected)
  const bodies = fetched.mock.calls.map(([, request]) => JSON.parse(String(request?.body)).postBody)
  expect(bodies).toEqual(type === 'GOOGLE' && chosen ? ['id_token=from%2Bgoogle&providerId=google.com'] : [])
})
