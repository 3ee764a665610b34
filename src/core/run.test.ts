/*
 * Checks on a fake clock that a run ends only once and that its end settles whatever still waits.
 */
import { expect, it, vi } from 'vitest'
import { Run } from '@/core/run'

it('ends once, whatever comes after: no pause runs out, no request goes on', async () => {
  vi.useFakeTimers()
  const ended = vi.fn()
  const run = new Run({ contractId: '7' }, ended)
  const short = run.pause(100)
  const long = run.pause(5000)
  await vi.advanceTimersByTimeAsync(100)
  expect(await short).toBe(true)

  run.finish('refused')
  run.finish('done')
  expect(ended.mock.calls).toEqual([['refused']])
  expect(await long).toBe(false)
  // A pause begun after the end answers at once, without the clock moving on.
  expect(await run.pause(10)).toBe(false)
  expect(run.requests.signal.aborted).toBe(true)
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
})
