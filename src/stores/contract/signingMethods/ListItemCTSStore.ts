/*
 * Holds the root store; its one method does nothing when called.
 */
import type { Store } from '@/core/store'

export class ListItemCTSStore {
  constructor(readonly store: Store) {}

  compListItem() {}
}
