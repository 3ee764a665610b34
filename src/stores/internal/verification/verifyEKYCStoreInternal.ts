/*
 * Stores the reference passed to its constructor and adds no behaviour.
 */
import type { Store } from '@/core/store'

export class verifyEKYCStoreInternal {
  constructor(readonly store: Store) {}
}
