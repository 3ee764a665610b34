/*
 * Holds the shared store it is constructed with, and nothing else.
 */
import type { Store } from '@/core/store'

export class ViewFileCustomer_Store {
  constructor(readonly store: Store) {}
}
