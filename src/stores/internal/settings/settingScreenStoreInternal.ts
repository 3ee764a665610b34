import type { Store } from '@/core/store'

export class settingScreenStoreInternal {
  constructor(readonly store: Store) {}
}
