import { internalEdition } from '@/core/edition'
import { StepTwoStore } from '@/stores/contract/signing/StepTwoStore'

export class stepTwoStoreInternal extends StepTwoStore {
  get edition() {
    return internalEdition
  }
}
