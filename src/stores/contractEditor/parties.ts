import type { Id } from '@/core/api/endpoints'
import { SignRoles } from '@/core/constants'
import type { Party } from '@/stores/contractDetail/types'
import type { FilePosition, Signer, SigningParty } from '@/stores/contractEditor/types'

/** Who signs a contract, and in which order. Steps may have gaps while the user changes them. */

type Ordered = { order?: number }

export const inOrder = <T extends Ordered>(items: readonly T[]) =>
  [...items].sort((a, b) => (a.order ?? 0) - (b.order ?? 0))

/** Closes the gaps: the steps 3, 1, 3 and 7 become 1, 2, 2 and 3. */
export const ranked = <T extends Ordered>(items: readonly T[]) => {
  const sorted = inOrder(items)
  const steps = [...new Set(sorted.map(({ order }) => order ?? 0))]
  return sorted.map((item) => ({ ...item, order: steps.indexOf(item.order ?? 0) + 1 }))
}

export const signersIn = (people: readonly Signer[]) => people.filter(({ role }) => role === SignRoles.SIGNER)
export const approversIn = (people: readonly Signer[]) => people.filter(({ role }) => role === SignRoles.APPROVE)

/** A party as the service, a signing flow or a template gives it. */
export type GivenParty = Omit<Party, 'enterpriseId' | 'customerId'> &
  Partial<Omit<SigningParty, 'usersSign' | 'usersApprove'>>

/** The creating side's people, first those whose turn comes first. Partners name their own. */
export const ownPeople = (people: readonly Signer[], parties: readonly GivenParty[]) => {
  const own = parties.filter((it) => it.isCreatedSide).map(({ enterpriseId }) => enterpriseId)
  return inOrder(people.filter((it) => !it.enterpriseSignId || own.includes(it.enterpriseSignId)))
}

/** The parties in their order, each with its own people. */
export const partiesWith = (parties: readonly GivenParty[], people: readonly Signer[]): SigningParty[] =>
  inOrder(parties).map((party) => {
    const own = people.filter((it) => party.enterpriseId && it.enterpriseSignId === party.enterpriseId)
    return {
      ...party,
      order: party.order ?? 1,
      customerTypeEdit: party.customerType,
      usersSign: signersIn(own).map((it) => ({ ...it, order: 1 })),
      usersApprove: approversIn(own).map((it) => ({ ...it })),
    }
  })

export const withRankedSteps = (parties: readonly SigningParty[]) =>
  ranked(parties).map((party) => ({ ...party, usersApprove: ranked(party.usersApprove) }))

/** The people as they are sent: each with the step from the party list, approvers first, signers one after another. */
export const peopleToSend = (people: readonly Signer[], parties: readonly SigningParty[]): Signer[] => {
  const stepOf = (userId: Id) =>
    parties
      .map(({ usersApprove, usersSign }) => [...usersApprove, ...usersSign].find((it) => it.userId === userId))
      .findLast((it) => it)?.order
  const current = people.map((it) => ({ ...it, order: stepOf(it.userId) ?? it.order }))
  const approvers = ranked(approversIn(current))
  const last = approvers.at(-1)?.order ?? 1
  return [...approvers, ...inOrder(signersIn(current)).map((it, i) => ({ ...it, order: last + i + 1 }))]
}

export const ownParty = (parties: readonly SigningParty[]) => parties.find((it) => it.isCreatedSide)
export const partnersIn = (parties: readonly SigningParty[]) => parties.filter((it) => !it.isCreatedSide)

export const customerIdsIn = (parties: readonly SigningParty[]) =>
  partnersIn(parties).flatMap(({ customerId }) => customerId || [])

type Owner = { enterpriseId?: Id | null; customerId?: Id | null }

/** Tells whether something belongs to a party. Ids that both lack say nothing. */
export const belongsTo = (party: Owner) => (it: Owner) =>
  (!!party.enterpriseId && it.enterpriseId === party.enterpriseId) ||
  (!!party.customerId && it.customerId === party.customerId)

/** The own side comes first, then partners with an account of their own, then the other customers. */
const placeOf = ({ isCreatedSide, enterpriseId }: SigningParty) => (isCreatedSide ? 0 : enterpriseId ? 1 : 2)

/** The planned signatures of a contract from files, each with its party. Those of nobody are left out. */
export const positionsOf = (parties: readonly SigningParty[], positions: readonly FilePosition[]) =>
  positions
    .flatMap((position) => {
      const party = parties.find((it) => belongsTo(it)(position))
      return party ? [{ party, position }] : []
    })
    .sort((a, b) => placeOf(a.party) - placeOf(b.party))
