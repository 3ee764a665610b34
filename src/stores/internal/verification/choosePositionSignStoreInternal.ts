import { internalEdition } from '@/core/edition'
import { ChoosePositionSignStore } from '@/stores/contract/verification/ChoosePositionSignStore'

export class choosePositionSignStoreInternal extends ChoosePositionSignStore {
  get edition() {
    return internalEdition
  }
}
