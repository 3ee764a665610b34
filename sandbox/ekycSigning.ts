/*
 * Lets a signer sign a contract by eKYC in two calls. The first draws on the contract's quota,
 * checks the photographs and records the success in the contract's identity rules, which carry the
 * remaining counts from one request to the next. The second checks the right to sign and the
 * photographs, puts the stamps on the files and completes the user's step.
 */
import { SIGNING_METHOD } from '../src/core/constants/codes'
import { contractFor } from './contractList'
import { checkPhotographs } from './identityChecks'
import { identityRules, type IdentityRules } from './records/identityChecks'
import { type Feature, refuse } from './service'
import { complete, putOn, stampOf, stepToSign } from './signing'

/** Signing with, or after, photographs of the signer's face and identity paper. */

/** Whatever comes of a check, it is used up. */
const useUp = (rules: IdentityRules) => {
  if (!rules.ekycSupportConfig) refuse('0x002416', 'Hợp đồng này không yêu cầu xác thực eKYC.')
  // A setting of 2 draws on the advanced quota, and other settings that get past the check above
  // draw on the ordinary one.
  const quota = rules.ekycSupportConfig === 2 ? 'quantityAdvancedEkyc' : 'quantityEkyc'
  // Stops the count from going below zero: with 1 left, the first check leaves 0 and the second is
  // refused.
  if (!rules[quota]) refuse('0x002414', 'Đã hết lượt xác thực eKYC của hợp đồng này.')
  rules[quota]--
}

export const ekycSigning: Feature = ({ both }) => {
  both.get('/ekyc/get-quantity-by-contractId/:id', ({ world, params }) => {
    const { quantityEkyc, quantityAdvancedEkyc } = identityRules(world, params.id)
    return { quantityEkyc, quantityAdvancedEkyc }
  })

  both.post('/ekyc/validate-ekyc-otp-support', ({ world, user, body }) => {
    const rules = identityRules(world, contractFor(world, user, body.contractId).id)
    // Comes before the photographs are looked at, so a check that they fail still costs one.
    useUp(rules)
    checkPhotographs(body)
    // Counts down the refusals still to come: with 2, two checks of good photographs are refused
    // and the third succeeds, quota permitting.
    if (rules.poorPhotos) {
      rules.poorPhotos--
      refuse('0x002413', 'Khuôn mặt không khớp với ảnh trên giấy tờ.')
    }
    rules.isVerified = true
  })

  both.post('/ekyc/verify-ekyc', ({ world, user, body }) => {
    const contract = contractFor(world, user, body.contractId)
    if (!stepToSign(contract, user) || !identityRules(world, contract.id).allowEkyc)
      refuse('0x00123', 'Quý khách không có quyền ký hợp đồng này bằng eKYC.')
    checkPhotographs(body)
    const signer = { issuedTo: user.fullName }
    const places: Parameters<typeof stampOf>[0][] = JSON.parse(body.listSignPosition)
    places.forEach((place, i) => {
      const position = { ...place, pageNumber: Number(place.pageNumber) }
      // Places are planned in the contract itself. Those that the signer has chosen come one a file.
      const file = contract.mainFiles[contract.hasPlaces ? 0 : i]
      // An empty picture is passed on as undefined, the same as a missing one.
      putOn(file, [stampOf(position, signer, body.base64Image || undefined)])
    })
    complete(contract, user, { method: SIGNING_METHOD.EKYC, signer })
  })
}
