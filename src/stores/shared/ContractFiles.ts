import { runInAction } from 'mobx'
import { downloadFile, type ServiceFile } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { DownloadStatus } from '@/core/constants'
import { getFileCacheKeyById, isFileOfContract } from '@/core/contractFiles'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'

type Status = Id | null

/** A file on the phone, or on its way there. It can be used when it is completed and has a path. */
export type CachedFile = {
  path: string | null
  downloadStatus: DownloadStatus
  downloadProgress: number
  /** The file may have changed since it came. */
  isOutdated?: boolean
}

/** Files by the key that their id and their contract's status make. A bare path stands for a completed file. */
export type CachedFiles = Record<string, CachedFile | string>

/** A file to fetch, where it is kept, and what its entry is for. Without a signal it comes for the open contract. */
export type FileToKeep = ServiceFile & { fileId: Id; status?: Status; path: string; signal?: AbortSignal }

type MapName = 'cachedFileMap' | 'cachedAttachmentsMap'

const { DOWNLOADING, COMPLETED } = DownloadStatus

/** A file that is on the phone. */
export const isReady = (entry: CachedFile | null): entry is CachedFile & { path: string } =>
  entry?.downloadStatus === COMPLETED && !!entry.path

/** Where a file is on the phone. A copy that is gone or out of date counts no longer. */
export const keptPath = async (entry: CachedFile | null) =>
  isReady(entry) && !entry.isOutdated && (await files.exists(entry.path)) ? entry.path : undefined

const entryOf = (value?: CachedFile | string): CachedFile | null =>
  typeof value === 'string' && value
    ? { path: value, downloadStatus: COMPLETED, downloadProgress: 100 }
    : (value as CachedFile) || null

const withoutTransfers = (map: CachedFiles): CachedFiles =>
  Object.fromEntries(Object.entries(map).filter(([, value]) => entryOf(value)?.downloadStatus !== DOWNLOADING))

type Transfer = { arrival: Promise<void>; followers: ((percent: number) => void)[] }

/** By path. Whoever wants a file that is on its way follows the same transfer. */
const transfersUnderWay = new Map<string, Transfer>()

const startTransfer = (path: string, file: ServiceFile, signal: AbortSignal) => {
  const followers: Transfer['followers'] = []
  const onProgress = (received: number, total: number) =>
    followers.forEach((follow) => follow(Math.round((received / total) * 100)))
  const arrival = downloadFile(file, { path, onProgress, signal }).finally(() => transfersUnderWay.delete(path))
  const transfer: Transfer = { arrival, followers }
  transfersUnderWay.set(path, transfer)
  return transfer
}

/** What is known of the files that the phone keeps, shared by the views, the signing steps and the pre-download. */
export abstract class ContractFiles extends EditionStore {
  /** Pages follow each other downwards, else sideways. */
  isViewPdfVertical = true
  /** The contracts themselves. */
  cachedFileMap: CachedFiles = {}
  /** Attachments, files of the chat and of linked contracts. */
  cachedAttachmentsMap: CachedFiles = {}

  /** Ends the transfers of the user who started them. */
  transfers = new AbortController()
  /** Ends what is under way for the open contract. Each selection has its own, the same contract selected again too. */
  abortController = new AbortController()

  /** The status that a file belongs to when a caller names none. */
  abstract getCurrentContractStatus(): number | null

  /** A contract's or a file's id as the names of kept files have it. */
  keptId(id: Id) {
    return `${this.edition.name}-${id}`
  }

  getContractFileCacheKey(fileId: Id, status: Status = this.getCurrentContractStatus()) {
    return getFileCacheKeyById(fileId, status)
  }

  getCachedFileInfo(fileId: Id, status?: Status) {
    return this.read('cachedFileMap', fileId, status)
  }

  updateCachedFileStatus(fileId: Id, downloadStatus: DownloadStatus, path?: string | null, status?: Status) {
    this.writeStatus('cachedFileMap', fileId, downloadStatus, path, status)
  }

  /** A file that can't be shown: its retry fetches it again. */
  markContractFileError(fileId?: Id) {
    if (fileId) this.updateCachedFileStatus(fileId, DownloadStatus.ERROR)
  }

  /** The contract may have changed. What the phone keeps of it can be read until it has been fetched again. */
  outdateFiles(contractId: Id) {
    const keptId = this.keptId(contractId)
    const marked = Object.entries(this.cachedFileMap).map(([key, value]) => {
      const entry = entryOf(value)
      return [key, isReady(entry) && isFileOfContract(entry.path, keptId) ? { ...entry, isOutdated: true } : value]
    })
    this.cachedFileMap = Object.fromEntries(marked)
  }

  setCacheFileMap(map: CachedFiles) {
    this.cachedFileMap = map
    return map
  }

  getCachedAttachmentInfo(fileId: Id, status?: Status) {
    return this.read('cachedAttachmentsMap', fileId, status)
  }

  updateCachedAttachmentStatus(fileId: Id, downloadStatus: DownloadStatus, path?: string | null, status?: Status) {
    this.writeStatus('cachedAttachmentsMap', fileId, downloadStatus, path, status)
  }

  markAttachmentError(fileId?: Id, status?: Status) {
    if (fileId) this.updateCachedAttachmentStatus(fileId, DownloadStatus.ERROR, null, status)
  }

  /** Fetches a contract into `cachedFileMap`, where its progress shows. Fails when no usable file arrived. */
  fetchFile(file: FileToKeep) {
    return this.fetch('cachedFileMap', file)
  }

  /** The same into `cachedAttachmentsMap`. */
  fetchAttachment(file: FileToKeep) {
    return this.fetch('cachedAttachmentsMap', file)
  }

  /** The session is over: no file that is on its way is kept any more. */
  end() {
    this.transfers.abort()
    this.transfers = new AbortController()
    this.leaveContract()
  }

  /** What is under way for the open contract ends. Whoever wants a file of those fetches it anew. */
  protected leaveContract() {
    this.abortController.abort()
    this.cachedFileMap = withoutTransfers(this.cachedFileMap)
    this.cachedAttachmentsMap = withoutTransfers(this.cachedAttachmentsMap)
  }

  /** Another user may find none of these files. */
  async resetCache() {
    this.end()
    this.isViewPdfVertical = true
    this.cachedFileMap = {}
    this.cachedAttachmentsMap = {}
    try {
      const names = await files.list(files.documentDirectory)
      const kept = names.map((name) => files.remove(`${files.documentDirectory}/${name}`))
      await Promise.all([files.emptyCache(), ...kept])
    } catch (error) {
      logError(error, 'Emptying the file cache')
    }
  }

  toggleViewPdfOrientation() {
    this.isViewPdfVertical = !this.isViewPdfVertical
  }

  private async fetch(map: MapName, { fileId, path: place, ...wanted }: FileToKeep) {
    const { transfers } = this
    const { status = this.getCurrentContractStatus(), signal = this.abortController.signal, ...file } = wanted
    // Once the cache has been emptied the file belongs to nobody here.
    const isWanted = () => transfers === this.transfers
    const mark = (downloadStatus: DownloadStatus, at?: string) =>
      runInAction(() => this.writeStatus(map, fileId, downloadStatus, at, status))
    const follow = (percent: number) =>
      runInAction(() => isWanted() && this.writeProgress(map, fileId, percent, status))

    const last = this.read(map, fileId, status)
    const isNewer = !!last?.isOutdated
    // The old copy may be on screen.
    const path = isNewer && last.path === place ? place.replace(/(\.pdf)?$/, '.new$1') : place
    if (!isNewer) mark(DOWNLOADING)
    try {
      const transfer = transfersUnderWay.get(path) ?? startTransfer(path, file, signal)
      transfer.followers.push(follow)
      await transfer.arrival
      if (!isWanted()) throw new Error('Aborted')
    } catch (error) {
      if (!isWanted()) await files.remove(path)
      else if (!signal.aborted && !isNewer) mark(DownloadStatus.ERROR)
      logError(error, 'File of a contract')
      throw error
    }
    mark(COMPLETED, path)
    return path
  }

  private read(map: MapName, fileId: Id, status?: Status) {
    return entryOf(this[map][this.getContractFileCacheKey(fileId, status)])
  }

  private write(map: MapName, fileId: Id, entry: CachedFile, status?: Status) {
    this[map] = { ...this[map], [this.getContractFileCacheKey(fileId, status)]: entry }
  }

  private writeProgress(map: MapName, fileId: Id, downloadProgress: number, status?: Status) {
    const entry = this.read(map, fileId, status) ?? { path: null, downloadStatus: DOWNLOADING }
    this.write(map, fileId, { ...entry, downloadProgress }, status)
  }

  private writeStatus(
    map: MapName,
    fileId: Id,
    downloadStatus: DownloadStatus,
    path: string | null = null,
    status?: Status,
  ) {
    const entry = this.read(map, fileId, status)
    const progressAt: Partial<Record<DownloadStatus, number>> = { [DOWNLOADING]: 0, [COMPLETED]: 100 }
    const downloadProgress = progressAt[downloadStatus] ?? entry?.downloadProgress ?? 0
    this.write(map, fileId, { path: path || entry?.path || null, downloadStatus, downloadProgress }, status)
  }
}
