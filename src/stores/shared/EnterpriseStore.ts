import type { Store } from '@/core/store'

export class EnterpriseStore {
  constructor(readonly store: Store) {}
}
