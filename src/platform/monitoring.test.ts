/*
 * Checks what reaches the log: credentials are masked, a long text does not stall it, and objects
 * and errors become readable. The tests share one list of lines, so those that look into it read
 * the latest.
 */
import { expect, test } from 'vitest'
import { logEntries, logError } from '@/platform/monitoring'

// The second text holds an escaped quote, so the masking has to run on to the closing one.
test.each([
  ['Authorization: Bearer abc.def-123, Platform: android', 'Authorization: ***, Platform: android'],
  [
    '{"username":"lan","newPassword":"two words \\" x","code":"0x00111"}',
    '{"username":"lan","newPassword":***,"code":"0x00111"}',
  ],
  ['GET /reset?access_token=abc&id=7', 'GET /reset?access_token=***&id=7'],
  ['otpCode=123456 shipping: late', 'otpCode=*** shipping: late'],
  ['sent eyJhbGciOi.eyJzdWIi.c2ln to the service', 'sent *** to the service'],
])('the log keeps %s without the secret', (text, kept) => {
  logError(text)
  expect(logEntries().at(-1)?.text).toBe(kept)
})

test('a long text, such as a file, is written down at once', () => {
  const start = Date.now()
  logError('a'.repeat(100_000))
  expect(Date.now() - start).toBeLessThan(20_000)
})

test('an object and an error are told with what they hold', () => {
  logError({ status: 500, token: 'abc' }, 'sign in')
  expect(logEntries().at(-1)?.text).toBe('sign in {"status":500,"token":***}')
  logError(new Error('Network Error'))
  expect(logEntries().at(-1)?.text).toContain('Error: Network Error')
})
