import type { Store } from '@/core/store'

export class DetailContract_Store {
  constructor(readonly store: Store) {}
}
