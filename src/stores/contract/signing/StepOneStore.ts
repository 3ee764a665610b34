import type { Id } from '@/core/api/endpoints'
import type { Store } from '@/core/store'

/** A certificate or other means that a user signs with. */
export type SigningMethod = { id: Id; idDetail: Id; typeCertificate: number }

export class StepOneStore {
  fileId = ''
  /** The signature under way is an approval. */
  isApproveContract = false
  /** The default method signs, without a choice. */
  isCertificateDefault = false
  /** The chosen method's picture of the signature. */
  base64Image = ''
  cloudCAInfo?: { cloudCaUserId?: string; idDetail: Id }

  constructor(readonly store: Store) {}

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
}
