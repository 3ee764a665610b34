import { files } from '@/platform/files'

type Id = string | number
type Status = Id | null

/** A kept file belongs to the status that its contract had; files fetched in advance know none. */
const suffixOf = (status?: Status) => status ?? 'legacy'

export const getFileCacheKeyById = (fileId: Id, status?: Status) => `${fileId}_${suffixOf(status)}`

/** Ids come from links and messages too: none may lead into another folder. */
export const getFileNameFromCacheById = (contractId: Id, fileId: Id, status?: Status) =>
  `${contractId}_${getFileCacheKeyById(fileId, status)}.pdf`.replace(/[/\\]/g, '-')

export const getFilePathFromCacheById = (contractId: Id, fileId: Id, status?: Status) =>
  `${files.documentDirectory}/${getFileNameFromCacheById(contractId, fileId, status)}`
