import { authorizedHeaders } from '@/core/api/client'
import { decodeBase64 } from '@/core/text'
import { files } from '@/platform/files'
import type { Download } from '@/platform/files.types'
import { newUuid } from '@/platform/uuid'

/** What files of these kinds have in their first bytes. */
export const FILE_MARKS = { pdf: '%PDF', zip: 'PK\x03\x04' }

/**
 * A file of the service. With a body it is asked for by POST. Where the kind is known, its mark tells it from a
 * refusal, which may come with status 200 as well.
 */
export type ServiceFile = { url: string; body?: object; mark?: string }

type Target = Pick<Download, 'path' | 'onProgress' | 'signal'>

/** How a record of the service begins, as it stands or in Base64. No file that people attach begins like this. */
const RECORD = /^({"|eyJ)/

const isFile = async (path: string, mark?: string) => {
  const start = decodeBase64(await files.readStart(path, 1024))
  return mark ? start.includes(mark) : start !== '' && !RECORD.test(start)
}

/** Contracts are written in Vietnamese, whatever the app's language is. */
const FILE_HEADERS = { 'Content-Type': 'application/json', 'Accept-Language': 'vi' }

/** Fetches a file of the service. Fails, and leaves nothing, unless the answer is one. */
export const downloadFile = async ({ url, body, mark }: ServiceFile, target: Target) => {
  const content = body && { method: 'POST' as const, body: JSON.stringify(body) }
  const headers = { ...(await authorizedHeaders()), ...FILE_HEADERS }
  const { status, path } = await files.download({ url, headers, ...content, ...target })
  if (status < 200 || status > 299) throw new Error(`HTTP ${status}`)
  if (await isFile(path, mark)) return
  await files.remove(path)
  throw new Error('The answer is not the file that was asked for')
}

/** Fetches a file that is read once and not kept. */
export const withTemporaryFile = async <T>(file: ServiceFile, read: (path: string) => Promise<T>) => {
  const path = `${files.cacheDirectory}/${newUuid()}`
  try {
    await downloadFile(file, { path })
    return await read(path)
  } finally {
    await files.remove(path)
  }
}

/** Fetches a file into the phone's downloads. */
export const saveDownload = (file: ServiceFile, name: string, type: string) =>
  withTemporaryFile(file, (path) => files.saveToDownloads(path, name, type))
