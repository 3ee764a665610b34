/*
 * Checks how replies and failures of the service reach callers and the user: which errors end in a
 * toast, how `null` is turned into missing values and back, and which time limit goes with a
 * request.
 */
import { expect, test, vi } from 'vitest'
import { answered, ask, needed, submit, tellFailure } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import { readParameter } from '@/core/api/parameters'
import { serve } from '@/core/api/testService'
import { nothingAsNull } from '@/core/nulls'
import { SessionEnded } from '@/core/session'
import { toasts } from '@/core/toasts'
import { isConnected } from '@/platform/network'

vi.mock('@/platform/network', () => ({ isConnected: vi.fn() }))

// The last two rows expect no toast for different reasons: one is offline, the other is online but
// holds a `SessionEnded`.
test.each([
  ['an answer that is none of the service’s', new Error('Lỗi hệ thống'), true, 'Lỗi hệ thống.'],
  ['a fault in the program', new TypeError('x is undefined'), true, expect.stringContaining('quản trị viên')],
  ['a lost connection, told by the request', 'Network Error', false, undefined],
  ['a session that is over, told once for all', new SessionEnded('Phiên đã hết hạn'), true, undefined],
])('tells the user of %s', async (_what, error, connected, text) => {
  // The toast outlives a row, so the text of the row before would fail those that expect none.
  toasts.hide()
  vi.mocked(isConnected).mockResolvedValue(connected)
  await tellFailure(error, 'test')
  expect(toasts.current?.text2).toEqual(text)
})

// A `null` among plain values keeps its place as undefined, but one among records is dropped, as
// in `rows`. The 0 in `signed` stays.
test('what comes as null is missing, for a default to stand in, and goes back as it came', async () => {
  const came = { name: null, rows: [null, { cells: [null, 'a'], files: [null], size: null }], flow: null, signed: 0 }
  serve({ record: came, empty: null })
  const record = needed(await answered(ask<object>('record')))
  expect(record).toEqual({ rows: [{ cells: [undefined, 'a'], files: [] }], signed: 0 })
  expect(nothingAsNull(record)).toEqual({ ...came, rows: [{ cells: [null, 'a'], files: [], size: null }] })
  expect((await ask('empty')).data).toBeUndefined()
})

// The fifth argument is the limit in seconds; undefined leaves it to the client.
test('only what the service changes is waited for for long', async () => {
  serve()
  await ask('list', { body: {} })
  await submit('list', { body: {} })
  await submit('list', { body: {}, seconds: 5 })
  await readParameter('google.enable')
  expect(vi.mocked(ApiRequest).mock.calls.map((call) => call[4])).toEqual([undefined, 180, 5, 10])
})
