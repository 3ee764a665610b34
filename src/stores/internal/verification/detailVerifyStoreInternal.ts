/*
 * Keeps a reference to the root store and does nothing more.
 */
import type { Store } from '@/core/store'

export class detailVerifyStoreInternal {
  constructor(readonly store: Store) {}
}
