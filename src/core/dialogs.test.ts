/*
 * Drives the busy overlay by hand: each `busy` call runs its work at once, so the resolvers queue
 * in `ends` in call order.
 */
import { expect, it } from 'vitest'
import { busy, globalLoading } from '@/core/dialogs'

it('stays busy until the last work has ended, or the user has left', async () => {
  const ends: (() => void)[] = []
  const work = () => busy(() => new Promise<void>((end) => ends.push(end)))
  const [first, second] = [work(), work()]
  ends[0]()
  await first
  expect(globalLoading.isShown).toBe(true)
  ends[1]()
  await second
  expect(globalLoading.isShown).toBe(false)

  // The late end of `left` finds its entry already cleared, so `next` still counts.
  const left = work()
  globalLoading.clear()
  expect(globalLoading.isShown).toBe(false)
  const next = work()
  ends[2]()
  await left
  expect(globalLoading.isShown).toBe(true)
  ends[3]()
  await next
})
