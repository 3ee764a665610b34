import type { Store } from '@/core/store'

export class changePasswordStoreInternal {
  constructor(readonly store: Store) {}
}
