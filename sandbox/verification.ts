/*
 * Checks the proof of an identity and records on the world that it holds. Each route picks its
 * check from CHECKS by the kind of proof and calls verify only after it. A check that fails calls
 * refuse, which has to throw, as nothing else keeps the flow from reaching verify. The video calls
 * end in the same verify.
 */
import { certificateOf, type Signer } from './certificates'
import { checkIdentity, type Photographs } from './identityChecks'
import { TERMS_PAGES } from './profile'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

/** How an identity is proved, as the app and the service count it. */
const SIM_CA = 2
const CLOUD_CA = 4
const EKYC = 8

export type Profile = Record<'name' | 'taxCode' | 'email' | 'phone', string>

/** The account has proved who it is, and with that its edited profile holds. */
export const verify = (world: World, user: Account, edited?: Profile) => {
  user.isVerify = true
  if (!edited) return
  // Four fields belong to the enterprise and the rest to its holder. All four have to be in the
  // edited profile, since a missing one would be written over the record as undefined.
  const { name, taxCode, email, phone, ...holder } = edited
  Object.assign(world.enterprises.find(({ id }) => id === user.enterpriseId)!, { name, taxCode, email, phone })
  Object.assign(world.holders[user.enterpriseId], holder)
}

/** Where the terms are signed. */
type Signature = { listSignPosition: { pageNumber: number }[] }

/** Refuses a proof that doesn't hold. */
type Check = (world: World, user: Account, proof: Photographs & Signer & Signature) => void

const checkSignature: Check = (world, user, proof) => {
  certificateOf(world, user, proof)
  // One position on a page from 1 to TERMS_PAGES is enough, whatever the others are; an empty list
  // is refused.
  if (!proof.listSignPosition.some(({ pageNumber: page }) => page >= 1 && page <= TERMS_PAGES))
    refuse('0x002030', 'Điều khoản không có trang cần ký.')
}

const CHECKS: Record<number, Check> = { [SIM_CA]: checkSignature, [CLOUD_CA]: checkSignature, [EKYC]: checkIdentity }

export const verification: Feature = ({ both }) => {
  const paths = { [SIM_CA]: 'sign-sim-ca', [CLOUD_CA]: 'sign-cloud-ca', [EKYC]: 'ekyc' }
  for (const [type, path] of Object.entries(paths))
    both.post(`/verify-account/${path}`, ({ world, user, body }) => {
      if (user.isVerify) refuse('0x00115', 'Chủ thể đã được xác thực.')
      CHECKS[Number(type)](world, user, body)
      verify(world, user)
    })

  both.post('/verify-account/verify-and-update', ({ world, user, body, host }) => {
    const { id, taxCode } = body.enterpriseUpdateInfoDTO
    const enterprise = world.enterprises.find((it) => it.id === user.enterpriseId)!
    // On the contract host the tax code may change along with the rest; on the internal one it has
    // to stay.
    if (id !== enterprise.id || (host === 'internal' && taxCode !== enterprise.taxCode))
      refuse('0x00123', 'Không được thay đổi thông tin của chủ thể khác.')
    // The type has to be 2, 4 or 8, the keys of CHECKS.
    CHECKS[body.type](world, user, body.verifyEkycDTO ?? body.verifySignDTO)
    verify(world, user, body.enterpriseUpdateInfoDTO)
  })
}
