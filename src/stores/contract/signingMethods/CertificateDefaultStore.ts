/*
 * Holds the root store it is given and no other state.
 */
import type { Store } from '@/core/store'

export class CertificateDefaultStore {
  constructor(readonly store: Store) {}
}
