/*
 * Names internalEdition as the edition and inherits everything else.
 */
import { internalEdition } from '@/core/edition'
import { EkycSupportStore } from '@/stores/contract/signing/EkycSupportStore'

export class ekycSupportStoreInternal extends EkycSupportStore {
  get edition() {
    return internalEdition
  }
}
