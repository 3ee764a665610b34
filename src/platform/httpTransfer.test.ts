// @vitest-environment happy-dom
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { transfer } from '@/platform/httpTransfer'

const service = createServer((request, response) => {
  if (request.url === '/silent') return request.socket.destroy()
  response.writeHead(500, { 'X-Reason': 'full: disk', 'X-Try': '2' }).end('Lỗi')
})

beforeAll(async () => {
  await new Promise<void>((resolve) => service.listen(0, resolve))
  Object.assign(window.location, { href: `http://localhost:${(service.address() as AddressInfo).port}/` })
})
afterAll(() => void service.close())

test('an answer of any status is a value; no answer is a failure', async () => {
  expect(await transfer({ method: 'GET', url: '/file' })).toMatchObject({
    status: 500,
    headers: { 'x-reason': 'full: disk', 'x-try': '2' },
    body: 'Lỗi',
  })
  await expect(transfer({ method: 'GET', url: '/silent' })).rejects.toThrow('Network Error')
})
