import { internalEdition } from '@/core/edition'
import { StepOneStore } from '@/stores/contract/signing/StepOneStore'

export class stepOneStoreInternal extends StepOneStore {
  get edition() {
    return internalEdition
  }
}
