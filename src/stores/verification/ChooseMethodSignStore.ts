import { runInAction } from 'mobx'
import { ask, tellFailure } from '@/core/api/answers'
import { busy, DialogService, DialogType } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'
import { certificateRows, isValidTomorrow } from '@/stores/signingMethods/foundCertificates'
import type { CertificateRow, FoundCertificate, Provider } from '@/stores/signingMethods/types'

/** Where the certificate is that proves an identity: on a SIM card, or at a remote-signing service. */
export const CertificateHome = { SIM_CA: 0, CLOUD_CA: 1 } as const

type Home = (typeof CertificateHome)[keyof typeof CertificateHome]

const tell = (message: string) =>
  DialogService.show({
    type: DialogType.none,
    title: i18n.t('verifyEKYC.notification'),
    message,
    confirmText: i18n.t('pickPhotoVerify.confirm'),
  })

const tellWhenEmpty = (rows: CertificateRow[]) => rows.length || tell(i18n.t('chooseMethodSign.certificateInvalid'))

/** Finds the certificate with which users prove who they are. It has to be their own. */
export class ChooseMethodSignStore extends EditionStore {
  valueIndex: Home = CertificateHome.SIM_CA

  /** The phone being typed, and from how many characters on it can be looked for. */
  keyword = ''
  readonly shortestPhone: number = 1
  /** The phone whose certificates were found. */
  phoneNumber = ''
  dataSimCa: CertificateRow[] = []

  dataProvider: Provider[] = []
  /** The chosen provider's name. The certificates found are from there. */
  itemProvider = ''
  keywordAccount = ''
  dataCloudCa: CertificateRow[] = []

  certificate?: CertificateRow = undefined
  readonly openings = new Latest()
  readonly lookups = new Latest()

  /** What was found where the certificate is looked for now. */
  get rows() {
    return this.valueIndex === CertificateHome.SIM_CA ? this.dataSimCa : this.dataCloudCa
  }

  get certificateName() {
    return this.certificate?.certificateName ?? ''
  }

  get serialNumber() {
    return this.certificate?.serialNumber ?? ''
  }

  get credentialId() {
    return this.certificate?.credentialId ?? ''
  }

  get cloudCaUserId() {
    return this.certificate?.cloudCaUserId ?? ''
  }

  private get isOwn() {
    const { companyName, certificateNo } = this.siblings.verifySubject
    const paper = this.certificate?.taxCode
    return (
      !!paper &&
      sameId(paper, certificateNo) &&
      !!companyName &&
      this.certificateName.toLowerCase() === companyName.toLowerCase()
    )
  }

  setValueIndex(home: Home) {
    if (home === this.valueIndex) return
    this.valueIndex = home
    this.certificate = this.rows[0]
  }

  setKeyword(phone: string) {
    this.keyword = phone
  }

  setKeywordAccount(account: string) {
    this.keywordAccount = account
  }

  /** What was found at another provider can't be signed with at this one. */
  setItemProvider(name: string) {
    if (name === this.itemProvider) return
    this.itemProvider = name
    this.takeCloudCa([])
  }

  handleOnclickItem(certificate: CertificateRow) {
    this.certificate = certificate
  }

  /** Tells whether the proof can be signed with the certificate. A wrong one is refused with a word. */
  continuous() {
    if (!this.isOwn) tell(i18n.t('signingMethodVerify.notifyError'))
    return this.isOwn
  }

  async getCertificateSimCA() {
    const phone = this.keyword.replace(/\D/g, '')
    const rows = await this.lookUp(this.edition.apis.getCertificateSimCA(this.store.loginStore.enterpriseId, phone))
    if (!rows) return
    runInAction(() => {
      this.phoneNumber = phone
      this.dataSimCa = rows
      this.certificate = rows[0]
    })
    tellWhenEmpty(rows)
  }

  /** Finds the certificates of an account that are still valid tomorrow. */
  async getItemCloudCA() {
    // The providers may not have come when the step opened.
    if (!this.itemProvider) await busy(this.getCloudCAProvider)
    const { keywordAccount: cloudCaUserId, itemProvider } = this
    const body = { cloudCaUserId, providerName: itemProvider || undefined, hashKey: null }
    const headers = { Tenant: this.store.loginStore.tenantId, 'Content-Type': 'application/json' }
    const rows = (await this.lookUp(this.edition.apis.getItemCloudCA, { body, headers }))?.filter(isValidTomorrow)
    if (!rows || itemProvider !== this.itemProvider) return
    this.takeCloudCa(rows)
    tellWhenEmpty(rows)
  }

  /** The choice stays as long as there is that provider. */
  async getCloudCAProvider() {
    const wanted = this.openings.begin()
    const reply = await ask<Provider[]>(this.edition.apis.getCloudCAProvider).catch(logError)
    if (!reply?.success || !wanted()) return
    const providers = (reply.data ?? []).filter((it) => it?.name)
    runInAction(() => (this.dataProvider = providers))
    if (!providers.some(({ name }) => name === this.itemProvider)) this.setItemProvider(providers[0]?.name ?? '')
  }

  /** Nothing when the service refuses, which the user has to read, or can't be reached: what was found before stays. */
  private async lookUp(...question: Parameters<typeof ask>) {
    const wanted = this.lookups.begin()
    try {
      const reply = await busy(() => ask<FoundCertificate[]>(...question))
      if (!wanted()) return undefined
      if (reply.success) return certificateRows(reply.data)
      tell(reply.message || i18n.t('common.systemError'))
    } catch (error) {
      await tellFailure(error, 'Certificates for a proof of identity')
    }
    return undefined
  }

  private takeCloudCa(rows: CertificateRow[]) {
    this.dataCloudCa = rows
    if (this.valueIndex === CertificateHome.CLOUD_CA) this.certificate = rows[0]
  }
}
