import { internalEdition } from '@/core/edition'
import { VerifySubjectStore } from '@/stores/contract/verification/VerifySubjectStore'

export class verifySubjectStoreInternal extends VerifySubjectStore {
  get edition() {
    return internalEdition
  }
}
