import { ContractStatusNew } from '@/core/constants'
import { CacheFileStore } from '@/stores/contract/contractList/CacheFileStore'
import type { ContractFile } from '@/stores/contract/contractList/types'

/** Of a waiting document only the first file is fetched: the others come once it is open. */
export class cacheFileStoreInternal extends CacheFileStore {
  readonly batchSize: number = 10

  get waiting() {
    return { statusList: [ContractStatusNew.WAITING] }
  }

  filesToFetch(all: ContractFile[]) {
    return all.slice(0, 1)
  }
}
