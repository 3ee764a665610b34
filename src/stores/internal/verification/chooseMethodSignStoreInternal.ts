import type { Store } from '@/core/store'

export class chooseMethodSignStoreInternal {
  constructor(readonly store: Store) {}
}
