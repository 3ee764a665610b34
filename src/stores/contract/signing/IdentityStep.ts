import { tellFailure } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import type { Id } from '@/core/api/endpoints'
import { showMessage } from '@/core/alerts'
import { Latest } from '@/core/latest'
import type { SignEntity } from '@/stores/contract/signing/types'
import { IdentityPhotos } from '@/stores/shared/IdentityPhotos'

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
      const reply = await ApiRequest<SignableContract>(this.edition.apis.getInfomationAcceptSign(this.fileId))
      if (!wanted()) return
      if (reply.success) this.signable = reply.data
      else showMessage(reply.message)
    } catch (error) {
      if (wanted()) await tellFailure(error, 'Contract to be signed')
    } finally {
      if (wanted()) this.isLoadingSign = false
    }
  }

  /** What could not be read when the step opened is asked for again. */
  protected async contractToSign() {
    if (!this.signable) await this.getInfomationAcceptSign()
    return this.signable
  }

  /** The step closes. */
  leave() {
    this.visits.cancel()
    this.isLoadingSign = false
    this.clearPhotos()
  }
}
