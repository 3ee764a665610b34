import { expect, test, vi } from 'vitest'
import { tellFailure } from '@/core/api/answers'
import { SessionEnded } from '@/core/session'
import { toasts } from '@/core/toasts'
import { isConnected } from '@/platform/network'

vi.mock('@/platform/network', () => ({ isConnected: vi.fn() }))

test.each([
  ['an answer that is none of the service’s', new Error('Lỗi hệ thống'), true, 'Lỗi hệ thống.'],
  ['a fault in the program', new TypeError('x is undefined'), true, expect.stringContaining('quản trị viên')],
  ['a lost connection, told by the request', 'Network Error', false, undefined],
  ['a session that is over, told once for all', new SessionEnded('Phiên đã hết hạn'), true, undefined],
])('tells the user of %s', async (_what, error, connected, text) => {
  toasts.hide()
  vi.mocked(isConnected).mockResolvedValue(connected)
  await tellFailure(error, 'test')
  expect(toasts.current?.text2).toEqual(text)
})
