import { showMessage } from '@/core/alerts'
import { ask, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { IdentityPhotos } from '@/stores/shared/IdentityPhotos'
import type { SignEntity } from '@/stores/signing/types'

type SignableContract = { contractSignEntityList?: SignEntity[] | null }

/** A step of a signature that photographs the signer and their identity paper. */
export abstract class IdentityStep extends IdentityPhotos {
  fileId: Id = ''
  isLoadingSign = false
  /** The contract as the service has it now. Until it has come, nothing is signed or used up. */
  signable?: SignableContract
  protected visits = new Latest()

  get certificateId() {
    return this.siblings.stepOne.certificateId
  }

  /** The step opens for a contract: nothing of the last one is left. */
  comp(contractId: Id) {
    this.clearPhotos()
    this.fileId = contractId
    this.signable = undefined
    return this.getInfomationAcceptSign()
  }

  async getInfomationAcceptSign() {
    const wanted = this.visits.begin()
    this.isLoadingSign = true
    try {
      const reply = await ask<SignableContract>(this.edition.apis.getInfomationAcceptSign(this.fileId))
      if (!wanted()) return undefined
      if (reply.success && reply.data) return (this.signable = reply.data)
      showMessage(reply.success ? this.edition.text('common.systemError') : reply.message)
    } catch (error) {
      if (wanted()) await tellFailure(error, 'Contract to be signed')
    } finally {
      if (wanted()) this.isLoadingSign = false
    }
    return undefined
  }

  /** What could not be read when the step opened is asked for again. Nothing once the step serves another contract. */
  protected async contractToSign() {
    return this.signable ?? (await this.getInfomationAcceptSign())
  }

  /** The step closes. */
  leave() {
    this.visits.cancel()
    this.isLoadingSign = false
    this.clearPhotos()
    this.siblings.viewFile.resetOTPSigningStates()
  }
}
