import { ask, answered } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { CustomerType } from '@/core/constants'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { belongsTo } from '@/stores/contractEditor/parties'
import type { FilePosition, Holder, SigningParty } from '@/stores/contractEditor/types'

/** A party gets a new holder: it keeps its place, its step and its people. */

const { PERSIONAL_CUSTOMTER: PERSON } = CustomerType

const isPerson = ({ customerType, enterpriseId }: Holder) => customerType === PERSON || !enterpriseId

export const partyWith = (party: SigningParty, holder: Holder, isVerified: boolean): SigningParty => ({
  ...party,
  isCreatedSide: !!holder.isCreatedSide,
  // Enterprises that are not attested know people as customers only.
  enterpriseId: isVerified || !isPerson(holder) ? holder.enterpriseId : null,
  customerId: holder.customerId,
  certificateNo: holder.certificateNo,
  enterpriseCertificateNo: holder.certificateNo ?? '',
  enterpriseEmail: holder.email ?? '',
  enterpriseName: holder.name,
  enterprisePhone: holder.phone ?? '',
  customerType: party.customerType === PERSON ? PERSON : holder.customerType,
  customerTypeEdit: holder.customerType,
})

/** How a planned signature names its new owner. One without an enterprise goes by the customer. */
const ownerOf = (party: SigningParty, holder: Holder, isVerified: boolean) => {
  const { enterpriseId = null, customerId = null } = holder
  const wasPerson = party.customerTypeEdit === PERSON
  const isCustomer = !isVerified && isPerson(holder) && (wasPerson || !holder.isCreatedSide)
  if (!enterpriseId || isCustomer) return { enterpriseId: null, customerId }
  return { enterpriseId, customerId: wasPerson === isVerified ? null : customerId }
}

export const positionsWith = (
  positions: readonly FilePosition[],
  party: SigningParty,
  holder: Holder,
  isVerified: boolean,
): FilePosition[] => {
  const owner = ownerOf(party, holder, isVerified)
  const isTaken = belongsTo(party)
  return positions.map((it) => (isTaken(it) ? { ...it, ...owner, customerId: owner.customerId as string | null } : it))
}

/** Those who could take a party over; whoever is in the contract already can't. */
export const filterUser = async ({ enterpriseSignEdit: parties }: EditContractStore, text: string) => {
  const url = AuthApis.filterCustomer + encodeURIComponent(text.trim())
  const found = (await answered(ask<Holder[]>(url))) ?? []
  const isThere = ({ customerId, enterpriseId }: Holder) =>
    parties.some((it) =>
      it.isCreatedSide
        ? !!enterpriseId && it.enterpriseId === enterpriseId
        : !!customerId && it.customerId === customerId,
    )
  return found.filter((it) => !isThere(it))
}
