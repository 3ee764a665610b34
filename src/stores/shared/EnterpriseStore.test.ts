import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { EnterpriseStore } from '@/stores/shared/EnterpriseStore'

vi.mock('@/core/api/client', () => ({ ApiRequest: vi.fn() }))

const refusal = { success: false, data: null, code: '1', message: 'Từ chối' } as const
const login = { enterpriseId: '1' }
let store: EnterpriseStore

beforeEach(() => {
  vi.resetAllMocks()
  login.enterpriseId = '1'
  store = observableStore(new EnterpriseStore({ loginStore: login } as Store))
  vi.mocked(ApiRequest).mockImplementation(async (url) => ({ success: true, data: { url } as never }))
})

it('loads both records once for calls that come together, and none without an enterprise', async () => {
  await Promise.all([store.fetchEnterpriseData(), store.fetchEnterpriseData()])
  expect(ApiRequest).toHaveBeenCalledTimes(2)
  expect(store.getEnterpriseInfo()).toMatchObject({ url: expect.stringMatching(/enterprises\/1$/) })

  login.enterpriseId = ''
  await store.fetchEnterpriseData()
  expect(ApiRequest).toHaveBeenCalledTimes(2)
})

it('keeps the record whose reload is refused', async () => {
  await store.fetchEnterpriseData()
  const config = store.getEnterpriseConfig()
  vi.mocked(ApiRequest).mockImplementation(async (url) =>
    url.includes('configs') ? refusal : { success: true, data: { enterpriseType: 2 } as never },
  )
  await store.fetchEnterpriseData()
  expect(store.getEnterpriseInfo()).toEqual({ enterpriseType: 2 })
  expect(store.getEnterpriseConfig()).toBe(config)
})

it('never shows the last enterprise to the next one', async () => {
  await store.fetchEnterpriseData()
  let answer = () => {}
  const waiting = new Promise<void>((resolve) => (answer = resolve))
  vi.mocked(ApiRequest).mockImplementation(async () => {
    await waiting
    return { success: true, data: { enterpriseType: 1 } as never }
  })
  const late = store.fetchEnterpriseData()

  login.enterpriseId = '2'
  expect(store.getEnterpriseInfo()).toBeNull()
  vi.mocked(ApiRequest).mockResolvedValue(refusal)
  await store.fetchEnterpriseData()
  answer()
  await late
  expect(store.getEnterpriseInfo()).toBeNull()
  expect(store.isLoading).toBe(false)
})
