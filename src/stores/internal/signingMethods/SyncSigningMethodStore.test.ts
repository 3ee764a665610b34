/*
 * Runs a whole renewal against a stubbed service, once for each failing answer, and checks what
 * handleUpdate returns and which toast the user is left with. A lost answer to the resave counts
 * as perhaps done; a refusal or a lost certificate search does not.
 */
import { expect, it } from 'vitest'
import { LOST, refused, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { SyncSigningMethodStore } from '@/stores/internal/signingMethods/SyncSigningMethodStore'
import type { RenewedMethod } from '@/stores/internal/signingMethods/types'

const method = { id: 1, idDetail: 2, serialNumber: 'S1', activeDate: '2026-01-01', expireDate: '2027-01-01' }

it.each([
  ['resave-veluna', LOST, true, { type: 'info', text2: expect.stringContaining('Chưa rõ kết quả') }],
  ['resave-veluna', refused('Bận'), false, { type: 'error', text2: 'Bận.' }],
  ['get-cert-cloud-ca', LOST, false, { type: 'error' }],
])('%s gets %o as its answer', async (path, answer, isPerhapsDone, toast) => {
  const found = [{ serialNumber: 'S1', certificates: ['raw'] }]
  // The tested path comes last, so in the third case LOST replaces the certificates found.
  serve({ '/view/': method, 'get-cert-cloud-ca': found, [path]: answer })
  const form = new SyncSigningMethodStore(new Store(), method as unknown as RenewedMethod, 2)
  expect(await form.handleUpdate()).toBe(isPerhapsDone)
  expect(toasts.current).toMatchObject(toast)
})
