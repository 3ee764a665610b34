/*
 * Lets the unread count of both editions' home stores poll on fake timers, with a first request
 * that fails, to show that polling goes on afterwards.
 */
import { expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { CONFIGS } from '@/core/config'
import { storage } from '@/core/storage'
import { Store } from '@/core/store'

vi.mock('@/core/api/client', async (original) => ({ ...(await original<object>()), ApiRequest: vi.fn() }))

it.each([
  ['mainStore', '3'],
  ['mainContractStoreInternal', ''],
] as const)('after a lost connection %s counts "%s" unread messages', async (name, count) => {
  const home = new Store()[name]
  // Without a token the poll would clear the interval and ask nothing.
  await storage.save(CONFIGS.QUILLON_TOKEN_KEY, 'token')
  vi.useFakeTimers()
  home.interval = setInterval(() => void home.getNotification(), 10_000)
  vi.mocked(ApiRequest)
    .mockRejectedValueOnce('Network Error')
    .mockResolvedValue({ success: true, data: { totalUnread: 3 } })
  // Covers two polls: the one at 10 s is rejected, the one at 20 s brings 3.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(String(home.totalNotiUnread)).toBe(count)
  home.end()
  vi.useRealTimers()
})
