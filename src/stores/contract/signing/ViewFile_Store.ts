import type { Store } from '@/core/store'

export class ViewFile_Store {
  constructor(readonly store: Store) {}
}
