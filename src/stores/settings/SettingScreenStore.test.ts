// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { sent } from '@/core/api/testService'
import { AuthApis } from '@/core/api/endpoints'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { signInWithGoogle, signOutOfGoogle } from '@/platform/socialSignIn'

vi.mock('@/core/api/client', () => ({
  ApiRequest: vi.fn(),
  authorizedHeaders: vi.fn(),
  READ_SECONDS: 60,
  NETWORK_ERROR: 'Network Error',
}))
vi.mock('@/platform/socialSignIn', () => ({ signInWithGoogle: vi.fn(), signOutOfGoogle: vi.fn() }))

const root = new Store()
const settings = root.settingScreenStore
const REFUSED = { success: false, message: 'Không được' }
const DONE = { success: true, data: null }
/** The answers by address, with the method before it where that matters. A text stands for a lost connection. */
let answers: Record<string, object | string>

beforeEach(() => {
  vi.clearAllMocks()
  root.forgetUser()
  root.loginStore.set({ dataParamKeyGG: { value: 'client' } })
  toasts.hide()
  answers = {}
  vi.mocked(ApiRequest).mockImplementation(async (url, method = 'GET') => {
    const answer = answers[`${method} ${url}`] ?? answers[url] ?? DONE
    if (typeof answer === 'string') throw answer
    return answer as never
  })
})

it.each([
  ['a change is shown', DONE, 'Network Error', false],
  ['a refused change shows what the service keeps', REFUSED, true, true],
  ['a change without an answer shows what the service keeps', 'Network Error', false, false],
  ['what was known stands when nothing can be read', 'Network Error', 'Network Error', true],
])('kept signing sessions: %s', async (_, written, kept, shown) => {
  const url = AuthApis.changeVelunaSession
  answers[`POST ${url}`] = written
  answers[`GET ${url}`] =
    typeof kept === 'string' ? kept : { success: true, data: { receiveUserConfigTransactionVeluna: { value: kept } } }
  settings.setIsEnableSaveVelunaSession(true)
  await settings.changeVelunaSession()
  expect(settings).toMatchObject({ isEnableSaveVelunaSession: shown, isLoading: false })
})

it('the busy overlay ends for a user who never turned biometric sign-in on', async () => {
  await settings.comp()
  expect(settings).toMatchObject({ isLoading: false, isEnableBiometric: false })
  expect(ApiRequest).not.toHaveBeenCalled()
})

it("links a Google account by Google's own token, and unlinks it", async () => {
  vi.mocked(signInWithGoogle).mockResolvedValue({ idToken: 'google', email: 'an@minhan.example' })
  await settings.linkGoogleAccount()
  expect(sent(AuthApis.linkGoogleAccount)).toEqual([{ tokenGoogle: 'google' }])
  expect(settings.emailLinked).toBe('an@minhan.example')
  expect(signOutOfGoogle).not.toHaveBeenCalled()

  answers[AuthApis.unLinkGoogleAccount] = REFUSED
  await settings.unlinkGoogleAccount()
  expect(toasts.current?.text2).toBe('Có lỗi xảy ra khi hủy kết nối với Google!')
  expect(settings.emailLinked).toBe('an@minhan.example')
  answers = {}
  await settings.unlinkGoogleAccount()
  expect(settings.emailLinked).toBe('')
  expect(signOutOfGoogle).toHaveBeenCalledOnce()
})

it.each([
  ['refused', REFUSED, 'kept@minhan.example'],
  ['not answered', 'Network Error', ''],
])('a link that is %s is taken back at Google', async (_, answer, email) => {
  vi.mocked(signInWithGoogle).mockResolvedValue({ idToken: 'google', email: 'an@minhan.example' })
  answers[AuthApis.linkGoogleAccount] = answer
  answers[AuthApis.getEmail] = { success: true, data: 'kept@minhan.example' }
  await settings.linkGoogleAccount()
  expect(settings).toMatchObject({ emailLinked: email, isLoading: false })
  expect(signOutOfGoogle).toHaveBeenCalledOnce()
})
