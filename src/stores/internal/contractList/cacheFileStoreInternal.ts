import { CacheFileStore } from '@/stores/contract/contractList/CacheFileStore'

export class cacheFileStoreInternal extends CacheFileStore {
  async fetchContractsAndCacheFile() {}
}
