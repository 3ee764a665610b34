import { internalEdition } from '@/core/edition'
import { CertificateDefaultStore } from '@/stores/contract/signingMethods/CertificateDefaultStore'

export class certificateDefaultStoreInternal extends CertificateDefaultStore {
  get edition() {
    return internalEdition
  }

  /** Its screen shows what is stored all the same. */
  protected async saveRefused() {}
}
