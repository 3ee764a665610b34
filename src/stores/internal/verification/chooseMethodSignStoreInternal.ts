import { internalEdition } from '@/core/edition'
import { ChooseMethodSignStore } from '@/stores/contract/verification/ChooseMethodSignStore'

export class chooseMethodSignStoreInternal extends ChooseMethodSignStore {
  get edition() {
    return internalEdition
  }
}
