import type { Store } from '@/core/store'

export class choosePositionSignStoreInternal {
  constructor(readonly store: Store) {}
}
