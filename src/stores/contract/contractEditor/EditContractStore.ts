import type { Store } from '@/core/store'

export class EditContractStore {
  constructor(readonly store: Store) {}

  /** Prepares the editor, with an empty contract for a new one from the template. */
  async setSelectedContract(_contract: object, _information: object, _template: object, _templateDetail: object) {}
}
