import { expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { CONFIGS } from '@/core/config'
import { storage } from '@/core/storage'
import { Store } from '@/core/store'

vi.mock('@/core/api/client', async (original) => ({ ...(await original<object>()), ApiRequest: vi.fn() }))

it.each(['mainStore', 'mainContractStoreInternal'] as const)(
  '%s goes on counting unread messages after a lost connection',
  async (name) => {
    const home = new Store()[name]
    await storage.save(CONFIGS.QUILLON_TOKEN_KEY, 'token')
    vi.useFakeTimers()
    home.interval = setInterval(() => void home.getNotification(), 10_000)
    vi.mocked(ApiRequest)
      .mockRejectedValueOnce('Network Error')
      .mockResolvedValue({ success: true, data: { totalUnread: 3 } })
    await vi.advanceTimersByTimeAsync(20_000)
    expect(String(home.totalNotiUnread)).toBe('3')
    home.end()
    vi.useRealTimers()
  },
)
