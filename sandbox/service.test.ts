/*
 * Checks the frame around the features: sessions, forced answers, recorded calls, dropped lines,
 * and who may use the controls. A new client is made before each test. The test of dropped lines
 * starts a real server, since only a socket can break, and the last one calls the host directly to
 * choose its headers.
 */
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { beforeEach, expect, test } from 'vitest'

import { accounts, PASSWORD } from './records/accounts'
import { createService, type HostName } from './service'
import { newClient } from './testClient'

let client: ReturnType<typeof newClient>
beforeEach(() => {
  client = newClient()
})

test('every account has a name and a number of its own', () => {
  for (const field of ['userName', 'userId'] as const) {
    const values = accounts().map((it) => it[field])
    // A `Set` keeps the first of equal values in their order, so the lists match only when nothing
    // occurs twice.
    expect([...new Set(values)]).toEqual(values)
  }
})

test('a token is good at the host that gave it, until it is revoked', async () => {
  const { token, fullName } = await client.signIn('editions')
  expect(fullName).toBe('Trần Quốc Bảo')
  const check = (host: HostName) => client.call('/users/validate-password', { currentPassword: PASSWORD }, host)

  const reply = await check('contract')
  expect(reply).toMatchObject({ status: 200, success: true })
  expect(reply.text).toContain(btoa(token))
  // The call to the internal host doesn't use this answer up: a token of the other host is refused
  // before forced answers are looked at. So it is still there for the contract host.
  await client.control('next', { path: 'validate-password', data: 'chosen' })
  expect(await check('internal')).toMatchObject({ status: 401, success: false })
  expect(await check('contract')).toMatchObject({ data: 'chosen' })

  await client.control('revoke', { userName: 'editions' })
  expect(await check('contract')).toMatchObject({ status: 401, success: false })
  expect(await client.call('/common/app-param', { code: 'google.enable' })).toMatchObject({
    status: 200,
    success: true,
  })
  await client.signIn('editions', 'internal')
  expect(await check('internal')).toMatchObject({ status: 200 })
})

test('a wrong password is an answer, and counts until the next success', async () => {
  const refused = await client.call('/auth/request-ticket', { username: 'contract', password: 'x', deviceId: 'phone' })
  expect(refused).toMatchObject({ status: 200, success: false, message: expect.stringContaining('mật khẩu') })
  expect((await client.call('/auth/login/fail-info')).data).toBe(1)
  await client.signIn('contract')
  expect((await client.call('/auth/login/fail-info')).data).toBe(0)
})

test('a test chooses the next answers, sees the calls, and resets', async () => {
  const ask = () => client.call('/common/app-param', { code: 'google.enable' })
  const next = (answer: object) => client.control('next', { path: 'app-param', ...answer })
  // Answers that fit are used in the order they were given, each until its `times` runs out: two
  // refusals, the data, the 500, and the fifth call reaches the feature.
  await next({ times: 2, code: '0x00123', message: 'Không được' })
  await next({ data: { value: 'mới' } })
  await next({ status: 500, raw: btoa('{"success":false}') })
  expect(await ask()).toMatchObject({ success: false, code: '0x00123', message: 'Không được' })
  expect(await ask()).toMatchObject({ success: false })
  expect(await ask()).toMatchObject({ success: true, data: { value: 'mới' } })
  expect(await ask()).toMatchObject({ status: 500, success: false })
  expect(await ask()).toMatchObject({ success: true, data: { value: 'true' } })

  const calls = async () => (await client.control('calls')).json()
  // Calls with a forced answer are recorded too, those to the controls are not.
  expect(await calls()).toHaveLength(5)
  expect((await calls())[0]).toMatchObject({ method: 'POST', body: { code: 'google.enable' } })
  // Still unused when the reset comes; if it survived that, the last `ask` would get 401.
  await next({ status: 401 })
  await client.control('reset', {})
  expect(await calls()).toEqual([])
  expect(await ask()).toMatchObject({ status: 200 })
})

test('the line can drop before or amid an answer', async () => {
  const server = serve({ fetch: client.service.contract.fetch, port: 0 })
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise((listening) => server.once('listening', listening))
  const { port } = server.address() as AddressInfo
  const ask = async () => (await fetch(`http://localhost:${port}/quillon-web-api/api/file/load-common-password`)).text()
  await client.control('next', { path: 'common-password', drop: true })
  // Of 20 pieces 8 go out (20 × 0.4) before the socket is destroyed. The headers have arrived by
  // then, so it is reading the text that fails, not `fetch`.
  await client.control('next', { path: 'common-password', drop: 0.4 })
  await expect(ask()).rejects.toThrow()
  await expect(ask()).rejects.toThrow()
  expect(await ask()).toBeTruthy()
  server.close()
})

test.each([
  ['a tool', {}, 200],
  ['its own page', { Origin: 'http://localhost', 'Sec-Fetch-Site': 'same-origin' }, 200],
  ['a page of another site', { Origin: 'https://evil.example', 'Sec-Fetch-Site': 'cross-site' }, 403],
  ['a picture in a page of another site', { 'Sec-Fetch-Site': 'cross-site' }, 403],
  ['a page on another port', { Origin: 'http://localhost:3000', 'Sec-Fetch-Site': 'same-site' }, 403],
])('%s that asks what was typed', async (_, headers, status) => {
  const { contract } = createService()
  expect((await contract.request('/_sandbox/calls', { headers })).status).toBe(status)
  // The host name is checked by itself, so even headers that pass above are refused under another
  // name.
  expect((await contract.request('http://evil.example/_sandbox/calls', { headers })).status).toBe(403)
})
