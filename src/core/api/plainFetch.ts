import { decodeReply } from '@/core/api/reply'

/**
 * One request exactly as given: no header, token or time-out is added, and a 401 does not end the session. Everything
 * else goes through `ApiRequest`.
 */
export const callApi = (url: string, method: string, body: BodyInit | null, headers: Record<string, string>) =>
  fetch(url, { method, body, headers })

/** Unwraps the text of a reply that may hold the caller's token. `data` stays JSON text. */
export const replaceToken = (token: string, text: string) =>
  JSON.parse(decodeReply(text, token)) as { success: boolean; code: string; message: string; data: string | null }
