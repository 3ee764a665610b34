import { CertificateDefaultStore } from '@/stores/signingMethods/CertificateDefaultStore'
import { CERTIFICATE_STATUS } from '@/stores/signingMethods/signingMethodConstants'

/** Only methods that can sign are offered; the others count all the same. */
export class certificateDefaultStoreInternal extends CertificateDefaultStore {
  get shownRows() {
    return this.dataSearch.filter(({ certificateStatus }) => certificateStatus === CERTIFICATE_STATUS.VALID)
  }
}
