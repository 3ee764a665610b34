/*
 * Shows a party as a whole, either straight in its open card (PartyDetails) or as a contact person
 * in a card of its own (PartyContact). Both put the shared PartyRows first, then notes, link
 * actions and signing details. PartyDetails is told by its caller which outcome to note and
 * whether to offer the link, whereas PartyContact works out its notes from the party's own fields.
 */
import { InfoRow } from '@/components/layout/InfoRow'
import { ContractUserRole, CustomerType } from '@/core/constants'
import { formatDateTimeFull } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Note } from '@/screens/contractDetail/sections/Note'
import { PersonCard } from '@/screens/contractDetail/sections/PersonCard'
import { methodOf } from '@/screens/contractDetail/sections/PersonDetails'
import { APPROVES_BY_LINK, showsSignatureImage, STEP } from '@/screens/contractDetail/sections/progress'
import { SignLinkActions } from '@/screens/contractDetail/sections/SignLinkActions'
import { SignMetadataView } from '@/screens/contractDetail/sections/SignMetadataView'
import type { Party } from '@/stores/contractDetail/types'

const { REFUSED, DONE } = STEP

const PartyRows = ({ party }: { party: Party }) => {
  // Only 3 (REFUSED) and 4 (DONE) count here, so a party that was withdrawn (5) gets neither the
  // comment nor the time row.
  const hasActed = party.status === REFUSED || party.status === DONE
  return (
    <>
      <InfoRow label={translate('detailContract.taxcode/idcard')} value={party.enterpriseCertificateNo} />
      {hasActed && <InfoRow label={translate('detailContract.content')} value={party.comment} />}
      {hasActed && (
        <InfoRow label={translate('detailContract.processingTime')} value={formatDateTimeFull(party.processedAt)} />
      )}
      <InfoRow label={translate('detailContract.email')} value={party.enterpriseEmail} />
      <InfoRow label={translate('detailContract.contact')} value={party.enterprisePhone} />
    </>
  )
}

/**
 * The keys must stay equal to the byLink values that partyView returns, since the prop type below
 * is derived from them.
 */
const OUTCOME_TX = { signed: 'detailContract.signEmail', refused: 'detailContract.rejectEmail' }

type Props = {
  party: Party
  /** What the party did through its link. */
  byLink?: keyof typeof OUTCOME_TX
  /**
   * Asking for the link is not enough to show it: SignLinkActions still checks the contract, the
   * party's status and who made the contract.
   */
  showsLink?: boolean
}

/** What is known of a party as a whole. */
export const PartyDetails = ({ party, byLink, showsLink }: Props) => (
  <>
    <PartyRows party={party} />
    {byLink && <Note tx={OUTCOME_TX[byLink]} />}
    {showsLink && <SignLinkActions party={party} />}
    <SignMetadataView signMetadata={party.signMetadata} signMethod={methodOf(party)} />
  </>
)

/** The person through whom a party is reached. */
export const PartyContact = ({ party }: { party: Party }) => {
  const { role, status, isSignedAnonymous, isSignNoLogin } = party
  // All three conditions must hold: role 7, a customer that is not personal, and a signConfig
  // whose showImage is exactly true.
  const approvesWithImage =
    role === APPROVES_BY_LINK &&
    party.customerType !== CustomerType.PERSIONAL_CUSTOMTER &&
    showsSignatureImage(party.signConfig)
  // The name falls back with ||, so an empty userName also gives way to the enterprise name. The
  // setUpEmail note goes once the party is done: with isSignNoLogin set it shows at status 2 and
  // not at 4.
  return (
    <PersonCard name={party.userName || party.enterpriseName} email={party.enterpriseEmail}>
      <PartyRows party={party} />
      {isSignedAnonymous && status === DONE && <Note tx={OUTCOME_TX.signed} />}
      {isSignedAnonymous && status === REFUSED && <Note tx={OUTCOME_TX.refused} />}
      {approvesWithImage && <Note tx="detailContract.setUpImage" />}
      {status !== DONE && (role === ContractUserRole.SIGN || isSignNoLogin) && <Note tx="detailContract.setUpEmail" />}
      <SignLinkActions party={party} />
      <SignMetadataView signMetadata={party.signMetadata} signMethod={methodOf(party)} />
    </PersonCard>
  )
}
