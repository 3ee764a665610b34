/**
 * The service in tests of stores and screens, which ask the real one until `serve` is called:
 *
 *   serve({ 'contract/detail': { id: 5 }, 'sign/done': refused('Bận') }), and later answers['sign/done'] = LOST
 *   const answer = hold('get-comment'), and later answer([])
 *   expect(sent('sign/done')).toEqual([{ contractId: 5 }])
 */
import { vi } from 'vitest'
import { ApiRequest, NETWORK_ERROR } from '@/core/api/client'

/** A connection that is lost. */
export const LOST = NETWORK_ERROR

export const refused = (message: string, code = '7') => ({ success: false, code, message })

/**
 * By parts of addresses, of which the longest counts; '' stands for all others, and what isn't named is granted. An
 * answer is data, a whole reply, `LOST`, an error, or a function that makes one of these from the body and the address.
 */
export let answers: Record<string, unknown> = {}

/** One answer after the other; the last one stays. */
export const inTurn =
  (...all: unknown[]) =>
  () =>
    all.length > 1 ? all.shift() : all[0]

/** Keeps whoever asks there waiting. Gives what sends the answer. */
export const hold = (part: string) => {
  let send = (_?: unknown) => {}
  answers[part] = new Promise((resolve) => (send = resolve))
  return send
}

const reply = async (url: string, _method?: string, body?: unknown) => {
  const [part] = Object.keys(answers)
    .filter((it) => url.includes(it))
    .sort((one, other) => other.length - one.length)
  const given = answers[part]
  const answer = await (typeof given === 'function' ? given(body, url) : given)
  if (answer === LOST || answer instanceof Error) throw answer
  const isReply = typeof answer === 'object' && answer !== null && 'success' in answer
  return (isReply ? answer : { success: true, data: answer ?? null }) as never
}

/** Answers so from now on, and forgets what was sent before. */
export const serve = (given: typeof answers = {}) => {
  answers = given
  vi.mocked(ApiRequest).mockReset().mockImplementation(reply)
}

/** The requests to addresses with this part: their paths, and what was sent. */
export const requests = (part = '') =>
  vi
    .mocked(ApiRequest)
    .mock.calls.filter(([url]) => url.includes(part))
    .map(([url, , body]) => [url.replace(/.*\/api/, ''), ...(body ? [body] : [])])

/** What was sent to the addresses with this part. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export const sent = (part: string): any[] => requests(part).map(([, body]) => body)
