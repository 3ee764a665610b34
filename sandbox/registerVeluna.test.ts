/*
 * Takes one order from its creation to the finished certificate through the service's own calls,
 * with steps tried too early or with wrong data on the way. The service moves an order on only
 * when it is read after enough time, so the test shifts the clock and then asks for the status.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

import { newClient } from './testClient'

// Only the clock is faked. It stands still between shifts, so the result doesn't depend on how
// fast the test runs, while real timers go on working.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

test('an order goes its way in time, and each step needs the one before', async () => {
  const client = newClient()
  await client.signIn('person')
  const call = (name: string, body = {}) => client.call(`/register/veluna/${name}`, body)
  const status = async () => (await call('get-status-veluna-register')).data.status
  // Two seconds are more than the 1500 ms that the service takes for a step.
  const later = () => vi.setSystemTime(Date.now() + 2000)

  const { data: profile } = await client.call('/enterprises/1003')
  const [front, back] = profile.attachments
  // Both ways to hand in a picture: by the id of a stored attachment, and as Base64.
  const customerFile = [{ idAttachment: front.id }, { idAttachment: back.id }, { fileType: 85, fileBase64: 'UE5H' }]
  const orderDTO = {
    customer: { sex: 'NAM', listCustIdentity: [{}] },
    customerFile,
    productOrderItem: [{ productOffering: { id: 7001 } }],
  }
  const created = await call('create-or-validate-order', { orderDTO })
  const orderId = created.data._return.description
  expect((await call('create-or-validate-order', { orderDTO })).data._return.success).toBe('false')
  expect(await status()).toBe('NEW')
  expect((await call('accept-sign', { metadata: '123456' })).success).toBe(false)

  later()
  expect(await status()).toBe('WAIT_SIGN')
  const { metadata } = (await call('get-status-veluna-register')).data
  // Parsed twice, because `fileInfo` is JSON text inside the JSON text of `metadata`.
  const { path } = JSON.parse(JSON.parse(metadata).customerFile[2].fileInfo)
  const picture = await client.call(`/integration-internal/get-file-register-veluna?path=${encodeURIComponent(path)}`)
  expect(picture.data.fileData).toBe('UE5H')
  // A wrong code leaves the order where it is, so the right one still works next.
  expect((await call('accept-sign', { metadata: '000000' })).data.error).toBe('40001')
  await call('accept-sign', { metadata: '123456' })
  later()
  expect(await status()).toBe('WAIT_HAND_OVER')
  const { bpId } = (await call('get-details-order')).data._return
  expect((await call('approved-hand-over', { processId: orderId, bpId: 'other' })).success).toBe(false)
  await call('approved-hand-over', { processId: orderId, bpId })
  later()
  // This read is also what adds the certificate that is looked up below.
  expect(await status()).toBe('DONE')
  const account = { cloudCaUsername: profile.certificateNo, providerName: 'VELUNA' }
  const { data } = await client.call('/digital-certificate/get-cert-cloud-ca', account)
  expect(data).toMatchObject([{ certificateName: 'Đinh Hoài Nam', isUsed: false }])
})
