import { serve } from '@hono/node-server'
import type { AddressInfo } from 'node:net'
import { beforeEach, expect, test } from 'vitest'

import { decodeReply } from '../src/core/api/reply'
import { createService } from './service'

const API = '/quillon-web-api/api'
let service: ReturnType<typeof createService>
beforeEach(() => {
  service = createService()
})

const call = async (path: string, body?: object, token = '', host: 'contract' | 'internal' = 'contract') => {
  const init = { method: body ? 'POST' : 'GET', body: JSON.stringify(body), headers: { Authorization: `Bearer ${token}` } }
  const response = await service[host].request(API + path, init)
  const text = await response.text()
  const envelope = JSON.parse(decodeReply(text, token))
  return { status: response.status, text, ...envelope, data: envelope.data && JSON.parse(envelope.data) }
}
const control = (path: string, body?: object) =>
  service.contract.request(`/_sandbox/${path}`, body && { method: 'POST', body: JSON.stringify(body) })

const signIn = async (username: string) => {
  const { data } = await call('/auth/request-ticket', { username, password: 'Parvela@123', deviceId: 'phone' })
  return (await call('/auth/verify-ticket', { authCode: data.authCode })).data
}

test('one token is good for both hosts, until it is revoked', async () => {
  const { token, fullName } = await signIn('editions')
  expect(fullName).toBe('Trần Quốc Bảo')
  const check = (host: 'contract' | 'internal') => call('/users/validate-password', { password: 'x' }, token, host)

  const reply = await check('contract')
  expect(reply).toMatchObject({ status: 200, success: true, data: false })
  expect(reply.text).toContain(btoa(token))
  expect(await check('internal')).toMatchObject({ status: 200, success: true })

  await control('revoke', { userName: 'editions' })
  expect(await check('internal')).toMatchObject({ status: 401, success: false })
  expect(await call('/common/app-param', { code: 'google.enable' }, token)).toMatchObject({ status: 200, success: true })
  expect((await signIn('editions')).token).toBeTruthy()
})

test('a wrong password is an answer, and counts until the next success', async () => {
  const refused = await call('/auth/request-ticket', { username: 'contract', password: 'x', deviceId: 'phone' })
  expect(refused).toMatchObject({ status: 200, success: false, message: expect.stringContaining('mật khẩu') })
  const headers = { 'X-Device-ID': 'phone' }
  const failures = async () => {
    const reply = await service.contract.request(`${API}/auth/login/fail-info`, { headers })
    return JSON.parse(decodeReply(await reply.text(), null)).data
  }
  expect(await failures()).toBe('1')
  await signIn('contract')
  expect(await failures()).toBe('0')
})

test('a test chooses the next answers, sees the calls, and resets', async () => {
  const ask = () => call('/common/app-param', { code: 'google.enable' })
  await control('next', { path: 'app-param', times: 2, code: '0x00123', message: 'Không được' })
  await control('next', { path: 'app-param', data: { value: 'mới' } })
  await control('next', { path: 'app-param', status: 500, raw: btoa('{"success":false}') })
  expect(await ask()).toMatchObject({ success: false, code: '0x00123', message: 'Không được' })
  expect(await ask()).toMatchObject({ success: false })
  expect(await ask()).toMatchObject({ success: true, data: { value: 'mới' } })
  expect(await ask()).toMatchObject({ status: 500, success: false })
  expect(await ask()).toMatchObject({ success: true, data: { value: 'true' } })

  const calls = await (await control('calls')).json()
  expect(calls).toHaveLength(5)
  expect(calls[0]).toMatchObject({ method: 'POST', path: `${API}/common/app-param`, body: { code: 'google.enable' } })
  await control('next', { path: 'app-param', status: 401 })
  await control('reset', {})
  expect(await (await control('calls')).json()).toEqual([])
  expect(await ask()).toMatchObject({ status: 200 })
})

test('the line can drop before or amid an answer', async () => {
  const server = serve({ fetch: service.contract.fetch, port: 0 })
  await new Promise(listening => server.once('listening', listening))
  const ask = () =>
    fetch(`http://localhost:${(server.address() as AddressInfo).port}${API}/file/load-common-password`).then(it => it.text())
  await control('next', { path: 'common-password', drop: true })
  await control('next', { path: 'common-password', drop: 0.4 })
  await expect(ask()).rejects.toThrow()
  await expect(ask()).rejects.toThrow()
  expect(await ask()).toBeTruthy()
  server.close()
})
