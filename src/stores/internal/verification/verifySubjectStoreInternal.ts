import type { Store } from '@/core/store'

export class verifySubjectStoreInternal {
  constructor(readonly store: Store) {}
}
