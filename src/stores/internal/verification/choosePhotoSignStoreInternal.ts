/*
 * Gives the inherited photo step the internal edition and changes nothing else.
 */
import { internalEdition } from '@/core/edition'
import { ChoosePhotoSignStore } from '@/stores/contract/verification/ChoosePhotoSignStore'

export class choosePhotoSignStoreInternal extends ChoosePhotoSignStore {
  get edition() {
    return internalEdition
  }
}
