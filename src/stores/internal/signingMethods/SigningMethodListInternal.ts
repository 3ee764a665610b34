/*
 * Lists signing methods for one owner, which `mode` decides: it sets the `own` value in requests
 * and the address used for locking. Paging and searching stay with the base class, which gets its
 * request fields from `filter`. Checking a method against its provider is a separate path of two
 * requests, the second built from the answer to the first.
 */
import { accepted, ask } from '@/core/api/answers'
import { AuthApisInternal } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { internalEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { told } from '@/core/nulls'
import type { Store } from '@/core/store'
import { showToastError } from '@/core/toasts'
import {
  lockQuestionInternal,
  lockUrlOf,
  type Mode,
  ownerOf,
} from '@/stores/internal/signingMethods/signingMethodConstantsInternal'
import type { RenewedMethod } from '@/stores/internal/signingMethods/types'
import { SigningMethodList } from '@/stores/signingMethods/SigningMethodList'
import type { Provider, SigningMethod } from '@/stores/signingMethods/types'

/** The signing methods of the user, or of their enterprise. */
export class SigningMethodListInternal extends SigningMethodList {
  constructor(
    store: Store,
    readonly mode?: Mode,
  ) {
    super(store, internalEdition)
  }

  searchMethods(text: string) {
    return super.searchMethods(text, 0)
  }

  /** The method as its provider has it now. The provider has to tell first whether it can be renewed. */
  async checkSyncVeluna(method: SigningMethod): Promise<RenewedMethod | undefined> {
    // Both requests run inside one `busy` call. The result is undefined if either gives no reply
    // or no provider is listed, so callers have to allow for that.
    return busy(async () => {
      const providers = await accepted(ask<Provider[]>(AuthApisInternal.getCloudCAProvider))
      if (!providers) return undefined
      // Only the first provider counts.
      const [provider] = providers.data ?? []
      if (!provider) return void showToastError(i18n.t('common.systemError'))
      const { id: providerId, name: providerName } = provider
      const { id: digitalCertificateId, idDetail: digitalCertificateDetailId, cloudCaUsername, serialNumber } = method
      const reply = await accepted(
        ask<Partial<RenewedMethod>>(AuthApisInternal.checkSyncVeluna, {
          body: {
            digitalCertificateId,
            digitalCertificateDetailId,
            cloudCaUsername,
            providerName,
            serialNumber,
            own: ownerOf(this.mode),
          },
        }),
      )
      // The order of the spreads decides: the reply overrides the listed method, and the
      // provider's name and id override both.
      return reply && { ...method, ...told(reply.data ?? {}), providerName, providerId }
    })
  }

  lockQuestion({ isDeleted }: SigningMethod) {
    return lockQuestionInternal(isDeleted)
  }

  protected get lockUrl() {
    return lockUrlOf(this.mode)
  }

  /** The first page is asked for with an empty text where nothing is searched, the others without one. */
  protected filter(page: number) {
    // With nothing searched, page 0 sends '' and page 1 null; a search for 'a' sends 'a' on both.
    const nameOrCode = this.value || (page ? null : '')
    return { own: ownerOf(this.mode), nameOrCode, typeCertificateList: this.typeCertificate }
  }

  /**
   * Overridden to do nothing, so no rights are loaded here.
   */
  protected async loadRights() {}
}
