/*
 * Keeps one certificate type, empty until the setter replaces it.
 */
import type { Store } from '@/core/store'

export class AddNewSignatureStore {
  itemTypeCertificate = ''

  constructor(readonly store: Store) {}

  setItemTypeCertificate(type: string) {
    this.itemTypeCertificate = type
  }
}
