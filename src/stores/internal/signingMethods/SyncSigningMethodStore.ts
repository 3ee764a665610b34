/*
 * Renews a cloud signing method in one run: handleUpdate calls save, which loads the stored detail
 * if that has not succeeded yet, finds the provider's certificate, builds the request, uploads a
 * newly picked picture and submits. The upload must precede the submit, because its answer
 * supplies the request's imagePath. The screen may call getDetailMethod beforehand to show the
 * method, and both ways fill the same method, picture and managers.
 */
import { runInAction } from 'mobx'
import { answered, ask, needed, submit } from '@/core/api/answers'
import { AuthApisInternal, segment } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { toISODate } from '@/core/dates'
import { busy } from '@/core/dialogs'
import { internalEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { told } from '@/core/nulls'
import { SessionEnded } from '@/core/session'
import type { Store } from '@/core/store'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { makeForm } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import type { PickedPicture } from '@/platform/pickPicture.types'
import type { RenewedMethod } from '@/stores/internal/signingMethods/types'
import { tellDoubt } from '@/stores/signingMethods/changes'
import { SignatureEditor } from '@/stores/signingMethods/SignatureEditor'
import type { FoundCertificate, SigningMethodDetail } from '@/stores/signingMethods/types'

const ENTERPRISE = 1

const readable = (date: unknown) => {
  const text = toISODate(date)
  // A missing date stops the renewal. Since save builds the request before it uploads, no picture
  // has been sent by then.
  if (!text) throw new Error(`No date: ${date}`)
  return text
}

/** Registers a method again, with the certificate that its provider has now. Its screen makes one as it opens. */
export class SyncSigningMethodStore extends SignatureEditor {
  method: RenewedMethod
  /** The terms are accepted. */
  isConfirm = false
  /** The picture of the signature in Base64, and its file when it was picked here. */
  picture?: string = undefined
  private newPicture?: PickedPicture = undefined
  /** What the method has beside its certificate is known: without that it would be lost. */
  private isLoaded = false

  constructor(
    store: Store,
    private readonly entry: RenewedMethod,
    /** 1 the enterprise, 2 the user. */
    private readonly own: number,
  ) {
    super(store, internalEdition)
    this.method = entry
  }

  get hasManagers() {
    return this.own === ENTERPRISE
  }

  setIsConfirm(isAccepted: boolean) {
    this.isConfirm = isAccepted
  }

  clearPicture() {
    this.picture = undefined
    // Without this, save would still upload the picture that was taken away.
    this.newPicture = undefined
  }

  /** A failure is told only when it keeps the user from saving. */
  async getDetailMethod() {
    await busy(() => this.load().catch((error) => logError(error, 'Method to synchronise')))
  }

  /** Tells whether the method has its new certificate, or may have it. */
  handleUpdate() {
    return busy(async () => {
      try {
        return await this.save()
      } catch (error) {
        logError(error, 'Synchronising a signing method')
        // An ended session gets no toast here, yet the result is false all the same.
        if (!(error instanceof SessionEnded)) showToastError(i18n.t('common.systemError'))
        return false
      }
    })
  }

  protected takePicture(picture: PickedPicture) {
    this.picture = picture.base64
    this.newPicture = picture
  }

  private async load() {
    const { id, idDetail } = this.entry
    const url = `${AuthApisInternal.DETAIL_SIGNATURE}${segment(id)}/${segment(idDetail)}`
    const detail = needed(await answered(ask<SigningMethodDetail>(url)))
    runInAction(() => {
      // The later spread wins: a field that told leaves of the entry replaces the same field of
      // the stored detail.
      this.method = { ...detail, ...told(this.entry) }
      // A picture picked while the detail was on its way is kept.
      if (!this.newPicture) this.picture = detail.imagePath
      // Managers already in the list are set aside and the list is emptied, so that the stored
      // ones go in first and the others follow. For a user's own method the list stays empty.
      const added = this.dataSignManagerDelay
      this.dataSignManagerDelay = []
      if (this.hasManagers) [...(detail.lstIdNameDTO ?? []), ...added].forEach(this.clickSignManager)
      // Set last, so that a load that fails leaves it false and save tries again.
      this.isLoaded = true
    })
  }

  private async save() {
    // getDetailMethod merely logs its failure, so the detail may still be missing here. An error
    // of this second attempt reaches handleUpdate and ends the renewal.
    if (!this.isLoaded) await this.load()
    const certificate = await this.findCertificate()
    const body = this.requestOf(certificate)
    const picture = this.newPicture && (await this.upload(this.newPicture))
    // Null without a new picture, and also after a refused upload, which does not stop the
    // renewal.
    const imagePath = (picture?.success && picture.data) || null
    body.digitalCertificateDetail[0].imagePath = imagePath
    // Only an error of this submit can leave the outcome in doubt. Once tellDoubt has told the
    // user so, the reply is undefined and the method counts as perhaps renewed; other errors go on
    // to handleUpdate, which answers false.
    const reply = await submit(AuthApisInternal.resaveVeluna, { body }).catch(async (error) => {
      if (await tellDoubt(error)) return undefined
      throw error
    })
    if (!reply) return true
    if (!reply.success) {
      showToastError(reply.message || i18n.t('common.systemError'))
      return false
    }
    // The method itself is renewed by now, so a refused picture changes the toast but not the
    // result.
    if (picture && !imagePath) showToastError(picture.message || i18n.t('common.systemError'))
    else showToastSuccess(i18n.t('detailSigningMethod.updateSignatureSuccess'))
    return true
  }

  private async findCertificate() {
    const { cloudCaUsername, providerName, serialNumber } = this.method
    const { getItemCloudCAHaveLogin, getItemCloudCAHaveLoginPersonal } = AuthApisInternal
    const { enterpriseId } = this.store.loginStore
    // An enterprise's certificates are searched with its enterpriseId, a user's own through
    // another endpoint and without that id.
    const url = this.hasManagers ? getItemCloudCAHaveLogin : getItemCloudCAHaveLoginPersonal
    const body = { cloudCaUsername, providerName, ...(this.hasManagers && { enterpriseId }) }
    const found = await answered(ask<FoundCertificate[]>(url, { body }))
    // The account may hold several certificates; the one with the method's serial number is taken,
    // and without it the renewal ends in an error.
    const certificate = found?.find((it) => it.serialNumber === serialNumber)
    if (!certificate?.certificates) throw new Error(`No certificate ${serialNumber}`)
    return { ...certificate, certRawdata: certificate.certificates[0] ?? '' }
  }

  private async upload({ uri, name, type }: PickedPicture) {
    const form = await makeForm({}, [{ field: 'image', uri, name, type }])
    return submit<string>(AuthApisInternal.uploadImageCertificate, { body: form })
  }

  /**
   * The credential, algorithm, distinguished name and raw data come from the certificate just
   * found, the other certificate fields from the merged method. The imagePath starts as null, and
   * save fills it in after the upload.
   */
  private requestOf({ credentialId, signAlgo, distinguishedName, certRawdata }: Certificate) {
    const { method } = this
    const { enterpriseId, isSetDefault, providerName, providerId, cloudCaUsername } = method
    const { taxCode, issuedBy, issuedTo, serialNumber } = method
    return {
      digitalCertificateId: this.entry.id,
      digitalCertificateDetailId: method.idDetail,
      enterpriseId,
      typeCertificate: SIGNING_METHOD.CLOUD_CA,
      isSetDefault,
      phoneNumber: '',
      filePath: '',
      fileName: '',
      own: this.own,
      lstUserIdManagement: this.lstUserIdManagement,
      digitalCertificateDetail: [
        {
          activeDate: readable(method.activeDate),
          expireDate: readable(method.expireDate),
          taxCode,
          imagePath: null as string | null,
          signAlgo,
          taxcodeCertno: taxCode,
          cloudCaUserId: '',
          issuedBy,
          distinguishedName,
          serialNumber,
          certRawdata,
          providerName: '',
          issuedTo,
        },
      ],
      providerName,
      providerId,
      cloudCaUsername,
      credentialId,
    }
  }
}

type Certificate = FoundCertificate & { certRawdata: string }
