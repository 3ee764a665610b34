/*
 * Wraps one XMLHttpRequest in a promise that resolves with any answer, whatever its status, and
 * rejects with "Network Error" or "Aborted". Progress in either direction restarts the standstill
 * watch, which gives up the request when nothing moves.
 */
import type { TransferReply } from '@/platform/files.types'
import { watchStandstill } from '@/platform/standstill'

type Progress = (transferred: number, total: number) => void

type Request = {
  method: string
  url: string
  headers?: Record<string, string>
  body?: XMLHttpRequestBodyInit | null
  responseType?: 'text' | 'blob'
  onSent?: Progress
  onReceived?: Progress
  signal?: AbortSignal
}

/**
 * `X-Reason: full: disk` becomes `x-reason` with `full: disk`, since a name holds no colon. The
 * dot doesn't match a carriage return, so line ends stay out of the values.
 */
const headersOf = (lines: string) =>
  Object.fromEntries([...lines.matchAll(/^([^:\s]+): *(.*)$/gm)].map(([, name, value]) => [name.toLowerCase(), value]))

/** A request that tells its progress and can carry files of the phone; `fetch` does neither there. */
export const transfer = <T = string>({ method, url, headers = {}, body, responseType = 'text', ...rest }: Request) =>
  new Promise<TransferReply & { body: T }>((resolve, reject) => {
    const { onSent, onReceived, signal } = rest
    // A signal that has already fired sends no further event, so the listener below would miss it.
    if (signal?.aborted) return reject(new Error('Aborted'))

    const request = new XMLHttpRequest()
    request.open(method, url)
    request.responseType = responseType
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value))

    const standstill = watchStandstill(() => {
      // Must come before `abort`, whose own event rejects with "Aborted": the first rejection
      // counts.
      reject(new Error('Network Error'))
      request.abort()
    })
    const report = (progress?: Progress) => (event: ProgressEvent) => {
      // Counts as movement even when the size is unknown and no progress can be reported.
      standstill.moved()
      if (event.lengthComputable) progress?.(event.loaded, event.total)
    }
    request.upload.onprogress = report(onSent)
    request.onprogress = report(onReceived)
    request.onload = () =>
      resolve({ status: request.status, headers: headersOf(request.getAllResponseHeaders()), body: request.response })
    request.onerror = () => reject(new Error('Network Error'))
    request.onabort = () => reject(new Error('Aborted'))
    // Follows success, error and abort alike, so the watch doesn't outlive the request.
    request.onloadend = standstill.stop
    signal?.addEventListener('abort', () => request.abort())
    request.send(body)
  })
