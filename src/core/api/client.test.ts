// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest, ApiRequestNoneEncode, callApi, NETWORK_ERROR } from '@/core/api/client'
import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { DialogService } from '@/core/dialogs'
import { storage } from '@/core/storage'
import { keyValue } from '@/platform/keyValue'
import { endSession, expireSession, SessionEnded } from '@/core/session'

vi.mock('@/core/session', async (original) => ({
  ...(await original<typeof import('@/core/session')>()),
  endSession: vi.fn(),
  expireSession: vi.fn(() => storage.remove('QUILLON_TOKEN_KEY')),
}))

const TOKEN = 'mã-phiên-1'
const TOKEN_BASE64 = Buffer.from(TOKEN).toString('base64')
const URL = AuthApis.getInfomationAcceptSign(7)

const fetched = vi.fn<typeof fetch>()
const base64 = (text: string) => Buffer.from(text).toString('base64')
const wrapped = (envelope: object) => base64(JSON.stringify(envelope))
const answer = (body: string, status = 200) => fetched.mockImplementation(async () => new Response(body, { status }))
const sentHeaders = () => new Headers(fetched.mock.lastCall?.[1]?.headers)

beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  await storage.save('QUILLON_TOKEN_KEY', TOKEN)
  answer(wrapped({ success: true, data: '{"name":"Hợp đồng"}' }))
})

afterEach(() => {
  vi.unstubAllGlobals()
  localStorage.clear()
})

it.each([
  [AuthApis.requestTicket, true],
  [AuthApis.ChangePasswordFirstTime, true],
  [`${AuthApis.SEARCH_SIGN_MANAGER}login`, true],
  [`${AuthApis.filterCustomer}%2Fbio%2FloginBio`, true],
  [`${AuthApis.checkFailInfo}?username=an`, false],
  [AuthApis.loginWithGoogle, false],
  [AuthApisInternal.loginSSo, false],
  [AuthApisInternal.loginWithBiometrics, false],
])('%s carries the token: %s', async (url, carried) => {
  await callApi(url, 'POST', {})
  expect(sentHeaders().has('Authorization')).toBe(carried)
})

it('lets the caller replace standard headers, but neither the token nor those of the device', async () => {
  await keyValue.setItem('defaultLanguage', 'es')
  await callApi(URL, 'POST', 'a=1', { 'Content-Type': 'text/plain', Authorization: 'mine', 'X-OS': 'mine' })
  const headers = sentHeaders()
  expect(headers.get('Accept-Language')).toBe('es')
  expect(headers.get('Content-Type')).toBe('text/plain')
  expect(headers.get('Authorization')).toContain('Bearer ')
  expect(headers.get('X-OS')).toBe('android')
})

it('sends records as JSON, texts and forms as they are, and nothing with a GET', async () => {
  const form = new FormData()
  const cases: [string, unknown, unknown][] = [
    ['POST', { id: 1 }, '{"id":1}'],
    ['POST', '{"id":1}', '{"id":1}'],
    ['POST', form, form],
    ['get', { id: 1 }, undefined],
  ]
  for (const [method, body, sent] of cases) {
    await callApi(URL, method, body)
    expect(fetched.mock.lastCall?.[1]?.body).toBe(sent)
  }
  await callApi(URL, 'POST', form, { 'Content-Type': 'multipart/form-data' })
  expect(sentHeaders().has('Content-Type')).toBe(false)
})

it('adds query parameters to the address, whatever they hold', async () => {
  await callApi(`${URL}?a=1`, 'GET', null, null, null, true, null, { q: 'số & chữ', none: undefined })
  expect(fetched.mock.lastCall?.[0]).toBe(`${URL}?a=1&q=${encodeURIComponent('số & chữ')}`)
})

it('unwraps a reply with the token inside and noise before the record', async () => {
  const plain = base64('..' + JSON.stringify({ success: true, data: '{"name":"Hợp đồng"}' }))
  answer(plain.slice(0, 8) + TOKEN_BASE64 + plain.slice(8))
  expect(await ApiRequest(URL)).toEqual({ success: true, data: { name: 'Hợp đồng' } })
})

it('gives refusals as they came, and the whole record where callers judge it themselves', async () => {
  const refusal = { success: false, code: '0x00123', message: 'Không có quyền', data: '{"a":1}' }
  answer(wrapped(refusal))
  expect(await ApiRequest(URL)).toEqual(refusal)
  expect(await ApiRequest(AuthApis.updateContract, 'POST', {})).toEqual({ success: true, data: refusal })
  expect(await ApiRequestNoneEncode(AuthApis.createContract, 'POST', {})).toEqual({ success: true, data: refusal })

  answer(wrapped({ success: true, data: '' }))
  expect(await ApiRequest(URL)).toEqual({ success: true, data: null })
})

it.each(['', '<html>Bad gateway</html>', base64('no record')])(
  'fails with an error when the reply is %j',
  async (body) => {
    answer(body, 502)
    await expect(ApiRequest(URL)).rejects.toBeInstanceOf(Error)
  },
)

it.each([
  ['the codes of an end', wrapped({ success: false, code: '0x00111', message: 'Phiên đã hết hạn' }), 200, endSession],
  ['a 401', '', 401, expireSession],
])('%s ends the session, but not by an answer to an earlier one', async (_, body, status, end) => {
  answer(body, status)
  await expect(ApiRequest(URL)).rejects.toBeInstanceOf(SessionEnded)
  expect(end).toHaveBeenCalledOnce()

  fetched.mockImplementation(async () => {
    await storage.save('QUILLON_TOKEN_KEY', 'next session')
    return new Response(body, { status })
  })
  await storage.save('QUILLON_TOKEN_KEY', TOKEN)
  await expect(ApiRequest(URL)).rejects.toBeInstanceOf(SessionEnded)
  expect(end).toHaveBeenCalledOnce()
})

it.each([
  ['createContract', ApiRequestNoneEncode, AuthApis.createContract],
  ['updateContract', ApiRequest, AuthApis.updateContract],
])('%s ends the session too, though its caller reads the record', async (_, request, url) => {
  answer(wrapped({ success: false, code: '0x00111', message: 'Phiên đã hết hạn' }))
  await expect(request(url, 'POST', {})).rejects.toBeInstanceOf(SessionEnded)
  expect(endSession).toHaveBeenCalledOnce()
})

it('takes a refused check of a certificate or a number as an answer', async () => {
  for (const [code, status] of [['1', 401] as const, ['0x00111', 200] as const]) {
    answer(wrapped({ success: false, code, message: 'Từ chối' }), status)
    expect(await ApiRequest(AuthApis.verifyLogWithCTS, 'POST', {})).toMatchObject({ success: false, code })
  }
  for (const url of [AuthApisInternal.checkSyncVeluna, AuthApisInternal.checkContractNumber])
    expect(await ApiRequest(url, 'POST', {})).toMatchObject({ code: '0x00111' })
})

it('drops what comes for the user who has left', async () => {
  fetched.mockImplementation(async () => {
    await storage.save('QUILLON_TOKEN_KEY', 'next session')
    return new Response(wrapped({ success: true, data: '{"name":"Của người trước"}' }))
  })
  for (const request of [ApiRequest, ApiRequestNoneEncode]) {
    await storage.save('QUILLON_TOKEN_KEY', TOKEN)
    await expect(request(URL)).rejects.toBeInstanceOf(SessionEnded)
  }
})

it('fails with the bare text when no answer comes, and tells when the device is offline', async () => {
  const shown = vi.spyOn(DialogService, 'show')
  fetched.mockRejectedValue(new TypeError('Failed to fetch'))
  await expect(ApiRequest(URL)).rejects.toBe(NETWORK_ERROR)
  expect(shown).not.toHaveBeenCalled()

  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  await expect(ApiRequest(URL, 'GET', null, null, null, false)).rejects.toBe(NETWORK_ERROR)
  expect(shown).not.toHaveBeenCalled()
  await expect(ApiRequest(URL)).rejects.toBe(NETWORK_ERROR)
  await vi.waitFor(() => expect(shown).toHaveBeenCalledOnce())
})

const neverAnswers = () =>
  fetched.mockImplementation(
    (_url, options) => new Promise((_resolve, reject) => options?.signal?.addEventListener('abort', reject)),
  )

it('gives up after the time-out, or when the caller cancels', async () => {
  neverAnswers()
  await expect(ApiRequest(URL, 'GET', null, null, 0.01)).rejects.toBe(NETWORK_ERROR)

  const controller = new AbortController()
  const cancelled = ApiRequest(URL, 'GET', null, null, null, true, controller)
  await vi.waitFor(() => expect(fetched).toHaveBeenCalledTimes(2))
  controller.abort()
  await expect(cancelled).rejects.toBe(NETWORK_ERROR)
})

it.each([
  ['GET', undefined, 60],
  ['POST', undefined, 60],
  ['POST', 0, Infinity],
  ['GET', null, Infinity],
])('a %s with the limit %s ends after %s s', async (method, limit, seconds) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  neverAnswers()
  const ended = vi.fn()
  callApi(URL, method, null, null, limit).catch(ended)
  await vi.waitFor(() => expect(fetched).toHaveBeenCalled())
  const longest = Math.min(seconds, 3600) * 1000
  await vi.advanceTimersByTimeAsync(longest - 1000)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  expect(ended).toHaveBeenCalledTimes(seconds === Infinity ? 0 : 1)
  vi.useRealTimers()
})
