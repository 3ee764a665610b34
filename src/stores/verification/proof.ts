import { ask, tellFailure } from '@/core/api/answers'
import { DialogService, DialogType } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import type { EditionStore } from '@/stores/shared/EditionStore'

/** The ways to prove an identity, as the service counts them. */
export const ProofType = { simCA: 2, cloudCA: 4, ekyc: 8 } as const

type Proof = { type: (typeof ProofType)[keyof typeof ProofType]; url: string; body: object }

/**
 * The user may have to confirm it on their phone first, which takes its time. Nothing else uncovers the screen when the
 * line has died without a word.
 */
const SECONDS = 600

/** The service's refusal of a proof. */
export type Refusal = { code: string; message: string }

const proofPart = ({ type, body }: Proof) => {
  if (type === ProofType.ekyc) return { verifyEkycDTO: body }
  return { verifySignDTO: type === ProofType.cloudCA ? { signMethod: type, ...body } : body }
}

/**
 * Sends a proof of who the user is, together with what they edited in their profile. Gives the refusal when the service
 * doesn't accept it, and nothing when the proof came to no decision, which the user has then been told.
 */
export const sendProof = async (store: EditionStore, proof: Proof): Promise<'verified' | Refusal | undefined> => {
  const { dataUnidentifiedObject: enterpriseUpdateInfoDTO } = store.siblings.profile
  const verify = store.store.loginStore.isVerify === true
  const [url, body] = enterpriseUpdateInfoDTO
    ? [store.edition.apis.verifyAndUpdate, { enterpriseUpdateInfoDTO, type: proof.type, ...proofPart(proof), verify }]
    : [proof.url, proof.body]
  try {
    const reply = await ask<{ status?: string; message?: string }>(url, { body, seconds: SECONDS })
    if (!reply.success) return { code: reply.code, message: reply.message }
    if (reply.data?.status !== 'ERROR') return 'verified'
    const message = reply.data.message || i18n.t('viewFile.signFail')
    DialogService.show({ type: DialogType.none, title: i18n.t('viewFile.verifyFailed'), message })
  } catch (error) {
    await tellFailure(error, 'Proof of identity')
  }
  return undefined
}
