/*
 * Checks how the unread poll of the home stores copes with a lost connection and with an answer
 * that arrives after its session has ended.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { hold, inTurn, LOST, requests, serve } from '@/core/api/testService'
import { CONFIGS } from '@/core/config'
import { storage } from '@/core/storage'
import { Store } from '@/core/store'

afterEach(() => void vi.useRealTimers())

it.each([
  ['mainStore', '3'],
  ['mainContractStoreInternal', ''],
] as const)('after a lost connection %s counts "%s" unread messages', async (name, count) => {
  const home = new Store()[name]
  await storage.save(CONFIGS.QUILLON_TOKEN_KEY, 'token')
  vi.useFakeTimers()
  home.interval = setInterval(() => void home.getNotification(), 10_000)
  serve({ '': inTurn(LOST, { totalUnread: 3 }) })
  // Two polls fit into this time: the first is lost, the second is answered with 3.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(String(home.totalNotiUnread)).toBe(count)
  home.end()
})

it('a late answer to the last session leaves the count of this one alone', async () => {
  const { mainContractStoreInternal: home } = new Store()
  await storage.save(CONFIGS.QUILLON_TOKEN_KEY, 'token')
  serve()
  const answer = hold('')
  const late = home.getNotification()
  // The request must be out before end, or getNotification would stop after reading the token.
  await vi.waitFor(() => expect(requests()).toHaveLength(1))
  home.end()

  vi.useFakeTimers()
  const poll = vi.fn()
  home.interval = setInterval(() => void poll(), 10_000)
  answer(LOST)
  await late
  await vi.advanceTimersByTimeAsync(10_000)
  // The late failure must not have stopped the new session's interval.
  expect(poll).toHaveBeenCalledOnce()
  home.end()
})
