import type { Store } from '@/core/store'

export class videoCallStoreInternal {
  constructor(readonly store: Store) {}
}
