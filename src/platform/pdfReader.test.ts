/*
 * Checks that a failed load is dropped while a successful one is shared by later calls.
 */
import { expect, test, vi } from 'vitest'
import { loadPdfReader } from '@/platform/pdfReader.web'

test('a reader that did not come is asked for again, and then serves all files', async () => {
  const answers = ['onerror', 'onmessage'] as const
  const start = vi.fn(() => {
    const worker = { onerror: vi.fn(), onmessage: vi.fn(), addEventListener: vi.fn(), postMessage: vi.fn() }
    const answer = answers[start.mock.calls.length - 1]
    // The delay lets the code under test put its own handlers on the worker before one of them is
    // called.
    setTimeout(() => worker[answer]())
    return worker
  })
  vi.stubGlobal('Worker', start)
  await expect(loadPdfReader()).rejects.toBeUndefined()
  const reader = await loadPdfReader()
  expect(await loadPdfReader()).toBe(reader)
  expect(start).toHaveBeenCalledTimes(2)
})
