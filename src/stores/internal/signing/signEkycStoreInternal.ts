/*
 * Supplies internalEdition as the edition of the inherited store.
 */
import { internalEdition } from '@/core/edition'
import { SignEkycStore } from '@/stores/contract/signing/SignEkycStore'

export class signEkycStoreInternal extends SignEkycStore {
  get edition() {
    return internalEdition
  }
}
