import { decodeBase64 } from '@/core/text'
import { files } from '@/platform/files'
import type { Download } from '@/platform/files.types'

/**
 * Downloads a file and keeps it only when it is one: the service may answer with an error page or a refusal, and with
 * status 200 at that. `mark` is what a file of the wanted kind has in its first bytes.
 */
export const downloadChecked = async (download: Download, mark: string) => {
  const { status, path } = await files.download(download)
  if (status < 200 || status > 299) throw new Error(`HTTP ${status}`)
  const start = decodeBase64(await files.readStart(path, 1024))
  if (start.includes(mark)) return path
  await files.remove(path)
  throw new Error('The answer is not the file that was asked for')
}
