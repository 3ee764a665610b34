/*
 * Has the root store as its one field, without methods.
 */
import type { Store } from '@/core/store'

export class VerifyCTSStore {
  constructor(readonly store: Store) {}
}
