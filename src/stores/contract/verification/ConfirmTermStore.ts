/*
 * Keeps a read-only reference to the root store, nothing more.
 */
import type { Store } from '@/core/store'

export class ConfirmTermStore {
  constructor(readonly store: Store) {}
}
