/*
 * Runs the shared fourth signing step with the internal edition's settings.
 */
import { internalEdition } from '@/core/edition'
import { StepFourStore } from '@/stores/contract/signing/StepFourStore'

export class stepFourStoreInternal extends StepFourStore {
  get edition() {
    return internalEdition
  }
}
