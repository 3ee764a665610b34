/*
 * A class that keeps the root store given to it.
 */
import type { Store } from '@/core/store'

export class CacheFileStore {
  constructor(readonly store: Store) {}

  async fetchContractsAndCacheFile() {}
}
