import type { Store } from '@/core/store'

export class signEkycStoreInternal {
  constructor(readonly store: Store) {}
}
