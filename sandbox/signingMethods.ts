/*
 * Answers the app's questions about how a user can sign: which methods they have, which one they
 * used last, and what a contract allows. The answers come from the world's records, identityRules
 * and now(), and no route here changes a record. The methods themselves are served on the contract
 * host alone, while the rules, the customer's certificate and the date go to both hosts.
 */
import { SIGNING_METHOD } from '../src/core/constants/codes'
import { now } from './records/dates'
import { identityRules } from './records/identityChecks'
import type { Method } from './records/signingMethods'
import type { Feature } from './service'
import type { Account, World } from './world'

const { HSM, SIM_CA, OTP, NO_IMAGE, CLOUD_CA, EASY_CA } = SIGNING_METHOD

/** What each of the four questions for methods brings: the first one also what needs no certificate of the user's. */
const KINDS: Record<string, number[]> = {
  CLOUD_CA: [CLOUD_CA, HSM, NO_IMAGE],
  SIM_CA: [SIM_CA],
  EASY_CA: [EASY_CA],
  OTP: [OTP],
}

const methodsOf = (world: World, me: Account) =>
  world.signingMethods.filter((it) => it.userId === me.userId && !it.isDeleted)

const group = (methods: Method[], type: number) => {
  const listCert = methods.filter((it) => it.typeCertificate === type)
  // A type without methods brings an empty array, which flatMap drops: a user with SIM_CA alone
  // gets [] when asked for EASY_CA.
  return listCert.length ? [{ type, listCert }] : []
}

export const signingMethods: Feature = ({ both, contract }) => {
  contract.get('/digital-certificate/get-certificate/:enterpriseId/:kind', ({ world, user, params }) =>
    (KINDS[params.kind] ?? []).flatMap((type) => group(methodsOf(world, user), type)),
  )

  /** The method of the user's last signature. */
  contract.get('/digital-signature/get-certificate-lastest', ({ world, user }) => {
    const kind = world.latestMethods.get(user.userId)
    // Deleted methods are already left out, so null comes back once the user has none of that type
    // any more.
    return methodsOf(world, user).find((it) => it.typeCertificate === kind) ?? null
  })

  const rules = ({ world, user, params }: { world: World; user: Account; params: Record<string, string> }) => {
    const { allowOtp, allowEkyc, ekycSupportConfig } = identityRules(world, params.id)
    return {
      allowOtp,
      allowImage: true,
      allowEkyc,
      allowAdvancedEkyc: false,
      checkCertNumber: false,
      checkName: false,
      checkOtp: user.userType === 5,
      ekycSupportConfig,
    }
  }
  both.get('/auto-sign/getServiceTypeByContractId/:id', rules)
  both.get('/auto-sign/getServiceTypeByContractIdForApprove/:id', rules)
  both.get('/customer/detail-customer-by-enterprise/:id', ({ world, user, params }) => ({
    certificateId: identityRules(world, params.id).certificateId ?? world.holders[user.enterpriseId]?.certificateId,
  }))
  // Turns 2026-03-05T09:07:00 into 09:07 05/03/2026; the closing .* swallows the seconds.
  both.get('/common/get-date', () => ({ date: now().replace(/^(\d+)-(\d+)-(\d+)T(\d+:\d+).*/, '$4 $3/$2/$1') }))
}
