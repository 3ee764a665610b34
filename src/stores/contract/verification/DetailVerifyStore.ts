/*
 * Carries the root store for its users and declares no actions.
 */
import type { Store } from '@/core/store'

export class DetailVerifyStore {
  constructor(readonly store: Store) {}
}
