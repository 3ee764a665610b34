import { accepted, ask, ifKnown } from '@/core/api/answers'
import { withQuery } from '@/core/api/client'
import type { Id } from '@/core/api/endpoints'
import { ContractUserRole, PermissionConfig, SIGNING_METHOD, SignatureType } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { filterAllowedCharacters } from '@/core/text'
import { showToastInfo } from '@/core/toasts'
import { EditionStore } from '@/stores/shared/EditionStore'
import { pickSignaturePicture, type PictureSource } from '@/stores/shared/signaturePicture'
import {
  availableKeys,
  firstSource,
  freshLook,
  isLocked,
  type LookKey,
  lookOf,
  missingTexts,
  offeredSources,
  pictureOf,
  type SavedLook,
  SOURCE,
  type Source,
  textOf,
  type TypedTexts,
} from '@/stores/signing/look/look'

/** Users of these types sign as customers. */
const CUSTOMERS: number[] = [
  PermissionConfig.USER_ENTERPRISE_CUSTOMER_TYPE,
  PermissionConfig.USER_CUSTOMER_ENTERPRISE,
  PermissionConfig.USER_CUSTOMER_PERSON,
]

/** How the signature looks, and the file that it is placed in. Each signature starts it afresh. */
export class StepTwoStore extends EditionStore {
  indexFilePdf = -1
  filePdfId: Id = ''

  /** Where the signature's picture comes from, a `SOURCE`. */
  indexOfActiveTab?: Source = SOURCE.REGISTERED
  /** The pictures of two of them, in Base64. */
  imagePathFromDevice = ''
  imageDrawPath = ''

  // The system's own signature, see `freshLook`
  dataConfig = freshLook().dataConfig
  dataEnter = freshLook().dataEnter
  dataSignInfoConfig = freshLook().dataSignInfoConfig
  imageSignatureFromSever = freshLook().imageSignatureFromSever
  drawSignatureImage = freshLook().drawSignatureImage
  signatureImage = freshLook().signatureImage
  signatureType = freshLook().signatureType
  signatureRatio = freshLook().signatureRatio
  signaturePosition = freshLook().signaturePosition
  alignContentPosition = freshLook().alignContentPosition
  nameSystemCTS = freshLook().nameSystemCTS
  timeSign = freshLook().timeSign
  /** How the letters look, where the user may choose that. */
  letters?: { isBold: boolean; isItalic: boolean } = undefined
  /** The size of the letters where no picture stands beside them. */
  fontSizeTextSign = 16
  /** How many characters a line that the user types may have. */
  longestText = 100
  /** The service has told how the user keeps it. */
  isLookKnown = false

  isLoadingSign = false

  /** The method that the source of the picture was chosen for, and the picture that it brought along. */
  chosenFor?: Id = undefined
  pictureOfMethod = ''
  /** What the user has uploaded, while that of a method takes its place. */
  ownPicture = ''
  /** The service was asked how the user keeps the look. */
  isLookAsked = false

  private loads = new Latest()

  get isClickChooseImage() {
    return this.indexOfActiveTab === SOURCE.REGISTERED
  }

  get isClickUpLoadImage() {
    return this.indexOfActiveTab === SOURCE.UPLOADED
  }

  get isClickDrawImage() {
    return this.indexOfActiveTab === SOURCE.DRAWN
  }

  get isClickSystemImage() {
    return this.indexOfActiveTab === SOURCE.SYSTEM
  }

  get offeredSources() {
    const { detail, stepOne } = this.siblings
    const { currentEnterpriseSign: party, currentUserSign: signer } = detail
    const isCustomer = CUSTOMERS.includes(this.store.loginStore.userType) || party?.isCreatedSide === false
    const isSigner =
      !stepOne.isApproveContract ||
      (signer?.role === ContractUserRole.APPROVE && signer.isSignDigitalCertificate && signer.showImage)
    return offeredSources(detail.isDigitised, isCustomer && !!isSigner, [detail.customerImagesConfig].flat())
  }

  /** What the system's signature can show, and what it does. */
  get availableKeys() {
    return availableKeys(this.siblings.stepOne.typeCertificate === SIGNING_METHOD.OTP, this.siblings.detail.isDigitised)
  }

  get shownKeys() {
    return this.availableKeys.filter((key) => this.dataConfig.some((it) => it.key === key && it.value))
  }

  /** Ticked lines that have no text. */
  get missingTexts() {
    return missingTexts(this.shownKeys, this.dataEnter)
  }

  /** What keeps the system's signature from being used, as the key of a text. */
  get missingLine() {
    if (!this.isClickSystemImage) return undefined
    if (!this.shownKeys.length) return 'stepTwo.warningConfigSignature'
    const [line] = this.missingTexts
    return line && `stepTwo.${textOf(line)}Required`
  }

  get email() {
    return this.siblings.stepOne.dataSign.email
  }

  /** The picture beside the text. */
  get picture() {
    return this.shownKeys.includes('isShowSignature') ? pictureOf(this) : undefined
  }

  set(fields: Partial<StepTwoStore>) {
    Object.assign(this, fields)
  }

  /**
   * The look opens for the chosen method. It starts with the settings that the service keeps for the user; what they
   * have changed stays, and another method only brings another source of the picture.
   */
  async comp() {
    const { idDetail } = this.siblings.stepOne.dataSign
    if (!this.isLookAsked || this.chosenFor !== idDetail) this.chooseFirstSource()
    this.set({ chosenFor: idDetail })
    if (!this.isLookAsked) await this.loadLook()
  }

  protected chooseFirstSource() {
    const { base64Image } = this.siblings.stepOne
    const source = firstSource(this.offeredSources, !!base64Image)
    const isReplaced = this.pictureOfMethod && this.imagePathFromDevice === this.pictureOfMethod
    const ownPicture = isReplaced ? this.ownPicture : this.imagePathFromDevice
    const pictureOfMethod = source === SOURCE.UPLOADED ? base64Image : ''
    const imagePathFromDevice = pictureOfMethod || ownPicture
    this.set({ indexOfActiveTab: source, imagePathFromDevice, pictureOfMethod, ownPicture })
  }

  /** The default certificate has no picture: the system's signature stands in, as the user keeps it. */
  async compDefaultCertificate() {
    this.set({ indexOfActiveTab: SOURCE.SYSTEM })
    await this.loadLook()
  }

  /** Nothing of the last signature, or of another user, stays in this one. */
  private async loadLook() {
    const wanted = this.loads.begin()
    this.set({ ...freshLook(), isLookAsked: true, isLookKnown: false, isLoadingSign: true })
    try {
      await Promise.all([this.getUserConfig(), this.getDateSignature()])
    } finally {
      if (wanted()) this.set({ isLoadingSign: false })
    }
  }

  private async getUserConfig() {
    const wanted = this.loads.join()
    const { isDigitised } = this.siblings.detail
    const url = withQuery(this.edition.apis.getUserConfig, isDigitised ? { type: 'DIGITAL' } : null)
    const reply = await accepted(ask<{ signInfoConfig?: SavedLook }>(url))
    if (!wanted()) return
    const kept = reply?.data?.signInfoConfig
    const saved = kept && this.readLook(kept)
    this.set({
      ...lookOf(saved, this.availableKeys, isDigitised),
      letters: this.letters && { isBold: saved?.fontWeight === 'bold', isItalic: saved?.fontStyle === 'italic' },
      isLookKnown: !!reply,
    })
  }

  /** The look as it was kept. A ticked line without its text asks for it. */
  protected readLook(saved: SavedLook) {
    return saved
  }

  /** Puts the service's present time into the signature. While that can't be had it shows none. */
  async getDateSignature() {
    const wanted = this.loads.join()
    const now = await ifKnown(ask<{ date?: string }>(this.edition.apis.getDateSignature))
    if (wanted()) this.set({ timeSign: now?.date ?? '' })
  }

  /** A first step opens: no file is in front yet. */
  compInfoChangeStep3() {
    this.setIndexFilePdf(-1, '')
  }

  onClickItemTabSign(source: Source) {
    this.indexOfActiveTab = source
  }

  getImageLaunchCamera() {
    return this.takePicture('camera')
  }

  getImageLaunchImageLibrary() {
    return this.takePicture('library')
  }

  private async takePicture(source: PictureSource) {
    const base64 = (await pickSignaturePicture(source))?.base64
    if (base64) this.set(this.isClickSystemImage ? { signatureImage: base64 } : { imagePathFromDevice: base64 })
  }

  /** Tells whether the signature has the picture that it needs, and says so if not. */
  validateStepTwo() {
    const missing = this.missingPicture
    if (missing) showToastInfo(i18n.t(missing), false)
    return !missing
  }

  private get missingPicture() {
    if (this.isClickUpLoadImage) return !this.imagePathFromDevice && 'stepTwo.uploadRequired3'
    if (this.isClickDrawImage) return !this.imageDrawPath && 'stepTwo.drawRequired'
    if (!this.shownKeys.includes('isShowSignature') || this.picture) return false
    return this.signatureType === SignatureType.DRAW ? 'stepTwo.drawRequired1' : 'stepTwo.updateRequired'
  }

  /** Ticks a line of the system's signature, or takes it out. */
  toggle(key: LookKey) {
    if (isLocked(key, this.siblings.detail.isDigitised)) return
    this.dataConfig = this.dataConfig.map((it) => (it.key === key ? { key, value: !it.value } : it))
  }

  setText(field: keyof TypedTexts, text: string) {
    this.dataEnter = { ...this.dataEnter, [field]: filterAllowedCharacters(text) }
  }

  setIndexFilePdf(index: number, fileId: Id) {
    this.indexFilePdf = index
    this.filePdfId = fileId
  }
}
