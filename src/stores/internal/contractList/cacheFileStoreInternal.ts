import type { Store } from '@/core/store'

export class cacheFileStoreInternal {
  constructor(readonly store: Store) {}

  async fetchContractsAndCacheFile() {}
}
