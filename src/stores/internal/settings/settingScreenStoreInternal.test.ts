// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { AuthApisInternal } from '@/core/api/endpoints'
import { Store } from '@/core/store'
import { storage, StorageKeys } from '@/core/storage'

vi.mock('@/core/api/client', () => ({ ApiRequest: vi.fn(), authorizedHeaders: vi.fn(), READ_SECONDS: 60 }))
vi.mock('@/platform/biometrics', () => ({ biometrics: { createKeys: async () => ({ publicKey: 'key' }) } }))
vi.mock('@/core/wait', () => ({ wait: async () => {} }))

const root = new Store()
const settings = root.settingScreenStoreInternal
const sent = () => vi.mocked(ApiRequest).mock.calls.filter(([url]) => url === AuthApisInternal.createDeleteBiometrics)
let isRight: boolean

beforeEach(async () => {
  root.forgetUser()
  isRight = false
  vi.mocked(ApiRequest).mockReset()
  vi.mocked(ApiRequest).mockImplementation(
    async () => (isRight ? { success: true, data: null } : { success: false, code: '0x00110', message: '' }) as never,
  )
  await storage.save(StorageKeys.LOGIN_OPTION, 2)
  await storage.save(StorageKeys.STAFF_CODE, 'NV001')
  await storage.save(StorageKeys.USER_NAME, 'an')
  settings.setIsShowModalBiometrics(true)
})

it('after four wrong passwords each further try needs a captcha', async () => {
  for (let i = 0; i < 5; i++) await settings.turnBiometricsOn('wrong')
  await vi.waitFor(() => expect(settings).toMatchObject({ isShowCaptcha: true, isShowModalBiometrics: false }))
  expect(sent()).toHaveLength(4)

  await settings.endCaptcha()
  await settings.turnBiometricsOn('right')
  await vi.waitFor(() => expect(settings.isShowCaptcha).toBe(true))
  expect(sent()).toHaveLength(4)

  await settings.endCaptcha('solved')
  isRight = true
  await settings.turnBiometricsOn('right')
  expect(settings).toMatchObject({ isEnableBiometric: true, isShowModalBiometrics: false, countWrongPassword: 0 })
})

it('staff sign in by their code with a finger or face, others by their name', async () => {
  isRight = true
  await settings.turnBiometricsOn('right')
  expect(sent()[0][2]).toMatchObject({ username: 'NV001', isSSO: true, type: 1 })
  expect(await storage.load(StorageKeys.USER_SSO_BIO)).toBe('NV001')
  await storage.save(StorageKeys.LOGIN_OPTION, 1)
  await settings.turnBiometricsOn('right')
  expect(sent()[1][2]).toEqual(expect.objectContaining({ username: 'an' }))
  expect(sent()[1][2]).not.toHaveProperty('isSSO')
})
