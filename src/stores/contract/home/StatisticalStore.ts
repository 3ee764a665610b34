import type { Store } from '@/core/store'

export class StatisticalStore {
  constructor(readonly store: Store) {}
}
