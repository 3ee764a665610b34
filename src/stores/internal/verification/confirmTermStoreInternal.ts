import { internalEdition } from '@/core/edition'
import { ConfirmTermStore } from '@/stores/contract/verification/ConfirmTermStore'

export class confirmTermStoreInternal extends ConfirmTermStore {
  get edition() {
    return internalEdition
  }
}
