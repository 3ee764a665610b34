import type { Id } from '@/core/api/endpoints'
import type { SignData } from '@/stores/contract/signing/types'
import { EditionStore } from '@/stores/shared/EditionStore'

/** A certificate or other means that a user signs with. */
export type SigningMethod = { id: Id; idDetail: Id; typeCertificate: number }

export class StepOneStore extends EditionStore {
  fileId = ''
  /** The signature under way is an approval. */
  isApproveContract = false
  /** The default method signs, without a choice. */
  isCertificateDefault = false
  /** The chosen method's picture of the signature. */
  base64Image = ''
  imageFromServer = ''
  cloudCAInfo?: { cloudCaUserId?: string; idDetail: Id }
  /** The chosen method. */
  objSignData?: SignData
  /** The same, handed on to the later steps. */
  dataSign: SignData = {}

  /** The approval shows no signature. */
  isApproveWithoutSignature = false
  /** The default method doesn't fit the party that signs; the rules that it may have missed follow. */
  checkValidateDefaultCertificate = false
  checkCertNumber = false
  checkName = false
  checkOtp = false
  allowOtp = false
  enterprisePhone = ''

  setFileId(fileId: string) {
    this.fileId = fileId
  }

  setIsApproveContract(isSet: boolean) {
    this.isApproveContract = isSet
  }

  /**
   * The user's default method for a contract. Methods are not read yet, so nobody has one and every signature starts
   * at the choice of a method.
   */
  async getInfomationSign(_isFresh: boolean, _contractId: Id): Promise<SigningMethod | null> {
    return null
  }

  /** Whether the enterprise may sign with its hardware module. */
  async checkShowHSM() {
    await this.store.enterpriseStore.fetchEnterpriseData()
    return this.store.enterpriseStore.getEnterpriseConfig()?.enableHsm === true
  }

  /** A PIN lives no longer than its signing, unless the user asked to keep it. */
  forgetPin() {
    if (this.objSignData && !this.objSignData.isSavePin) this.objSignData.pin = ''
  }
}
