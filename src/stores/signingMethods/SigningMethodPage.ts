import { runInAction } from 'mobx'
import { answered, ask, failureText, ifKnown, isRefusedWith, needed, tellFailure } from '@/core/api/answers'
import { AuthApis, segment } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { formatDate, formatDateTimeFull } from '@/core/dates'
import { busy } from '@/core/dialogs'
import type { Edition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { nothingAsNull } from '@/core/nulls'
import type { Store } from '@/core/store'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { PickedPicture } from '@/platform/pickPicture.types'
import { changed } from '@/stores/signingMethods/changes'
import { SignatureEditor } from '@/stores/signingMethods/SignatureEditor'
import {
  CERTIFICATE_STATUS,
  isLockedForGood,
  lockQuestion,
  getSignMethodByTypeCertificate,
} from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethod, SigningMethodDetail } from '@/stores/signingMethods/types'

/** The user may see the method in the list, and no more. */
const ONLY_TO_LOOK_AT = '0x00103'

type Row = {
  tx: string
  value?: string | null
  /** Drawn in a way of its own, or with something that can be done about it. */
  type?: 'TRANG_THAI' | 'PIN' | 'SAVE_SESSION'
}

/** One signing method, with all that can be changed of it. Its screen makes one each time it opens. */
export class SigningMethodPage extends SignatureEditor {
  detail?: SigningMethodDetail = undefined
  /** Until when the remote-signing service asks for no approval. */
  sessionEnd?: string = undefined
  isRefreshing = false
  error?: string = undefined
  /** The service lets this user change nothing of it. */
  isRefused = false
  readonly loads = new Latest()

  constructor(
    store: Store,
    /** As the list has it. */
    readonly item: SigningMethod,
    /** The method isn't changed here. */
    readonly isToLookAt = false,
    edition?: Edition,
  ) {
    super(store, edition)
  }

  get isLocked() {
    return (this.detail ?? this.item).isDeleted === true
  }

  get isLockedForGood() {
    return isLockedForGood(this.item)
  }

  get isEditable() {
    return !this.isToLookAt && !this.isRefused
  }

  /** What there is to be seen and done beside the facts. */
  get offers() {
    return { managers: true, picture: !this.isRefused, deletion: true, buttons: true, lock: true }
  }

  get lockQuestion() {
    return lockQuestion(this.isLocked)
  }

  get isWaiting() {
    return this.item.certificateStatus === CERTIFICATE_STATUS.WAITING
  }

  get areManagersChanged() {
    const saved = (this.detail?.lstIdNameDTO ?? []).map(({ id }) => id)
    return !!this.detail && saved.join() !== this.lstUserIdManagement.join()
  }

  /** What there is to read of the method. */
  get rows(): Row[] {
    const it = this.detail
    if (!it) return []
    const isCloudCa = it.typeCertificate === SIGNING_METHOD.CLOUD_CA
    const rows: Row[] = [
      { tx: 'detailSigningMethod.taxcode/idcard', value: it.taxCode },
      { tx: 'detailSigningMethod.status', type: 'TRANG_THAI' },
      { tx: 'detailSigningMethod.cloudCAUser', value: it.cloudCaUsername },
      { tx: 'detailSigningMethod.mobileNumber', value: it.phoneNumber },
      { tx: 'detailSigningMethod.subjectName', value: it.issuedTo },
      { tx: 'detailSigningMethod.validFrom', value: formatDate(it.activeDate) },
      { tx: 'detailSigningMethod.validTo', value: formatDate(it.expireDate) },
      { tx: 'detailSigningMethod.serialNumber', value: it.serialNumber },
      ...(it.typeCertificate === SIGNING_METHOD.EASY_CA && !this.isRefused
        ? [{ tx: 'detailSigningMethod.pin', type: 'PIN' } as const]
        : []),
      { tx: 'detailSigningMethod.signingMethod', value: getSignMethodByTypeCertificate(it.typeCertificate) },
      { tx: 'detailSigningMethod.autoSync', value: isCloudCa ? i18n.t(`common.${it.isSync ? 'yes' : 'no'}`) : null },
      {
        tx: 'detailSigningMethod.expired_session_sign',
        value: formatDateTimeFull(this.sessionEnd),
        type: 'SAVE_SESSION',
      },
    ]
    return rows.filter(({ value, type }) => value || type === 'TRANG_THAI' || type === 'PIN')
  }

  protected get lockUrl() {
    return this.edition.apis.CHANGE_STATUS_SIGNATURE
  }

  protected get ids() {
    return { digitalCertificateId: this.item.id, digitalCertificateDetailId: this.item.idDetail }
  }

  /** Managers that are not saved yet are lost. */
  async getDetailSinature() {
    const wanted = this.loads.begin()
    this.isRefreshing = true
    this.error = undefined
    try {
      const detail = await this.readDetail()
      const sessionEnd = this.item.hasTransSaved ? await this.readSession() : undefined
      if (wanted()) this.take(detail, sessionEnd)
    } catch (error) {
      if (!wanted()) return
      if (isRefusedWith(error, [ONLY_TO_LOOK_AT])) return this.close(error.message)
      // What is on the screen already is still good.
      if (this.detail) return void tellFailure(error, 'Signing method')
      logError(error, 'Signing method')
      runInAction(() => (this.error = failureText(error)))
    } finally {
      if (wanted()) runInAction(() => (this.isRefreshing = false))
    }
  }

  /** The service turns the lock round: after a lost answer the same order might undo it. So the method is read. */
  async onConfirmChangeLockStatus(): Promise<void> {
    const isChanged = await changed(`${this.lockUrl}/${segment(this.item.idDetail)}`)
    if (isChanged === undefined) {
      runInAction(() => (this.detail = undefined))
      return this.getDetailSinature()
    }
    if (!isChanged) return
    // Somebody else may have turned it before: only the service knows what came out.
    const now = await busy(() => this.readDetail().catch(() => undefined))
    this.keep({ isDeleted: now ? now.isDeleted : !this.isLocked })
    showToastSuccess(i18n.t('detailSigningMethod.changeSuccess'))
  }

  /** Tells whether the managers are saved. */
  async onPressSaveUser() {
    const lstIdNameDTO = this.dataSignManagerDelay.map(({ id, name }) => ({ id, name }))
    const { lstUserIdManagement } = this
    const body = { ...nothingAsNull(this.detail ?? {}), ...this.ids, lstIdNameDTO, lstUserIdManagement }
    if (!(await changed(this.edition.apis.updateUserManager, body))) return false
    this.keep({ lstIdNameDTO })
    showToastSuccess(i18n.t('detailSigningMethod.changeSuccess'))
    return true
  }

  async deleteImage() {
    const body = { base64Image: null, imageName: '', idDetail: this.item.idDetail, ...this.ids }
    if (await changed(this.edition.apis.UPLOAD_IMAGE_SIGNATURE, body)) this.keep({ imagePath: '' })
  }

  /** The service asks for the user's approval of the next signature again. */
  async cloudCaDeleteExtension() {
    if (!(await changed(this.edition.apis.cloudCaDeleteExtension, this.ids))) return
    runInAction(() => (this.sessionEnd = undefined))
    showToastSuccess(i18n.t('detailSigningMethod.deleteSessionSuccess'))
  }

  async handleSaveEasyCAPin(pin: string) {
    const { id: digitalCertificateId, idDetail } = this.item
    if (!(await changed(AuthApis.saveEasyCAPIn, { pin, digitalCertificateId, idDetail }))) return
    this.keep({ pin })
    showToastSuccess(i18n.t('easyCA.savePinSuccess'))
  }

  protected async takePicture({ base64: base64Image, type }: PickedPicture) {
    if (!this.detail) return
    const body = { ...nothingAsNull(this.detail), ...this.ids, base64Image, imageName: type.replace('/', '.') }
    if (!(await changed(this.edition.apis.UPLOAD_IMAGE_SIGNATURE, body))) return
    this.keep({ imagePath: base64Image })
    showToastSuccess(i18n.t('detailSigningMethod.uploadSuccess'))
  }

  private async readDetail() {
    const { id, idDetail } = this.item
    const url = `${this.edition.apis.DETAIL_SIGNATURE}${segment(id)}/${segment(idDetail)}`
    return needed(await answered(ask<SigningMethodDetail>(url)))
  }

  /** Later changes send the whole record, so it has to know of the earlier ones. */
  private keep(changes: Partial<SigningMethodDetail>) {
    if (this.detail) this.detail = { ...this.detail, ...changes }
  }

  /** What is known of the method is still shown. */
  private close(reason: string) {
    this.isRefused = true
    if (!this.detail) this.take(this.item)
    showToastError(reason)
  }

  private take(detail: SigningMethodDetail, sessionEnd?: string) {
    this.detail = detail
    this.dataSignManagerDelay = (detail.lstIdNameDTO ?? []).map(({ id, name }) => ({ id, name }))
    this.sessionEnd = sessionEnd
  }

  /** The method is shown without it rather than not at all. */
  private async readSession() {
    const url = this.edition.apis.cloudCaTransactionCheck
    const session = await ifKnown(ask<{ expireDate: string }>(url, { body: this.ids }))
    return session?.expireDate
  }
}
