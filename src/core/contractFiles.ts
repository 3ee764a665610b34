import type { Id } from '@/core/api/endpoints'
import { files } from '@/platform/files'

type Status = Id | null

/** A kept file belongs to the status that its contract had; files fetched in advance know none. */
const suffixOf = (status?: Status) => status ?? 'legacy'

export const getFileCacheKeyById = (fileId: Id, status?: Status) => `${fileId}_${suffixOf(status)}`

/**
 * Names and ids come from other people, links and messages: none may lead into another folder. A phone takes a path
 * with a colon for an address.
 */
export const safeFileName = (name: string) =>
  name.replace(/[/\\:\p{Cc}]/gu, '-').replace(/^\.{0,2}$/, (dots) => '_'.repeat(dots.length || 1))

/** Some names come as they stand in an address, with "%20" for a blank. */
export const decodeFileName = (name: string) => {
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

/** The service leaves out lists that are empty, and names that it doesn't know. */
export const withNames = <File extends { fileName: string }>(files?: File[] | null) =>
  (files ?? []).map((file) => ({ ...file, fileName: file.fileName ?? '' }))

const LONGEST_NAME = 100

/** Shortens a file name to what every file system takes. The ending stays. */
export const truncateFilename = (name: string) => {
  if (name.length < LONGEST_NAME) return name
  const ending = /\.[^.]*$/.exec(name)?.[0] ?? ''
  return name.slice(0, Math.max(0, LONGEST_NAME - ending.length)) + ending
}

export const getFileNameFromCacheById = (contractId: Id, fileId: Id, status?: Status) =>
  safeFileName(`${contractId}_${getFileCacheKeyById(fileId, status)}.pdf`)

export const getFilePathFromCacheById = (contractId: Id, fileId: Id, status?: Status) =>
  `${files.documentDirectory}/${getFileNameFromCacheById(contractId, fileId, status)}`

/** Tells whether a kept file is of this very contract, and not of one whose id begins or ends alike. */
export const isFileOfContract = (path: string, contractId: Id) =>
  path.slice(path.lastIndexOf('/') + 1).startsWith(safeFileName(`${contractId}_`))
