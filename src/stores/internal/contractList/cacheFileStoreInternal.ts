import { internalEdition } from '@/core/edition'
import { CacheFileStore } from '@/stores/contract/contractList/CacheFileStore'

export class cacheFileStoreInternal extends CacheFileStore {
  get edition() {
    return internalEdition
  }

  async fetchContractsAndCacheFile() {}
}
