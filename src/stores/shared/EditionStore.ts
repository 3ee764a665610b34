import { contractEdition, type Edition } from '@/core/edition'
import type { Store } from '@/core/store'

/** The base of a store that serves both editions. Its internal twin is a subclass with another `edition`. */
export class EditionStore {
  constructor(readonly store: Store) {}

  get edition(): Edition {
    return contractEdition
  }

  get siblings() {
    return this.edition.stores(this.store)
  }
}
