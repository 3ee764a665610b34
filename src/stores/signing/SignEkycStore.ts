/*
 * Gives the signing engine the photographs and the places to sign, once the contract has been read
 * for the current visit.
 */
import { placesToSign } from '@/stores/signing/engine/photographs'
import { IdentityStep } from '@/stores/signing/IdentityStep'

/** Signs with the user's face and identity paper. */
export class SignEkycStore extends IdentityStep {
  async handleSignature() {
    const contract = await this.contractToSign()
    // Without the contract its places are unknown.
    if (!contract) return
    const { viewFile } = this.siblings
    const positions = placesToSign(contract.contractSignEntityList, viewFile.signPositionsStamp)
    await viewFile.handleSignatureEkyc(this.evidence, positions)
  }
}
