import { internalEdition } from '@/core/edition'
import { AddNewSignatureStore } from '@/stores/contract/signingMethods/AddNewSignatureStore'

export class addNewSignatureStoreInternal extends AddNewSignatureStore {
  get edition() {
    return internalEdition
  }
}
