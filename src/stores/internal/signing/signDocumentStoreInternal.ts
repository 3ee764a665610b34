/*
 * Keeps the Store that it is constructed with, and does nothing else.
 */
import type { Store } from '@/core/store'

export class signDocumentStoreInternal {
  constructor(readonly store: Store) {}
}
