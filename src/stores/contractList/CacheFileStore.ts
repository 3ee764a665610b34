import { ask } from '@/core/api/answers'
import { FILE_MARKS } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { CONFIGS } from '@/core/config'
import { ContractStatusNew, DownloadStatus } from '@/core/constants'
import { getFilePathFromCacheById, isFileOfContract } from '@/core/contractFiles'
import { Latest } from '@/core/latest'
import { storage } from '@/core/storage'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import type { Contract, ContractFile } from '@/stores/contractList/types'
import { type CachedFile, keptPath } from '@/stores/shared/ContractFiles'
import { EditionStore } from '@/stores/shared/EditionStore'

/** Fetches the newest contracts that wait for the user, so that they open at once. Nobody hears of its failures. */
export class CacheFileStore extends EditionStore {
  readonly runs = new Latest()
  /** How many contracts are read at a time. */
  readonly batchSize: number = 5

  private get cache() {
    return this.siblings.detail
  }

  /** By this the service finds what waits for the user. */
  get waiting(): object {
    return { status: ContractStatusNew.WAITING }
  }

  filesToFetch(all: ContractFile[]) {
    return all
  }

  /** Finds the contracts and starts to fetch their files. */
  async fetchContractsAndCacheFile() {
    const pageSize = this.store.loginStore.mobileCacheNumberOfContract ?? 0
    if (!(pageSize > 0)) return
    const wanted = this.runs.begin()
    const newest = { page: 0, sorts: { receivedTime: 'DESC' }, ...this.waiting, pageSize }
    try {
      const reply = await ask<{ dataRow?: Contract[] }>(this.edition.apis.getListContract, { body: newest })
      const contracts = (reply.success && reply.data?.dataRow) || []
      if (wanted() && contracts.length) void this.downloadContractsFileIfNotCached(this.batchSize, contracts)
    } catch (error) {
      logError(error, 'Contracts to fetch ahead')
    }
  }

  /** Those whose files may be missing. What a contract consists of now, only the service knows. */
  protected toRead(contracts: Pick<Contract, 'id'>[]) {
    return contracts
  }

  /** A few contracts at a time; the first failure ends it. */
  async downloadContractsFileIfNotCached(batchSize: number, listed: Pick<Contract, 'id'>[]) {
    const wanted = this.runs.begin()
    const contracts = this.toRead(listed)
    try {
      for (let start = 0; start < contracts.length && wanted(); start += batchSize) {
        const missing = await this.findMissingFiles(contracts.slice(start, start + batchSize))
        if (!missing.length) continue
        if (!(await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY)) || !wanted()) return
        const results = await Promise.allSettled(missing.map((file) => this.cache.fetchFile(file)))
        if (results.some(({ status }) => status === 'rejected')) return
      }
    } catch (error) {
      logError(error, 'Contract files to fetch ahead')
    }
  }

  private async findMissingFiles(contracts: Pick<Contract, 'id'>[]) {
    const { getInfomationAcceptSign } = this.edition.apis
    const details = await Promise.all(
      contracts.map(({ id }) => ask<{ contractDTO?: Contract }>(getInfomationAcceptSign(id))),
    )
    const all = details.flatMap((reply) => {
      const contractDTO = reply.success && reply.data?.contractDTO
      if (!contractDTO) return []
      return this.filesToFetch(contractDTO.mainContractAttachments ?? []).map((file) =>
        this.fileToKeep(contractDTO, file),
      )
    })
    const areKept = await Promise.all(all.map(({ fileId, status }) => this.isKept(fileId, status)))
    return all.filter((_, index) => !areKept[index])
  }

  private fileToKeep({ id, status = null }: { id: Id; status?: number | null }, file: ContractFile) {
    return {
      fileId: file.id,
      status,
      path: getFilePathFromCacheById(this.cache.keptId(id), file.id, status),
      url: this.edition.apis.viewFileContractByPath,
      body: { mainContractId: id, pdfFilePath: file.path },
      mark: FILE_MARKS.pdf,
      signal: this.cache.transfers.signal,
    }
  }

  /** A file that somebody fetches already counts as kept. */
  private async isKept(fileId: Id, status: number | null) {
    const entry = this.cache.getCachedFileInfo(fileId, status)
    return entry?.downloadStatus === DownloadStatus.DOWNLOADING || !!(await keptPath(entry))
  }

  end() {
    this.runs.cancel()
  }

  /** The contract has changed: what the phone keeps of it is out of date. */
  async clearFilesByContractId(contractId: Id) {
    const keptId = this.cache.keptId(contractId)
    try {
      const names = await files.list(files.documentDirectory)
      const own = names.filter((name) => isFileOfContract(name, keptId))
      await Promise.all(own.map((name) => files.remove(`${files.documentDirectory}/${name}`)))
      const entries = Object.entries(this.cache.cachedFileMap)
      const others = entries.filter(([, entry]) => !isFileOfContract(pathOf(entry), keptId))
      if (others.length < entries.length) this.cache.setCacheFileMap(Object.fromEntries(others))
    } catch (error) {
      logError(error, 'Clearing files of a contract')
    }
  }
}

const pathOf = (entry: CachedFile | string) => (typeof entry === 'string' ? entry : (entry.path ?? ''))
