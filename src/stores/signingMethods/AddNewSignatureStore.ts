import { runInAction } from 'mobx'
import { showMessage } from '@/core/alerts'
import { accepted, ask, submit, tellFailure } from '@/core/api/answers'
import type { ApiReply } from '@/core/api/client'
import { segment } from '@/core/api/endpoints'
import { SCOPE_TYPES, USER_TYPE } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { restoreFirstValues } from '@/core/observableStore'
import { showDelayedToastTop, showToastError, showToastSuccess } from '@/core/toasts'
import type { PickedPicture } from '@/platform/pickPicture.types'
import { tellDoubt } from '@/stores/signingMethods/changes'
import { creationOf, type NewMethod, renewedCertificate } from '@/stores/signingMethods/newMethod'
import {
  cleanPhoneNumber,
  formatPhoneNumber,
  isVietnamesePhoneNumber,
  phoneError,
} from '@/stores/signingMethods/phoneNumbers'
import { SignatureEditor } from '@/stores/signingMethods/SignatureEditor'
import type {
  MethodKind,
  PickedCertificate,
  Provider,
  SigningMethodDetail,
  Synchronisation,
} from '@/stores/signingMethods/types'

/** Refusals that say what the user has to do elsewhere first. */
const TO_BE_READ = ['0x002200', '0x001709', '0x001720']

type Refusal = Pick<ApiReply<unknown>, 'code' | 'message'>

const refused = ({ code = '', message }: Refusal) => {
  const text = message || i18n.t('errors.errorAll')
  return TO_BE_READ.includes(code) ? showMessage(text) : showToastError(text)
}

/** The form of a new signing method. It also renews the certificate of a registered one. */
export class AddNewSignatureStore extends SignatureEditor {
  itemTypeCertificate: MethodKind = 'CloudCA'
  listCaProvider: Provider[] = []
  itemProvider?: Provider = undefined
  itemCertificateRegistry?: PickedCertificate = undefined
  /** The certificate of a registered method is renewed. */
  isSynchronized = false
  isAutoSync = false
  /** The terms are accepted. */
  isConfirm = false
  createSuccess = false

  /** The picture of the signature, and where the service keeps it. */
  picture?: { base64: string; name: string } = undefined
  imagePath = ''
  /** Why the picture could not be kept, to be told when the method stands without it. */
  private pictureRefusal?: Refusal = undefined

  phoneNumberOTP = ''
  errorTextOtp = ''
  isShowPopupConfirmOTP = false
  otpCode = ''
  errorOtp = ''
  private transactionId = ''

  private firstEntries: unknown[] = []
  readonly openings = new Latest()

  get listTypeCertificate(): MethodKind[] {
    const { userType, enterpriseType } = this.store.loginStore
    const mayUseEasyCa = this.siblings.enterprise.getEnterpriseConfig()?.isEnableEasyCa === true
    return [
      'CloudCA',
      'SimCA',
      ...(userType === USER_TYPE.INDIVIDUAL_CUSTOMER ? (['OTP'] as const) : []),
      ...(enterpriseType === SCOPE_TYPES.QUILLON && mayUseEasyCa ? (['EasyCA'] as const) : []),
    ]
  }

  get isDisableBtn() {
    const isPhoneValid = this.itemTypeCertificate === 'OTP' && isVietnamesePhoneNumber(this.phoneNumberOTP)
    return !this.isConfirm || !(this.itemCertificateRegistry?.serialNumber || isPhoneValid)
  }

  /** The certificate was renewed at its provider, and the form doesn't have its new dates yet. */
  get isOutdated() {
    const it = this.itemCertificateRegistry
    return it?.isExtend === true && it.expireDate !== it.expireDateNew
  }

  /** Leaving would lose something. */
  get isChangeData() {
    return this.entries.some((entry, i) => entry !== this.firstEntries[i])
  }

  private get entries() {
    return [
      this.itemTypeCertificate,
      this.itemProvider?.name,
      this.itemCertificateRegistry?.serialNumber,
      this.phoneNumberOTP,
      this.nameManagerPTK,
      this.lstUserIdManagement.join(),
      this.picture?.base64,
      this.isAutoSync,
      this.isConfirm,
    ]
  }

  /** An empty form, or one with the renewed certificate of the method at a position of the list. */
  async compAddNewSignature(renewed?: Synchronisation, position = 0) {
    this.siblings.certificateLookup.clearInfo()
    restoreFirstValues(this)
    this.firstEntries = this.entries
    const wanted = this.openings.begin()
    await busy(() => Promise.all([this.loadRights(), this.getCloudCAProvider()]))
    if (!wanted()) return
    runInAction(() => {
      if (renewed) {
        this.isSynchronized = true
        this.handleDataSynchronized(renewed)
        this.itemCertificateRegistry = renewedCertificate(renewed, position)
        this.itemProvider = { id: renewed.providerId, name: renewed.providerName }
      }
      this.firstEntries = this.entries
    })
  }

  /** What the offered kinds depend on. */
  protected async loadRights() {
    await this.siblings.enterprise.fetchEnterpriseData()
  }

  /** The first one is chosen, but what the user chooses while the list is on its way stands. */
  async getCloudCAProvider() {
    const wanted = this.openings.join()
    this.itemProvider = this.listCaProvider[0] ?? this.itemProvider
    const reply = await accepted(ask<Provider[]>(this.edition.apis.getCloudCAProvider))
    if (!reply || !wanted()) return
    runInAction(() => {
      this.listCaProvider = reply.data ?? []
      const chosen = this.listCaProvider.find(({ id }) => id === this.itemProvider?.id)
      this.itemProvider = chosen ?? this.listCaProvider[0]
    })
  }

  /** For what needs a provider: the list may not have come when the form opened. */
  async requireProvider() {
    if (!this.itemProvider) await busy(this.getCloudCAProvider)
    return this.itemProvider
  }

  /** Another kind of method starts with an empty form. The terms stay accepted. */
  setItemTypeCertificate(kind: MethodKind) {
    if (kind === this.itemTypeCertificate) return
    this.itemTypeCertificate = kind
    if (kind === 'SimCA') void this.getCloudCAProvider()
    this.siblings.certificateLookup.clearInfo()
    this.clearDataChange()
  }

  /** A certificate that is picked already keeps the provider where it was found. */
  setItemProvider(provider?: Provider) {
    if (provider?.id === this.itemProvider?.id) return
    this.itemProvider = provider
    this.siblings.certificateLookup.forgetRows()
  }

  setItemCertificateRegistry(certificate?: PickedCertificate) {
    this.itemCertificateRegistry = certificate
  }

  setAutoSync(isOn: boolean) {
    this.isAutoSync = isOn
  }

  setIsConfirm(isAccepted: boolean) {
    this.isConfirm = isAccepted
  }

  setCreateSuccess(isCreated: boolean) {
    this.createSuccess = isCreated
  }

  clearDataChange() {
    this.itemCertificateRegistry = undefined
    this.dataSignManagerDelay = []
    this.setPicture()
    this.setPhoneNumberOTP('')
    this.errorTextOtp = ''
    this.closeOtp()
  }

  /** The picture goes to the service when the method is saved. */
  setPicture(base64?: string | null, name = '') {
    this.picture = base64 ? { base64, name } : undefined
    this.imagePath = ''
  }

  protected takePicture({ base64, name }: PickedPicture) {
    this.setPicture(base64, name)
  }

  /** Takes over what a registered method has beside its certificate. */
  handleDataSynchronized({ lstIdNameDTO, imagePath, isSync }: SigningMethodDetail) {
    if (isSync) this.isAutoSync = true
    this.dataSignManagerDelay = (lstIdNameDTO ?? []).map(({ id, name }) => ({ id, name }))
    this.setPicture(imagePath)
  }

  /** The picked certificate renews one that a method has already. */
  async synchronise() {
    const certificate = this.itemCertificateRegistry
    if (!certificate) return
    const { certificateId = '', certificateDetailId = '', activeDateNew, expireDateNew } = certificate
    const address = `${this.edition.apis.DETAIL_SIGNATURE}${segment(certificateId)}/${segment(certificateDetailId)}`
    const reply = await busy(() => accepted(ask<SigningMethodDetail>(address)))
    if (!reply?.data || this.itemCertificateRegistry !== certificate) return
    this.handleDataSynchronized(reply.data)
    this.setItemCertificateRegistry({ ...certificate, activeDate: activeDateNew, expireDate: expireDateNew })
  }

  setPhoneNumberOTP(text: string) {
    this.phoneNumberOTP = cleanPhoneNumber(text)
    this.errorTextOtp = phoneError(this.phoneNumberOTP)
  }

  setOTPCode(code: string) {
    this.otpCode = code.trim()
    if (code) this.errorOtp = ''
  }

  closeOtp() {
    this.isShowPopupConfirmOTP = false
    this.otpCode = ''
    this.errorOtp = ''
    this.transactionId = ''
  }

  /** Registers the method. One that signs with one-time passwords is registered once the first of them was right. */
  save() {
    return this.itemTypeCertificate === 'OTP' ? this.getOTP() : this.createMethodSignature()
  }

  private async getOTP() {
    this.closeOtp()
    const reply = await this.requestOtp()
    if (!reply) return
    if (!reply.success) return showToastError(reply.message)
    runInAction(() => (this.isShowPopupConfirmOTP = true))
  }

  async reSendOTP() {
    this.otpCode = ''
    this.errorOtp = ''
    const reply = await this.requestOtp()
    if (!reply) return
    showDelayedToastTop(
      reply.success ? i18n.t('addSignature.successText') : reply.message || i18n.t('common.systemError'),
    )
  }

  async createMethodSignatureOtp() {
    await busy(async () => {
      const { otpCode: otp, transactionId } = this
      const reply = await this.send(this.edition.apis.confirmOTP, { otp, transactionId })
      if (!reply) return
      if (!reply.success) return this.refuseCode()
      this.closeOtp()
      await this.register()
    })
  }

  private async createMethodSignature() {
    await busy(async () => {
      await this.requireProvider()
      if (await this.getImageCreate()) await this.register()
    })
  }

  private async register() {
    try {
      const reply = await this.create()
      if (!reply.success) return refused(reply)
      this.close()
      if (this.pictureRefusal) refused(this.pictureRefusal)
      else showToastSuccess(i18n.t(`addSignature.${this.isSynchronized ? 'synchronizedSuccess' : 'success'}`))
    } catch (error) {
      if (await tellDoubt(error)) this.close()
      else await tellFailure(error, 'New signing method')
    }
  }

  private requestOtp() {
    return busy(async () => {
      if (!(await this.getImageCreate())) return undefined
      const reply = await this.send<string>(this.edition.apis.registerOTP(formatPhoneNumber(this.phoneNumberOTP)))
      if (reply?.success) runInAction(() => (this.transactionId = reply.data ?? ''))
      return reply
    })
  }

  private refuseCode() {
    this.otpCode = ''
    this.errorOtp = i18n.t('addSignature.errorOtp')
  }

  /**
   * Tells whether the method can be saved. It is registered without its picture rather than not at all, but a renewal
   * would take away the one that the method has.
   */
  private async getImageCreate() {
    this.pictureRefusal = undefined
    if (!this.picture) return true
    const { base64, name } = this.picture
    const picture = { imageName: name || 'imageName.png', base64Image: base64 }
    const reply = await this.send<string | null>(this.edition.apis.uploadImage, picture)
    if (!reply) return false
    const imagePath = reply.success ? reply.data : null
    if (imagePath) {
      runInAction(() => (this.imagePath = imagePath))
      return true
    }
    if (this.isSynchronized) refused(reply)
    else runInAction(() => (this.pictureRefusal = reply))
    return !this.isSynchronized
  }

  private create() {
    const form = {
      kind: this.itemTypeCertificate,
      certificate: this.itemCertificateRegistry,
      phoneNumber: formatPhoneNumber(this.phoneNumberOTP),
      provider: this.itemProvider,
      isAutoSync: this.isAutoSync,
      managerIds: this.lstUserIdManagement,
      imagePath: this.imagePath || null,
    }
    const [url, body] = this.creation(form)
    return submit(url, { body })
  }

  /** Where a method is registered, and how it is described there. */
  protected creation(form: NewMethod): [url: string, body: object] {
    return [this.edition.apis.create, creationOf(form, this.store.loginStore.enterpriseId)]
  }

  /** The form closes, and what it was opened from reads its methods anew. */
  private close() {
    this.createSuccess = true
    this.siblings.certificateLookup.clearInfo()
  }

  /** The reply, or nothing when none came: that is told here. */
  private async send<T>(url: string, body?: object) {
    try {
      return await submit<T>(url, { body })
    } catch (error) {
      await tellFailure(error, 'New signing method')
      return undefined
    }
  }
}
