// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { AuthApisInternal } from '@/core/api/endpoints'
import { answers, refused, sent, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { storage, StorageKeys } from '@/core/storage'

vi.mock('@/platform/biometrics', () => ({ biometrics: { createKeys: async () => ({ publicKey: 'key' }) } }))
vi.mock('@/core/wait', () => ({ wait: async () => {} }))

/**
 * Both tests share this one store, which is why the user is forgotten before each of them.
 */
const root = new Store()
const settings = root.settingScreenStoreInternal
const tries = () => sent(AuthApisInternal.createDeleteBiometrics)

beforeEach(async () => {
  root.forgetUser()
  // Tries are refused unless a test sets another answer; this refusal is the one that counts as a
  // wrong password.
  serve({ '': refused('', '0x00110') })
  await storage.save(StorageKeys.LOGIN_OPTION, 2)
  await storage.save(StorageKeys.STAFF_CODE, 'NV001')
  await storage.save(StorageKeys.USER_NAME, 'an')
  settings.setIsShowModalBiometrics(true)
})

it('after four wrong passwords each further try needs a captcha', async () => {
  // Five calls send four requests: the first four raise the count to 4, and the fifth finds 4
  // wrong passwords and no token, so it asks for the captcha before anything is sent.
  for (let i = 0; i < 5; i++) await settings.turnBiometricsOn('wrong')
  await vi.waitFor(() => expect(settings).toMatchObject({ isShowCaptcha: true, isShowModalBiometrics: false }))
  expect(tries()).toHaveLength(4)

  // Given up without a token, the captcha leaves the count at 4, so even the right password is
  // held back.
  await settings.endCaptcha()
  await settings.turnBiometricsOn('right')
  await vi.waitFor(() => expect(settings.isShowCaptcha).toBe(true))
  expect(tries()).toHaveLength(4)

  // The token lets the next try through, and its success sets the count back to 0.
  await settings.endCaptcha('solved')
  answers[''] = null
  await settings.turnBiometricsOn('right')
  expect(settings).toMatchObject({ isEnableBiometric: true, isShowModalBiometrics: false, countWrongPassword: 0 })
})

it('staff sign in by their code with a finger or face, others by their name', async () => {
  answers[''] = null
  await settings.turnBiometricsOn('right')
  expect(tries()[0]).toMatchObject({ username: 'NV001', isSSO: true, type: 1 })
  expect(await storage.load(StorageKeys.USER_SSO_BIO)).toBe('NV001')
  // With an option other than 2 the inherited keys apply, which add no isSSO.
  await storage.save(StorageKeys.LOGIN_OPTION, 1)
  await settings.turnBiometricsOn('right')
  expect(tries()[1]).toEqual(expect.objectContaining({ username: 'an' }))
  expect(tries()[1]).not.toHaveProperty('isSSO')
})
