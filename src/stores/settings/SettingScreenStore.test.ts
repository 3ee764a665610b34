// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { answers, LOST, refused, requests, sent, serve } from '@/core/api/testService'
import { AuthApis } from '@/core/api/endpoints'
import { storage, StorageKeys } from '@/core/storage'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { signInWithGoogle, signOutOfGoogle } from '@/platform/socialSignIn'

// Bare mocks: signing in yields undefined, which `linkGoogle` takes for no account, until a test
// gives it a result.
vi.mock('@/platform/socialSignIn', () => ({ signInWithGoogle: vi.fn(), signOutOfGoogle: vi.fn() }))

/**
 * One store serves all the tests here, so whatever a test depends on has to be set again in
 * `beforeEach` or in the test itself.
 */
const root = new Store()
const settings = root.settingScreenStore
const REFUSED = refused('Không được')

beforeEach(() => {
  root.forgetUser()
  // Linking stops with an error toast before Google is asked when this client id is absent.
  root.loginStore.set({ dataParamKeyGG: { value: 'client' } })
  toasts.hide()
  serve()
})

// `written` answers the change and `kept` the read after it. In the first row the read is lost, so
// `false` can only come from the accepted change.
it.each([
  ['a change is shown', null, LOST, false],
  ['a refused change shows what the service keeps', REFUSED, true, true],
  ['a change without an answer shows what the service keeps', LOST, false, false],
  ['what was known stands when nothing can be read', LOST, LOST, true],
])('kept signing sessions: %s', async (_, written, kept, shown) => {
  const read = kept === LOST ? LOST : { receiveUserConfigTransactionVeluna: { value: kept } }
  // One endpoint both writes and reads; only a write carries a body, and that tells the two apart
  // here.
  answers[AuthApis.changeVelunaSession] = (body?: object) => (body ? written : read)
  // Starting from true, the change asks for false. A switch that still shows true was therefore
  // either read back or left alone.
  settings.setIsEnableSaveVelunaSession(true)
  await settings.changeVelunaSession()
  expect(settings).toMatchObject({ isEnableSaveVelunaSession: shown, isLoading: false })
})

it('the busy overlay ends for a user who never turned biometric sign-in on', async () => {
  await settings.comp()
  expect(settings).toMatchObject({ isLoading: false, isEnableBiometric: false })
  // Nothing is stored under the biometric key, so the check ends before the service is asked.
  expect(requests()).toEqual([])
})

// Only a definite `false` from the service counts as turned off. `true` and no answer both pass
// the error on, which keeps the stored name and shows the toast.
it.each([
  ['is off when the service has forgotten it', false, false],
  ['is on when the service knows it', true, true],
  ['is on when nobody can tell', LOST, true],
])('turned off without an answer, biometric sign-in %s', async (_, registered, isOn) => {
  await storage.save(StorageKeys.USER_NAME_BIO, 'an')
  settings.setIsEnableBiometric(true)
  answers[AuthApis.createDeleteBiometrics] = LOST
  answers[AuthApis.checkIsEnableBiometrics] = registered
  await settings.onChangeBiometrics()
  expect(settings).toMatchObject({ isEnableBiometric: isOn, isLoading: false })
  expect(await storage.load(StorageKeys.USER_NAME_BIO)).toBe(isOn ? 'an' : null)
  expect(toasts.current?.type).toBe(isOn ? 'error' : undefined)
})

it("links a Google account by Google's own token, and unlinks it", async () => {
  vi.mocked(signInWithGoogle).mockResolvedValue({ idToken: 'google', email: 'an@minhan.example' })
  await settings.linkGoogleAccount()
  expect(sent(AuthApis.linkGoogleAccount)).toEqual([{ tokenGoogle: 'google' }])
  expect(settings.emailLinked).toBe('an@minhan.example')
  // After a successful link the Google session is left open; only a failed link or an unlink ends
  // it.
  expect(signOutOfGoogle).not.toHaveBeenCalled()

  answers[AuthApis.unLinkGoogleAccount] = REFUSED
  await settings.unlinkGoogleAccount()
  expect(toasts.current?.text2).toBe('Có lỗi xảy ra khi hủy kết nối với Google!')
  expect(settings.emailLinked).toBe('an@minhan.example')
  // Replaces the refusal set above, so that the second attempt succeeds.
  serve()
  await settings.unlinkGoogleAccount()
  expect(settings.emailLinked).toBe('')
  expect(signOutOfGoogle).toHaveBeenCalledOnce()
})

it('a Google account stays linked while nobody knows better', async () => {
  settings.setEmailLinked('an@minhan.example')
  // Both calls fail, the unlinking and the read that follows it, so the store has no ground to
  // change the address.
  answers[AuthApis.unLinkGoogleAccount] = answers[AuthApis.getEmail] = LOST
  await settings.unlinkGoogleAccount()
  await settings.getEmailLinked()
  expect(settings.emailLinked).toBe('an@minhan.example')
  // A reply without data is still an answer, and it clears the address.
  answers[AuthApis.getEmail] = null
  await settings.getEmailLinked()
  expect(settings.emailLinked).toBe('')
})

it.each([
  ['refused', REFUSED, 'kept@minhan.example'],
  ['not answered', LOST, 'kept@minhan.example'],
])('a link that is %s is taken back at Google', async (_, answer, email) => {
  vi.mocked(signInWithGoogle).mockResolvedValue({ idToken: 'google', email: 'an@minhan.example' })
  answers[AuthApis.linkGoogleAccount] = answer
  // Differs from the address Google returns, which proves that the store shows what the service
  // said.
  answers[AuthApis.getEmail] = 'kept@minhan.example'
  await settings.linkGoogleAccount()
  // After a lost answer the address is read without being awaited, so it may arrive once
  // `linkGoogleAccount` has already resolved.
  await vi.waitFor(() => expect(settings).toMatchObject({ emailLinked: email, isLoading: false }))
  expect(signOutOfGoogle).toHaveBeenCalledOnce()
})
