// @vitest-environment happy-dom
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { transfer } from '@/platform/httpTransfer'

const service = createServer((request, response) => {
  // Cuts the connection before any status is sent, so the client sees an error and no answer.
  if (request.url === '/silent') return request.socket.destroy()
  // Announces nine bytes, sends four and never ends, which leaves the client waiting.
  if (request.url === '/stalled') return void response.writeHead(200, { 'Content-Length': 9 }).write('Half')
  // The colon inside `full: disk` checks that a header is split at its first colon only.
  response.writeHead(500, { 'X-Reason': 'full: disk', 'X-Try': '2' }).end('Lỗi')
})

beforeAll(async () => {
  await new Promise<void>((resolve) => service.listen(0, resolve))
  // Port 0 has the system pick a free one. With the page at that address, relative URLs reach the
  // service.
  Object.assign(window.location, { href: `http://localhost:${(service.address() as AddressInfo).port}/` })
})
afterAll(() => {
  vi.useRealTimers()
  // The stalled answer is still open and would keep `close` from finishing.
  service.closeAllConnections()
  service.close()
})

test('an answer of any status is a value; no answer is a failure', async () => {
  expect(await transfer({ method: 'GET', url: '/file' })).toMatchObject({
    status: 500,
    headers: { 'x-reason': 'full: disk', 'x-try': '2' },
    body: 'Lỗi',
  })
  await expect(transfer({ method: 'GET', url: '/silent' })).rejects.toThrow('Network Error')
})

test('a transfer fails once it has stood still for a minute, however long it takes in all', async () => {
  // Only the timeouts are faked; the exchange with the service runs for real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  let end: unknown
  const arrived = new Promise<number>((resolve) => {
    transfer({ method: 'GET', url: '/stalled', onReceived: resolve }).catch((error) => (end = error))
    vi.advanceTimersByTime(59_000)
  })
  expect(await arrived).toBe(4)
  // The four bytes came at 59 seconds and restarted the count. Another 59 seconds are still within
  // the minute; the one after them completes it.
  await vi.advanceTimersByTimeAsync(59_000)
  expect(end).toBeUndefined()
  await vi.advanceTimersByTimeAsync(1000)
  expect(end).toEqual(new Error('Network Error'))
})
