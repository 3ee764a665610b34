import type { Store } from '@/core/store'

export class certificateDefaultStoreInternal {
  constructor(readonly store: Store) {}
}
