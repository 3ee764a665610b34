/*
 * The inherited store does the work; this one supplies internalEdition as its edition.
 */
import { internalEdition } from '@/core/edition'
import { ChangePasswordStore } from '@/stores/contract/signIn/ChangePasswordStore'

export class changePasswordStoreInternal extends ChangePasswordStore {
  get edition() {
    return internalEdition
  }
}
