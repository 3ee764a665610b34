import type { Store } from '@/core/store'

export class viewFileStoreInternal {
  constructor(readonly store: Store) {}
}
