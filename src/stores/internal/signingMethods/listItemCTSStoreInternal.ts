import { AuthApisInternal } from '@/core/api/endpoints'
import { formatDate } from '@/core/dates'
import { isValidTomorrow } from '@/stores/signingMethods/foundCertificates'
import { ListItemCTSStore, type Request } from '@/stores/signingMethods/ListItemCTSStore'
import type { CertificateRow } from '@/stores/signingMethods/types'

/** Finds the certificates of the user, or of their enterprise, as the form of the new method says. */
export class listItemCTSStoreInternal extends ListItemCTSStore {
  private get isOfEnterprise() {
    return this.store.addNewSignatureStoreInternal.modeScreen === 'enterprise'
  }

  protected simCaRequest(phone: string): Request {
    return this.isOfEnterprise ? super.simCaRequest(phone) : [AuthApisInternal.getCertificatePersonalSimCA(phone)]
  }

  protected cloudCaRequest(): Request {
    if (this.isOfEnterprise) return super.cloudCaRequest()
    const providerName = this.siblings.newMethod.itemProvider?.name
    return [AuthApisInternal.getItemCloudCAHaveLoginPersonal, { cloudCaUsername: this.accountCloudCA, providerName }]
  }

  /** One whose end nobody can read may still be good. A renewed one belongs to its method, which synchronises it. */
  protected rowsOf(found: CertificateRow[]) {
    return found
      .filter((it) => !formatDate(it.expireDate) || isValidTomorrow(it))
      .map((it) => ({ ...it, isExtend: false }))
  }
}
