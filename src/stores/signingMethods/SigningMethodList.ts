import { runInAction } from 'mobx'
import { accepted, answered, ask, ifKnown } from '@/core/api/answers'
import { AuthApis, segment } from '@/core/api/endpoints'
import { PermissionConfig, SCOPE_TYPES, SIGNING_METHOD } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastInfo, showToastSuccess } from '@/core/toasts'
import { PAGE_SIZE, PagedList } from '@/stores/shared/PagedList'
import { changed } from '@/stores/signingMethods/changes'
import { getListSigningMethod, lockQuestion } from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethod, Synchronisation } from '@/stores/signingMethods/types'

/** The signing methods of an enterprise. Its screen makes one each time it opens. */
export class SigningMethodList extends PagedList<SigningMethod> {
  /** The kinds that the list is filtered by. None stands for all. */
  typeCertificate: number[] = []
  private hasHsm = false

  /** The kinds that the user's enterprise can have. */
  get kinds() {
    const { enterpriseType, userType } = this.store.loginStore
    const config = this.siblings.enterprise.getEnterpriseConfig()
    const isQuillon = enterpriseType === SCOPE_TYPES.QUILLON
    const isMissing: Record<number, boolean> = {
      [SIGNING_METHOD.OTP]: userType === PermissionConfig.USER_ENTERPRISE_ADMIN_TYPE,
      [SIGNING_METHOD.HSM]: isQuillon || !(config?.enableHsm || this.hasHsm),
      [SIGNING_METHOD.EASY_CA]: !config?.isEnableEasyCa,
    }
    return getListSigningMethod(enterpriseType).filter(
      (it) => it.typeCertificate === '' || !isMissing[it.typeCertificate],
    )
  }

  /** All methods, also when the user comes back to the list. */
  async comp() {
    this.typeCertificate = []
    this.value = ''
    this.searches.cancel()
    await Promise.all([this.reload(), this.loadRights()])
  }

  setTypeCertificate(kinds: number[]) {
    this.typeCertificate = kinds
    return this.reload()
  }

  searchMethods(text: string, delay = 400) {
    return this.search(text, delay)
  }

  /** Locks a method, or opens a locked one. Without an answer nothing is offered until it is known which. */
  async onConfirmChangeLockStatus({ idDetail }: SigningMethod) {
    const isChanged = await changed(`${this.lockUrl}/${segment(idDetail)}`)
    if (isChanged === undefined) return this.reload()
    if (!isChanged) return
    showToastSuccess(i18n.t('listSigningMethod.changeSuccess'))
    await this.onRefresh()
  }

  async onConfirmChangeSync({ id, isSync }: SigningMethod) {
    const query = `isSync=${!isSync}&digitalCertificateId=${encodeURIComponent(id)}`
    if (!(await changed(`${AuthApis.CHANGE_STATUS_SYNC}?${query}`))) return
    showToastSuccess(i18n.t(`listSigningMethod.change${isSync ? 'Off' : 'On'}AutoSyncSuccess`))
    await this.onRefresh()
  }

  lockQuestion({ isDeleted }: SigningMethod) {
    return lockQuestion(isDeleted)
  }

  /** What the provider has now of a certificate. Nothing when that is what the service has too. */
  async checkSynchronized({ id, idDetail }: SigningMethod) {
    const reply = await busy(() => accepted(ask<Synchronisation>(AuthApis.synchronizeCertCloudCa(id, idDetail))))
    if (reply && !reply.data) showToastInfo(i18n.t('listSigningMethod.messageInformationMatching'))
    return reply?.data ?? undefined
  }

  protected get lockUrl() {
    return this.edition.apis.CHANGE_STATUS_SIGNATURE
  }

  /** What the list is filtered by, in the words of the service. */
  protected filter(_page: number): object {
    return { typeCertificate: this.typeCertificate[0] ?? null }
  }

  protected async requestPage(page: number) {
    const body = {
      page,
      pageSize: PAGE_SIZE,
      status: null,
      nameOrCode: this.value || null,
      enterpriseId: this.store.loginStore.enterpriseId,
      ...this.filter(page),
    }
    type Answer = { dataRow?: SigningMethod[]; totalRow?: number } | null
    const url = this.edition.apis.LIST_SIGNATURE
    const answer = await answered(ask<Answer>(url, { body }))
    return { rows: answer?.dataRow ?? [], total: answer?.totalRow ?? 0 }
  }

  /** What the offered kinds depend on. */
  protected async loadRights() {
    await Promise.all([this.siblings.enterprise.fetchEnterpriseData(), this.checkHsm()])
  }

  private async checkHsm() {
    const hasHsm = await ifKnown(ask<boolean>(this.edition.apis.CHECK_HSM_ENTERPRISE))
    runInAction(() => (this.hasHsm = hasHsm === true))
  }
}
