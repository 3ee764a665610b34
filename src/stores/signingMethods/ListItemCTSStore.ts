import { runInAction } from 'mobx'
import { accepted, ask, isUnanswered } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { showToastError } from '@/core/toasts'
import { EditionStore } from '@/stores/shared/EditionStore'
import { certificateRows, isValidTomorrow, mayBePicked } from '@/stores/signingMethods/foundCertificates'
import {
  cleanPhoneNumber,
  formatPhoneNumber,
  isVietnamesePhoneNumber,
  phoneError,
} from '@/stores/signingMethods/phoneNumbers'
import type { CertificateRow, FoundCertificate, PickedCertificate, Provider } from '@/stores/signingMethods/types'

export type Request = [url: string, body?: object]

/** Finds the certificates of a phone number or of an account at a remote-signing service, for the user to pick one. */
export class ListItemCTSStore extends EditionStore {
  phoneNumber = ''
  errorText = ''
  accountCloudCA = ''
  dataSimCa: CertificateRow[] = []
  dataCloudCa: CertificateRow[] = []
  /** The account has no certificate that can be used. */
  isCloudCaEmpty = false
  dataCloudCaSelected?: PickedCertificate = undefined

  /** The choice of a provider is made here while nobody is signed in. */
  listProvierNameShow: string[] = []
  providerName = ''

  /** The number, or the provider, whose certificates are on the screen. */
  private phoneOfRows = ''
  private providerOfRows?: PickedCertificate['provider'] = undefined
  readonly lookups = new Latest()

  get isValidateGetList() {
    return isVietnamesePhoneNumber(this.phoneNumber)
  }

  /** The marked row. */
  get index() {
    const serialNumber = this.dataCloudCaSelected?.serialNumber
    return [...this.dataSimCa, ...this.dataCloudCa].find((it) => it.serialNumber === serialNumber)?.id ?? ''
  }

  get isContinue() {
    return this.index !== ''
  }

  /** What the user has typed and picked, to be compared. */
  get entries() {
    return [this.phoneNumber, this.accountCloudCA, this.dataCloudCaSelected?.serialNumber].join('\n')
  }

  clearInfo() {
    this.phoneNumber = ''
    this.errorText = ''
    this.accountCloudCA = ''
    this.drop()
  }

  setPhoneNumber(text: string) {
    this.phoneNumber = cleanPhoneNumber(text)
    this.errorText = phoneError(this.phoneNumber)
  }

  setAccountCloudCA(account: string) {
    this.accountCloudCA = account
    this.isCloudCaEmpty = false
  }

  /** What was found at another provider says nothing about this one. */
  setProviderName(name: string) {
    if (name === this.providerName) return
    this.providerName = name
    this.drop()
  }

  /** The first one is chosen, but what the user chooses while the list is on its way stands. */
  async findProvider() {
    this.setProviderName(this.listProvierNameShow[0] ?? this.providerName)
    const reply = await accepted(ask<Provider[]>(AuthApis.findProviderCloundCA))
    if (!reply?.data) return
    const names = reply.data.map(({ name }) => name)
    runInAction(() => (this.listProvierNameShow = names))
    if (names.length && !names.includes(this.providerName)) this.setProviderName(names[0])
  }

  async getCertificateSimCA(phone = this.phoneNumber) {
    const number = formatPhoneNumber(phone)
    const rows = await this.lookUp(this.simCaRequest(number))
    if (!rows) return
    runInAction(() => {
      this.phoneOfRows = number
      this.dataSimCa = rows
      this.keepPick(rows)
    })
    if (!rows.length) showToastError(i18n.t('addSignature.dataSimEmpty'))
  }

  /** Of a signed-in user, at the provider chosen for the new method. */
  async getItemCloudCA() {
    const provider = await this.siblings.newMethod.requireProvider()
    this.takeCloudCa(await this.lookUp(this.cloudCaRequest()), provider)
  }

  /** The same for the second step of a sign-in. */
  async getCertCloundCA() {
    if (!this.providerName) await busy(this.findProvider)
    const { accountCloudCA, providerName: name } = this
    this.takeCloudCa(await this.lookUp([AuthApis.getCertCloundCA(accountCloudCA, name)]), { name })
  }

  /** Another provider is chosen: the rows of the last one go, a certificate that was picked there stays. */
  forgetRows() {
    this.lookups.cancel()
    this.dataSimCa = []
    this.dataCloudCa = []
    this.isCloudCaEmpty = false
  }

  handleOnclickItem(row: CertificateRow) {
    const { certificates, ...facts } = row
    const isSimCa = this.siblings.newMethod.itemTypeCertificate === 'SimCA'
    this.dataCloudCaSelected = {
      ...facts,
      certRawdata: certificates?.[0] ?? null,
      cloudCaProviderName: this.providerOfRows?.name,
      ...(isSimCa ? { phoneNumber: this.phoneOfRows } : { provider: this.providerOfRows }),
    }
    this.siblings.newMethod.setItemCertificateRegistry(this.dataCloudCaSelected)
  }

  protected simCaRequest(phone: string): Request {
    return [this.edition.apis.getCertificateSimCA(this.store.loginStore.enterpriseId, phone)]
  }

  protected cloudCaRequest(): Request {
    const { enterpriseId } = this.store.loginStore
    const providerName = this.siblings.newMethod.itemProvider?.name
    return [
      this.edition.apis.getItemCloudCAHaveLogin,
      { cloudCaUsername: this.accountCloudCA, providerName, enterpriseId },
    ]
  }

  /** The certificates that are still valid tomorrow. Nothing when another lookup has begun, or none was answered. */
  private async lookUp([url, body]: Request) {
    const wanted = this.lookups.begin()
    const refused = (error: unknown) => wanted() && !isUnanswered(error) && this.drop()
    const reply = await busy(() => accepted(ask<FoundCertificate[]>(url, { body }), refused))
    if (!reply || !wanted()) return undefined
    return this.rowsOf(certificateRows(reply.data))
  }

  /** What the user sees of the certificates that were found. */
  protected rowsOf(found: CertificateRow[]) {
    return found.filter(isValidTomorrow)
  }

  private takeCloudCa(rows?: CertificateRow[], provider?: PickedCertificate['provider']) {
    if (!rows) return
    this.providerOfRows = provider
    this.dataCloudCa = rows
    this.isCloudCaEmpty = !rows.length
    this.keepPick(rows)
  }

  /** A certificate stays picked as long as it is on the screen. */
  private keepPick(rows: CertificateRow[]) {
    const picked = this.dataCloudCaSelected
    const same = picked && rows.find((it) => it.serialNumber === picked.serialNumber)
    if (same && mayBePicked(same)) this.handleOnclickItem(same)
    else this.dropPick()
  }

  private drop() {
    this.forgetRows()
    this.dropPick()
  }

  private dropPick() {
    this.dataCloudCaSelected = undefined
    this.siblings.newMethod.setItemCertificateRegistry(undefined)
  }
}
