import { authorizedHeaders } from '@/core/api/client'
import { files } from '@/platform/files'
import type { Download } from '@/platform/files.types'
import { newUuid } from '@/platform/uuid'

/** A file of the service. With a body it is asked for by POST. */
export type ServiceFile = { url: string; body?: object }

type Target = Pick<Download, 'path' | 'onProgress' | 'signal'>

/** Fetches a file of the service. Fails unless the answer is a file with something in it. */
export const downloadFile = async ({ url, body }: ServiceFile, target: Target) => {
  const content = body && { method: 'POST' as const, body: JSON.stringify(body) }
  const headers = { ...(await authorizedHeaders()), 'Content-Type': 'application/json' }
  const { status } = await files.download({ url, headers, ...content, ...target })
  if (status < 200 || status > 299) throw new Error(`HTTP ${status}`)
  if (!(await files.size(target.path))) throw new Error('The file is empty')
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
