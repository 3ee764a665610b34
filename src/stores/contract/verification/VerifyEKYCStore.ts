/*
 * Receives the root store once, at construction, and only keeps it.
 */
import type { Store } from '@/core/store'

export class VerifyEKYCStore {
  constructor(readonly store: Store) {}
}
