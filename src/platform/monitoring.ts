import { keyValue } from '@/platform/keyValue'
import { newUuid } from '@/platform/uuid'

/** A measured piece of work. */
export type Trace = { putAttribute: (name: string, value: string) => void; stop: () => Promise<void> }

export type LogEntry = { time: number; text: string }

const KEPT_LINES = 200
const INSTANCE_KEY = 'appInstance'

const lines: LogEntry[] = []

/** What a telling name stands before: `"newPassword": "…"`, `access_token=…`, `Authorization: Bearer …`. */
const NAMED_SECRET =
  /((?:passw|passcode|\bpin\b|otp|token|secret|captcha|credential|authorization)\w*["']?\s*[:=]\s*)("(?:[^"\\]|\\.)*"|(?:(?:bearer|basic)\s+)?[^\s,;&}]+)/gi
const BARE_TOKEN = /\bbearer\s+[^\s"',;&}]+|\beyJ[\w-]+\.[\w-]+\.[\w-]*/gi

const withoutSecrets = (text: string) => text.replace(NAMED_SECRET, '$1***').replace(BARE_TOKEN, '***')

const describe = (error: unknown) => {
  if (error instanceof Error) return error.stack ?? `${error.name}: ${error.message}`
  return typeof error === 'string' ? error : (JSON.stringify(error) ?? String(error))
}

/** A line of the log, without the credentials in it. */
export const logLine = (text: string) => {
  const entry = { time: Date.now(), text: withoutSecrets(text) }
  lines.push(entry)
  if (lines.length > KEPT_LINES) lines.shift()
  if (__DEV__) console.log(entry.text)
}

export const logError = (error: unknown, context = '') => logLine(`${context} ${describe(error)}`.trim())

/** The latest lines, oldest first. */
export const logEntries = (): readonly LogEntry[] => lines

export const startTrace = async (name: string): Promise<Trace> => {
  const start = Date.now()
  const attributes: Record<string, string> = {}
  return {
    putAttribute: (attribute, value) => void (attributes[attribute] = value),
    stop: async () => logLine(`${name} ${Date.now() - start} ms ${JSON.stringify(attributes)}`),
  }
}

/** The same for as long as the app stays installed. */
export const appInstanceId = async () => {
  const kept = await keyValue.getItem(INSTANCE_KEY)
  if (kept) return kept
  const made = newUuid()
  await keyValue.setItem(INSTANCE_KEY, made)
  return made
}
