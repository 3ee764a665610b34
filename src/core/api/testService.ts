import { vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'

/** A connection that is lost. */
export const LOST = 'Network Error'

export const refused = (message: string, code = '7') => ({ success: false, code, message })

/**
 * The service for tests of stores, in files that mock `ApiRequest`. `answers` goes by parts of addresses: data, a whole
 * reply, `LOST`, an error, or the promise of one. What it doesn't name is granted.
 */
export const serve = (answers: () => Record<string, unknown>, granted: unknown = null) =>
  vi
    .mocked(ApiRequest)
    .mockReset()
    .mockImplementation(async (url) => {
      const part = Object.keys(answers()).find((it) => url.includes(it))
      const answer = await (part === undefined ? granted : answers()[part])
      if (answer === LOST || answer instanceof Error) throw answer
      const isReply = typeof answer === 'object' && answer !== null && 'success' in answer
      return (isReply ? answer : { success: true, data: answer ?? null }) as never
    })

/** What was sent to the addresses with this part. */
export const sent = (part: string) =>
  vi
    .mocked(ApiRequest)
    .mock.calls.filter(([url]) => url.includes(part))
    .map(([, , body]) => body as Record<string, unknown>)
