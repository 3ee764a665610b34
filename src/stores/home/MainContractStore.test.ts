import { expect, it, vi } from 'vitest'
import { ApiRequest, NETWORK_ERROR } from '@/core/api/client'
import { i18n } from '@/core/i18n'
import { Store } from '@/core/store'

vi.mock('@/core/api/client', async (original) => ({ ...(await original<object>()), ApiRequest: vi.fn() }))
vi.mock('@/platform/network', () => ({ isConnected: async () => false }))

it('tells what is left of the packages only once it knows, or why it does not', async () => {
  const { mainStore: home } = new Store()
  const load = async (answer: Promise<unknown>) => {
    vi.mocked(ApiRequest).mockReturnValue(answer as never)
    const loaded = home.comp()
    const before = home.arePackagesKnown
    await loaded
    return [before, home.arePackagesKnown, home.packagesError]
  }
  expect(await load(Promise.resolve({ success: true, data: { contractQuantity: 5 } }))).toEqual([
    false,
    true,
    undefined,
  ])
  expect(await load(Promise.resolve({ success: false, message: 'Đang bảo trì' }))).toEqual([
    false,
    false,
    'Đang bảo trì',
  ])
  expect(await load(Promise.reject(NETWORK_ERROR))).toEqual([false, false, i18n.t('common.noInternetConnection')])
})
