/*
 * Checks how contract files are fetched ahead into the cache of the detail store, with a served
 * list of twelve contracts and a mocked `downloadFile`. The set-up before each test rebuilds the
 * stores and empties the document directory, so tests share no kept files. Tests then look at
 * three things: the paths passed to the mock, the entries in the detail store and the files in the
 * directory.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { downloadFile } from '@/core/api/download'
import { answers, requests, sent, serve } from '@/core/api/testService'
import { DownloadStatus } from '@/core/constants'
import { internalEdition } from '@/core/edition'
import { observableStore } from '@/core/observableStore'
import { storage } from '@/core/storage'
import type { Store } from '@/core/store'
import { files } from '@/platform/files'
import { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { CacheFileStore } from '@/stores/contractList/CacheFileStore'
import { cacheFileStoreInternal } from '@/stores/internal/contractList/cacheFileStoreInternal'

// Vitest hoists this above the imports, so the stores get the mocked module. `FILE_MARKS` must
// exist because the store reads `FILE_MARKS.pdf` for each file.
vi.mock('@/core/api/download', () => ({ downloadFile: vi.fn(), FILE_MARKS: {} }))

let root: Store
let ahead: CacheFileStore

const contracts = (count: number) => Array.from({ length: count }, (_, id) => ({ id: id + 1 }))
/**
 * Shortens '/documents/contract-1_f1_2.pdf' to '1_f1_2.pdf': contract, file and status.
 */
const fetched = () => vi.mocked(downloadFile).mock.calls.map(([, { path }]) => path.replace('/documents/contract-', ''))
const keptFiles = () =>
  contracts(12).filter(
    ({ id }) => root.detailContractStore.getCachedFileInfo(`f${id}`, 2)?.downloadStatus === DownloadStatus.COMPLETED,
  )
/** Time enough for a further batch to begin, if one wrongly did. */
const idle = () => new Promise<void>((resolve) => setTimeout(resolve, 20))

beforeEach(async () => {
  await files.remove(files.documentDirectory)
  // Without a token the store returns before it downloads anything.
  await storage.save('QUILLON_TOKEN_KEY', 'token')
  root = { loginStore: { mobileCacheNumberOfContract: 12 } } as Store
  // The detail store takes `root` in its constructor, so it can be added only after `root` exists.
  Object.assign(root, { detailContractStore: observableStore(new DetailContract_Store(root)) })
  ahead = observableStore(new CacheFileStore(root))
  vi.mocked(downloadFile).mockImplementation((_file, { path }) => files.writeBase64(path, btoa('%PDF')))
  const detail = (_: unknown, url: string) => {
    const id = Number(url.split('/').pop())
    // Contract 2 has no files, so the first batch of five contracts yields four downloads and all
    // twelve yield eleven.
    const mainContractAttachments = id === 2 ? [] : [{ id: `f${id}`, path: `/${id}` }]
    return { contractDTO: { id, status: 2, mainContractAttachments } }
  }
  serve({ filter: { dataRow: contracts(12) }, detail })
})

it('fetches the waiting contracts into the cache of the detail, five at a time, and none twice', async () => {
  let open = () => {}
  // Holds every download open, so that the test can see whether a second batch begins before the
  // first is done.
  const gate = new Promise<void>((resolve) => (open = resolve))
  vi.mocked(downloadFile).mockImplementation(async (_file, { path }) => {
    await gate
    await files.writeBase64(path, btoa('%PDF'))
  })
  await ahead.fetchContractsAndCacheFile()
  // The files are fetched without being awaited by `fetchContractsAndCacheFile`, hence the wait
  // here.
  await vi.waitFor(() => expect(fetched()).toHaveLength(4))
  await idle()
  expect(fetched()).toEqual(['1_f1_2.pdf', '3_f3_2.pdf', '4_f4_2.pdf', '5_f5_2.pdf'])
  expect(root.detailContractStore.getCachedFileInfo('f1', 2)?.downloadStatus).toBe(DownloadStatus.DOWNLOADING)
  open()
  await vi.waitFor(() => expect(keptFiles()).toHaveLength(11))

  // The entry in the store still says COMPLETED, but the file is gone from the directory. Just
  // this one is fetched again, as call twelve after the first eleven.
  await files.remove('/documents/contract-7_f7_2.pdf')
  await ahead.downloadContractsFileIfNotCached(5, contracts(12))
  expect(fetched().slice(11)).toEqual(['7_f7_2.pdf'])
})

it('lets the others of a failed file finish, and goes no further', async () => {
  // The first download is that of contract 1. The other three of its batch still complete, and
  // contract 6, first of the next batch, has no entry.
  vi.mocked(downloadFile).mockRejectedValueOnce(new Error('HTTP 500'))
  await ahead.downloadContractsFileIfNotCached(5, contracts(12))
  const { ERROR, COMPLETED } = DownloadStatus
  const statuses = [1, 3, 4, 5, 6].map((id) => root.detailContractStore.getCachedFileInfo(`f${id}`, 2)?.downloadStatus)
  expect(statuses).toEqual([ERROR, COMPLETED, COMPLETED, COMPLETED, undefined])
})

it('fetches nothing more once the session or its edition has ended', async () => {
  // The call runs up to its first await before `end` cancels it, so the run is stopped midway and
  // not before its start.
  const files = ahead.downloadContractsFileIfNotCached(5, contracts(12))
  ahead.end()
  await files
  expect(downloadFile).not.toHaveBeenCalled()
})

it('asks for nothing when nothing is to be kept', async () => {
  root.loginStore.mobileCacheNumberOfContract = 0
  await ahead.fetchContractsAndCacheFile()
  expect(requests()).toEqual([])
})

it('clears the files of the very contract', async () => {
  // The ids 112 and 1205 contain the digits 12, so a plain text match would remove their files as
  // well.
  await ahead.downloadContractsFileIfNotCached(5, [{ id: 12 }, { id: 112 }, { id: 1205 }])
  await ahead.clearFilesByContractId(12)
  expect((await files.list('/documents')).sort()).toEqual(['contract-112_f112_2.pdf', 'contract-1205_f1205_2.pdf'])
  expect(Object.keys(root.detailContractStore.cachedFileMap)).toEqual(['f112_2', 'f1205_2'])
})

it('reads the first file alone of documents of the internal edition, ten at a time', async () => {
  const internal = { detailContractStoreInternal: observableStore(new DetailContract_Store(root, internalEdition)) }
  ahead = observableStore(new cacheFileStoreInternal(Object.assign(root, internal), internalEdition))
  // Replaces the detail answer of the set-up: two files for each contract, and no status.
  answers.detail = (_: unknown, url: string) => {
    const id = url.split('/').pop()
    return {
      contractDTO: { id, mainContractAttachments: ['a', 'b'].map((name) => ({ id: `${id}${name}`, path: '/' })) },
    }
  }
  await ahead.fetchContractsAndCacheFile()
  expect(sent('filter')).toEqual([{ page: 0, pageSize: 12, sorts: { receivedTime: 'DESC' }, statusList: [2] }])
  const kept = () => Object.values(internal.detailContractStoreInternal.cachedFileMap)
  const isKept = expect.objectContaining({ downloadStatus: DownloadStatus.COMPLETED })
  await vi.waitFor(() => expect(kept()).toEqual(Array(12).fill(isKept)))
  // Twelve downloads for twenty-four attachments: the 'b' files are left out.
  expect(downloadFile).toHaveBeenCalledTimes(12)
  expect(fetched().every((path) => path.includes('a_'))).toBe(true)

  const asked = requests().length
  // Of thirteen contracts, twelve are kept by now, and the service is asked about the thirteenth
  // alone.
  await ahead.downloadContractsFileIfNotCached(10, contracts(13))
  expect(requests().slice(asked)).toEqual([[expect.stringMatching(/\/13$/)]])
})
