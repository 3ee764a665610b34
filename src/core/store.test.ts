import { expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { Store } from '@/core/store'

vi.mock('@/core/api/client', () => ({ ApiRequest: vi.fn(), authorizedHeaders: vi.fn() }))

const store = new Store()

it.each<[string, (store: Store) => [object, Promise<unknown>], unknown]>([
  ['statistics', ({ statisticalStore: it }) => [it, it.getUserDashboard()], { processingSignContract: 5 }],
  [
    'kept signing sessions',
    ({ settingScreenStore: it }) => [it, it.getStatusVelunaSession()],
    { receiveUserConfigTransactionVeluna: { value: true } },
  ],
  ['service packages', ({ mainStore: it }) => [it, it.getEnterpriseByService()], { contractQuantity: 5 }],
  ['care notices', ({ mainStore: it }) => [it, it.getShowNotification()], [{ id: 1 }]],
])('the next user sees no %s of the last one, not even by a late answer', async (_, load, data) => {
  let answer = (_: object) => {}
  const fields = (it: object) => JSON.stringify({ ...it, store: undefined, loginStore: undefined })
  vi.mocked(ApiRequest).mockReturnValue(new Promise((resolve) => (answer = resolve as never)))
  const [one, loaded] = load(store)
  store.forgetUser()
  const untouched = fields(one)
  answer({ success: true, data })
  await loaded
  expect(fields(one)).toBe(untouched)
})
