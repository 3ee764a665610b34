import { submit, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { logError } from '@/platform/monitoring'
import { IdentityStep } from '@/stores/signing/IdentityStep'

/** What became of the photographs: the service accepts them, finds them wanting, or has something else against them. */
export type Verdict = 'verified' | 'poorPhotos' | 'refused'

const POOR_PHOTOS = '0x002413'

/** Has the signer's face and identity paper checked before a signature by another method. */
export class EkycSupportStore extends IdentityStep {
  /** The contract that the last check was passed for. Each is paid for: it counts until that contract is signed. */
  passedFor: Id = ''

  /** Ids come as numbers or as texts. */
  get isVerified() {
    return !!this.fileId && String(this.passedFor) === String(this.fileId)
  }

  /** Gives nothing when the check came to no decision, which the user has then been told. */
  async handleVerifyEKYC(): Promise<Verdict | undefined> {
    if (this.isVerified) return 'verified'
    if (!(await this.contractToSign())) return undefined
    const { stepOne } = this.siblings
    const { fileId: contractId, evidence } = this
    const wanted = this.visits.join()
    try {
      const reply = await submit(this.edition.apis.verifySupportOTP, { body: { ...evidence, contractId } })
      if (!wanted()) return undefined
      if (reply.success) this.passedFor = contractId
      await stepOne.getAmountEkycCheck(contractId).catch((error) => logError(error, 'Identity checks left'))
      if (!wanted()) return undefined
      if (reply.success) return 'verified'
      return reply.code === POOR_PHOTOS ? 'poorPhotos' : 'refused'
    } catch (error) {
      if (wanted()) await tellFailure(error, 'Identity check')
      return undefined
    }
  }

  /** Signs with a picture once the user has shown who they are. */
  async handleSignature() {
    const verdict = await this.handleVerifyEKYC()
    if (verdict === 'verified') void this.siblings.viewFile.handleSignatureKVEkycSup()
    return verdict
  }
}
