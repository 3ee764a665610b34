import { showMessage } from '@/core/alerts'
import type { Id } from '@/core/api/endpoints'
import { CustomerType, PermissionConfig, SCOPE_TYPES, SIGNING_METHOD } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { Latest } from '@/core/latest'
import { recordIn } from '@/core/nulls'
import { showToastCenter, showToastInfo } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'
import { listMethods, loadIdentityChecks, loadLatest, loadMethods, loadRules } from '@/stores/signing/method/load'
import {
  firstMethod,
  misfitOf,
  misfitText,
  shownGroups,
  signDataOf,
  type SigningParty,
} from '@/stores/signing/method/methods'
import type { SignData, SigningMethodItem } from '@/stores/signing/types'

/** No row of the list. */
const NOTHING_CHOSEN = ''

/** The first step of a signature: what the contract demands of its signer, and the method that they choose. */
export class StepOneStore extends EditionStore {
  /** The contract that is being signed. */
  fileId: Id = ''
  isLoadingSign = false
  /** The signature under way is an approval. */
  isApproveContract = false
  /** The approval shows no signature. */
  isApproveWithoutSignature = false

  // What the service allows on this contract, see `ServiceRules`
  allowOtp?: boolean = false
  allowImage?: boolean = false
  allowEkyc?: boolean = false
  allowAdvancedEkyc?: boolean = false
  checkCertNumber = false
  checkName = false
  checkOtp = false
  ekycSupportConfig = 0
  /** It refuses to tell, which the user hears. */
  lacksRules = false
  /** Of the customer's identity paper, a `CERTIFICATE_TYPE`. */
  certificateId?: number
  /** Identity checks that are left. */
  quantityEkyc?: number
  quantityAdvancedEkyc?: number

  // The user's methods by kind
  dataCASign: SigningMethodItem[] = []
  dataCloudCA: SigningMethodItem[] = []
  dataSimCA: SigningMethodItem[] = []
  dataOtp: SigningMethodItem[] = []
  listEasyCA: SigningMethodItem[] = []
  dataKV: SigningMethodItem[] = []
  dataEkyc: SigningMethodItem[] = []
  /** The one that the user signed with last. */
  dataInformationPTK?: SigningMethodItem
  /** The one that was chosen for the user; its group is open at first. */
  lastestSigningMethod?: SigningMethodItem

  /** The `idDetail` of the chosen row. */
  index: Id = NOTHING_CHOSEN
  /** The chosen method; of an EasyCA certificate it has the PIN. */
  objSignData?: SignData
  /** The same, without the PIN, for the later steps. */
  dataSign: SignData = {}
  /** The default certificate signs, without a choice. */
  isCertificateDefault = false

  /** Notices of the placement screen: no identity check is left, or the customer's paper can't be checked. */
  isShowModalEkyc = false
  isShowModalNotSupport = false
  disableButtonSign = false

  readonly loads = new Latest()

  get allSigningMethod() {
    return [this.dataCASign, this.dataSimCA, this.dataOtp, this.dataCloudCA, this.listEasyCA].flat()
  }

  /** The chosen row. */
  get chosenMethod() {
    const methods = [...this.allSigningMethod, ...this.dataKV, ...this.dataEkyc]
    return methods.find((it) => it.idDetail === this.index)
  }

  get isContinueBtn() {
    return !!this.chosenMethod
  }

  get typeCertificate() {
    return this.dataSign.typeCertificate
  }

  get phoneNumber() {
    return this.dataSign.phoneNumber ?? ''
  }

  /** The signature's picture that is stored with the method. */
  get base64Image() {
    return this.dataSign.base64Image ?? ''
  }

  get imageFromServer() {
    return this.base64Image
  }

  /** Whom the signature names. */
  get signByDefault() {
    const { typeCertificate, phoneNumber, issuedTo } = this.dataSign
    return (typeCertificate === SIGNING_METHOD.OTP ? phoneNumber : issuedTo) ?? ''
  }

  get nameSignByDefault() {
    // Photographs of the signer stand for no enterprise of their own.
    return (this.dataSign.enterpriseName || this.signingParty.enterpriseName) ?? ''
  }

  get cloudCAInfo() {
    const { cloudCaUserId, idDetail } = this.dataSign
    return idDetail === undefined ? undefined : { cloudCaUserId, idDetail }
  }

  /** As the contract names the party whose turn it is. */
  get signingParty(): SigningParty {
    const { data } = this.siblings.detail.dataEntepriseUserSign
    return data?.enterpriseSign?.find((it) => it.enterpriseId === data.enterpriseSignIdInFlow) ?? {}
  }

  get enterprisePhone() {
    return this.signingParty.enterprisePhone ?? ''
  }

  /** What the contract demands of the chosen method and it doesn't have. */
  get misfit() {
    return this.misfitAs(false)
  }

  /** A default certificate signs without a choice, and is held to more. */
  misfitAs(isDefault: boolean) {
    return misfitOf(this.dataSign, this.signingParty, this, isDefault)
  }

  /** Tells whether the chosen method may sign, and says so if not. */
  validateSigningMethod() {
    const { misfit, enterprisePhone, objSignData } = this
    const { text } = this.edition
    const lacksPin = objSignData?.typeCertificate === SIGNING_METHOD.EASY_CA && !objSignData.pin
    if (misfit) showToastInfo(misfitText(misfit, enterprisePhone, text), false)
    else if (lacksPin) showToastCenter(text('stepOne.pleaseEnterPin'))
    return !misfit && !lacksPin
  }

  /** A signature that isn't seen asks for its method, even of those who have a default one. */
  get mayTakeDefault() {
    return !this.isApproveWithoutSignature
  }

  /** The contract asks for an identity check, and none was passed for it. */
  get needsIdentityCheck() {
    const isPassed = !!this.fileId && String(this.siblings.ekycSupport.passedFor) === String(this.fileId)
    return !isPassed && (this.ekycSupportConfig === 1 || this.ekycSupportConfig === 2)
  }

  /** How many are left; nothing while that can't be had. */
  get identityChecksLeft() {
    return this.ekycSupportConfig === 1 ? this.quantityEkyc : this.quantityAdvancedEkyc
  }

  get hasNoIdentityCheckLeft() {
    return this.needsIdentityCheck && this.identityChecksLeft === 0
  }

  get isPerson() {
    return this.store.loginStore.userType === PermissionConfig.USER_CUSTOMER_PERSON
  }

  get offersEasyCa() {
    return this.store.loginStore.enterpriseType === SCOPE_TYPES.QUILLON
  }

  /** The kinds of methods that the user chooses from. */
  get shownGroups() {
    return shownGroups(this, this)
  }

  /** The chosen method is one that the user sees and may take. */
  get isMethodChosen() {
    return this.shownGroups.some((it) => !it.isLocked && it.methods.some(({ idDetail }) => idDetail === this.index))
  }

  set(fields: Partial<StepOneStore>) {
    Object.assign(this, fields)
  }

  /**
   * Reads what the user may sign the contract with, and chooses for them. Gives their default certificate when that can
   * sign without a choice. Fails with `message` and `code` when the service lists no methods.
   */
  getInfomationSign(isFresh: boolean, contractId: Id, isCovered = false): Promise<SigningMethodItem | null> {
    const load = () => loadMethods(this, isFresh, contractId)
    return isCovered ? busy(load) : load()
  }

  /** What the service lists for the user. */
  listMethods() {
    return listMethods(this)
  }

  /** What the user has signed with last. */
  loadLatest() {
    return loadLatest(this)
  }

  /** The step opens. The methods are there already. */
  comp(contractId: Id) {
    this.set({ isApproveWithoutSignature: false })
    return this.open(contractId)
  }

  /** The user comes back from a later step to choose again. */
  compRefreshStepOne(contractId: Id) {
    this.set({ index: NOTHING_CHOSEN })
    return this.open(contractId, async () => {
      const refusal = await loadRules(this, contractId)
      if (refusal) showMessage(refusal)
      await this.getAmountEkyc(contractId)
    })
  }

  private async open(contractId: Id, loadMore?: () => Promise<void>) {
    const wanted = this.loads.begin()
    this.set({
      isLoadingSign: true,
      fileId: contractId,
      isShowModalEkyc: this.hasNoIdentityCheckLeft,
      isShowModalNotSupport: false,
      disableButtonSign: false,
      isCertificateDefault: false,
    })
    this.siblings.stepTwo.compInfoChangeStep3()
    try {
      this.handleCheckIsApproveWithoutSignature()
      await loadMore?.()
    } catch (error) {
      logError(error, 'Signing method')
    } finally {
      if (wanted()) this.set({ isLoadingSign: false })
    }
  }

  /** The contract may want the user's approval without a signature to see. */
  handleCheckIsApproveWithoutSignature() {
    const { signConfig } = this.siblings.detail.currentUserSign ?? {}
    if (signConfig)
      this.isApproveWithoutSignature = String(recordIn<{ showImage: boolean }>(signConfig).showImage) === 'false'
  }

  async getAmountEkyc(contractId: Id) {
    if (await loadIdentityChecks(this, contractId)) this.set({ isShowModalEkyc: this.hasNoIdentityCheckLeft })
  }

  /** After an identity check: without another one left, the chosen method can't sign any more. */
  async getAmountEkycCheck(contractId: Id) {
    const isKnown = await loadIdentityChecks(this, contractId)
    if (isKnown && this.hasNoIdentityCheckLeft) this.set({ index: NOTHING_CHOSEN })
  }

  /** Whether the enterprise may sign with its hardware module. */
  async checkShowHSM() {
    const { enterprise } = this.siblings
    if (!enterprise.getEnterpriseConfig()) await enterprise.fetchEnterpriseData()
    return enterprise.getEnterpriseConfig()?.enableHsm === true
  }

  /** Chooses for a user without a default certificate. */
  setDefaultSignMethod() {
    const isPersonal = this.siblings.enterprise.getEnterpriseInfo()?.enterpriseType === CustomerType.PERSIONAL_CUSTOMTER
    const prefersOtp = isPersonal && this.siblings.detail.serviceType.allowOtp === true
    const method = firstMethod(this, this.dataInformationPTK, prefersOtp)
    this.lastestSigningMethod = method
    if (method) this.handleOnclickItem(method)
    else this.index = NOTHING_CHOSEN
  }

  handleOnclickItem(method: SigningMethodItem) {
    const { pin, ...dataSign } = signDataOf(method)
    this.set({ index: method.idDetail, isShowModalEkyc: false, objSignData: { ...dataSign, pin }, dataSign })
  }

  /** What the user types for an EasyCA certificate, and whether the service shall keep it. */
  updatePin(idDetail: Id, entry: { pin: string } | { isSavePin: boolean }) {
    this.listEasyCA = this.listEasyCA.map((it) => (it.idDetail === idDetail ? { ...it, ...entry } : it))
    if (this.objSignData?.idDetail === idDetail) this.objSignData = { ...this.objSignData, ...entry }
  }

  /** A PIN lives no longer than its signing, unless the user asked to keep it. */
  forgetPin() {
    const forget = <T extends SignData | SigningMethodItem>(it: T): T => (it.isSavePin ? it : { ...it, pin: '' })
    this.listEasyCA = this.listEasyCA.map(forget)
    if (this.objSignData) this.objSignData = forget(this.objSignData)
  }

  setFileId(fileId: Id) {
    this.fileId = fileId
  }

  setIsApproveContract(isSet: boolean) {
    this.isApproveContract = isSet
  }

  setCertificateDefault(isSet: boolean) {
    this.isCertificateDefault = isSet
  }

  setIsShowModalNotEkyc(isShown: boolean) {
    this.isShowModalEkyc = isShown
  }

  setIsShowModalNotSupport(isShown: boolean) {
    this.isShowModalNotSupport = isShown
  }
}
