/*
 * Holds the store it is given, without methods of its own.
 */
import type { Store } from '@/core/store'

export class verifyCTSStoreInternal {
  constructor(readonly store: Store) {}
}
