import { CertificateDefaultStore } from '@/stores/contract/signingMethods/CertificateDefaultStore'

export class certificateDefaultStoreInternal extends CertificateDefaultStore {
  /** Its screen shows what is stored all the same. */
  protected async saveRefused() {}
}
