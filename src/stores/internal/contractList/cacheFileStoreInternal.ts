import type { Id } from '@/core/api/endpoints'
import { ContractStatusNew, DownloadStatus } from '@/core/constants'
import { isFileOfContract } from '@/core/contractFiles'
import { CacheFileStore } from '@/stores/contractList/CacheFileStore'
import type { ContractFile } from '@/stores/contractList/types'

/** Of a waiting document only the first file is fetched: the others come once it is open. */
export class cacheFileStoreInternal extends CacheFileStore {
  readonly batchSize: number = 10

  get waiting() {
    return { statusList: [ContractStatusNew.WAITING] }
  }

  filesToFetch(all: ContractFile[]) {
    return all.slice(0, 1)
  }

  /** With one file kept there is nothing more to ask of a document. */
  protected toRead(documents: { id: Id }[]) {
    const { detail } = this.siblings
    const kept = Object.values(detail.cachedFileMap).flatMap((entry) =>
      typeof entry === 'string' ? entry : entry.downloadStatus === DownloadStatus.ERROR ? [] : (entry.path ?? []),
    )
    return documents.filter(({ id }) => !kept.some((path) => isFileOfContract(path, detail.keptId(id))))
  }
}
