import { contractEdition, type Edition } from '@/core/edition'
import type { Store } from '@/core/store'

/** The base of a store that serves both editions. Where something differs, the internal one is a subclass. */
export class EditionStore {
  constructor(
    readonly store: Store,
    readonly edition: Edition = contractEdition,
  ) {}

  get siblings() {
    return this.edition.stores(this.store)
  }
}
