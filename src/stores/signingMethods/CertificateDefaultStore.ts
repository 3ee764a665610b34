import { accepted, answered, ask, submit } from '@/core/api/answers'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { nothingAsNull } from '@/core/nulls'
import { showToastSuccess } from '@/core/toasts'
import { PAGE_SIZE, PagedList } from '@/stores/shared/PagedList'
import type { SigningMethod } from '@/stores/signingMethods/types'

/** The enterprise's signing methods, of which one can be signed with by default. */
export class CertificateDefaultStore extends PagedList<SigningMethod> {
  get dataDefaultSignature() {
    return this.dataSearch
  }

  comp() {
    return this.reload()
  }

  /** `isSwitch`: whether it is the default one from now on. */
  async saveCertificateDefault(method: SigningMethod & { STT: number; isSwitch: boolean }) {
    await busy(async () => {
      const change = { ...nothingAsNull(method), digitalCertificateId: method.id, isSetDefault: method.isSwitch }
      const reply = await accepted(submit(this.edition.apis.updateDigitalCertificateDefaultNoImage, { body: change }))
      if (reply) showToastSuccess(i18n.t('detailSigningMethod.changeSuccess'))
      // After a refusal too: the service may have another default by now.
      await this.onRefresh()
    })
  }

  protected async requestPage(page: number) {
    const { enterpriseId } = this.store.loginStore
    const body = { page, pageSize: PAGE_SIZE, sort: null, typeCertificate: null, enterpriseId }
    const url = this.edition.apis.getListDefaultSignature
    const answer = await answered(ask<{ dataRow?: SigningMethod[]; totalRow?: number }>(url, { body }))
    const rows = answer?.dataRow ?? []
    // Without a count, a full page is followed by another one.
    const total = answer?.totalRow ?? page * PAGE_SIZE + rows.length + (rows.length === PAGE_SIZE ? 1 : 0)
    return { rows, total }
  }
}
