import type { Store } from '@/core/store'

export class EkycSupportStore {
  constructor(readonly store: Store) {}
}
