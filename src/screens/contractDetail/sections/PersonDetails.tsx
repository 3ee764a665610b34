/*
 * Builds the card of one signer or approver out of a role row, the shared PersonFacts, notes, link
 * actions and signing details. The party fills in for a missing name or e-mail and is needed for
 * the signing link. PersonFacts and methodOf are exported because other screens and cards reuse
 * these pieces, so a change to them reaches beyond this card.
 */
import { InfoRow } from '@/components/layout/InfoRow'
import { ContractUserRole } from '@/core/constants'
import { formatDateTimeFull } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Note } from '@/screens/contractDetail/sections/Note'
import { PersonCard } from '@/screens/contractDetail/sections/PersonCard'
import { APPROVES_BY_LINK, showsSignatureImage, STEP } from '@/screens/contractDetail/sections/progress'
import { SignLinkActions } from '@/screens/contractDetail/sections/SignLinkActions'
import { SignMetadataView } from '@/screens/contractDetail/sections/SignMetadataView'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

const { REFUSED, DONE, WITHDRAWN } = STEP
/** Those who have acted, or were called off. */
const PROCESSED: number[] = [REFUSED, DONE, WITHDRAWN]

type Props = {
  person: FlowUser
  party: Party
  /**
   * Key of a text, translated when the card renders; the caller chooses it because signers and
   * approvers are worded by different functions.
   */
  statusTx: string
  /** Approvers may have been asked by e-mail. */
  isApprover?: boolean
}

const roleTx = ({ role, isSignDigitalCertificate }: FlowUser) => {
  // The signing role is tested first, so a signer is labelled as signing even when
  // isSignDigitalCertificate is set; the flag only tells the two kinds of approval apart.
  if (role === ContractUserRole.SIGN) return 'detailContract.sign'
  return isSignDigitalCertificate ? 'detailContract.approveWithCTS' : 'detailContract.approve'
}

/** The method counts once somebody has signed. */
export const methodOf = ({ status, signMethod }: Pick<FlowUser, 'status' | 'signMethod'>) =>
  status === DONE ? signMethod : null

/** What both editions tell of somebody who signs or approves. */
export const PersonFacts = ({ person }: { person: FlowUser }) => (
  <>
    {person.isSignDigitalCertificate && (
      <InfoRow
        label={translate('detailContract.typeOfApproval')}
        value={translate(
          showsSignatureImage(person.signConfig)
            ? 'detailContract.signatureImageIsDisplayed'
            : 'detailContract.signatureImageIsNotDisplayed',
        )}
      />
    )}
    <InfoRow label={translate('detailContract.taxcode/idcard')} value={person.taxCode} />
    <InfoRow label={translate('detailContract.content')} value={person.comment} />
    {PROCESSED.includes(person.status ?? 0) && (
      <InfoRow label={translate('detailContract.processingTime')} value={formatDateTimeFull(person.processedAt)} />
    )}
    <InfoRow label={translate('detailContract.email')} value={person.userEmail} />
    <InfoRow label={translate('detailContract.contact')} value={person.userPhone} />
  </>
)

/** A signer or approver of a party. */
export const PersonDetails = ({ person, party, statusTx, isApprover }: Props) => {
  const { role, status } = person
  // Every status but 3 and 4 still counts as asked, a missing one included. An approver with role
  // 7 and status 2 gets the setUpEmailApprove note, and loses it on reaching status 4.
  const isAsked = isApprover && status !== REFUSED && status !== DONE
  // The fallbacks use ??, so only a null or undefined value is replaced by the party's; an empty
  // string stays. Passing the approver to SignLinkActions makes the link depend on that person's
  // role instead of the party's isSignNoLogin.
  return (
    <PersonCard
      name={person.userName ?? party.enterpriseName}
      email={person.userEmail ?? party.enterpriseEmail}
      statusText={translate(statusTx)}
    >
      <InfoRow label={translate('detailContract.role')} value={translate(roleTx(person))} />
      <PersonFacts person={person} />
      {isAsked && role === APPROVES_BY_LINK && <Note tx="detailContract.setUpEmailApprove" />}
      {isAsked && role === ContractUserRole.SIGN && <Note tx="detailContract.setUpEmail" />}
      {isApprover && <SignLinkActions party={party} approver={person} />}
      <SignMetadataView signMetadata={person.signMetadata} signMethod={methodOf(person)} />
    </PersonCard>
  )
}
