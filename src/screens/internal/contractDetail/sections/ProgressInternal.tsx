/*
 * Shows one card for each enterprise in the signing flow, with the people who act for it inside.
 * `partiesOf` groups the flow's entries, `peopleOf` finds the people of a group, and `partyWord`
 * and `personWord` turn statuses into the words on the cards. A partner without any known person
 * gets its own details instead, whereas an internal enterprise without people has an empty card.
 */
import { observer } from 'mobx-react-lite'
import { InfoRow } from '@/components/layout/InfoRow'
import { ContractUserRole, ENT_TYPE } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { Note } from '@/screens/contractDetail/sections/Note'
import { PersonCard } from '@/screens/contractDetail/sections/PersonCard'
import { PersonFacts } from '@/screens/contractDetail/sections/PersonDetails'
import { STEP } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import { badge, SignedWith, StepCard } from '@/screens/internal/contractDetail/sections/StepCard'
import { partiesOf, partyWord, peopleOf, personWord } from '@/screens/internal/contractDetail/sections/stepWords'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

/** How far each enterprise has come, and who acts for it. */
export const ProgressInternal = observer(() => {
  const { detailContractStoreInternal: detail } = useStore()
  // The customers' people come first, and `peopleOf` keeps that order because it only filters.
  const people = [...detail.userSignCustomer, ...detail.userSign]
  return (
    <Rows items={partiesOf(detail.enterpriseSign)} keyOf={([party]) => party.enterpriseId}>
      {(entries) => {
        // The first entry supplies the name, type and details of the whole group. It is there in
        // each group, since `partiesOf` starts a group only with an entry to put in it.
        const [party] = entries
        const own = peopleOf(entries, people)
        // An internal enterprise starts open, and its people get no `party`, so a missing name or
        // e-mail is not filled in from the enterprise as it is for a partner.
        const isInternal = party.enterpriseType === ENT_TYPE.INTERNAL
        return (
          <StepCard
            name={party.enterpriseName ?? '--'}
            word={partyWord(detail.contract.status, entries, detail)}
            showAvatar={false}
            openAtStart={isInternal}
          >
            {own.map((person, i) => (
              <PersonDetails
                key={i}
                person={person}
                party={isInternal ? undefined : party}
                word={personWord(detail.contract.status, person)}
              />
            ))}
            {!own.length && !isInternal && <PartyDetails party={party} />}
          </StepCard>
        )
      }}
    </Rows>
  )
})

/**
 * The certificate makes a difference only for those who do not sign. Any role other than `SIGN`, a
 * missing one included, reads as approval.
 */
const roleTx = ({ role, isSignDigitalCertificate }: FlowUser) => {
  if (role === ContractUserRole.SIGN) return 'detailContract.signInternal'
  return isSignDigitalCertificate ? 'detailContract.approveWithCTSInternal' : 'detailContract.approveInternal'
}

/**
 * A null or missing flag reads like `false`: the image is not shown.
 */
export const imageText = (isShown?: boolean | null) =>
  translate(isShown ? 'detailContract.showImage' : 'detailContract.doNotShowImage')

type PersonProps = {
  person: FlowUser
  /**
   * A text key from `personWord`, from which `badge` derives the colours as well.
   */
  word: string
  /** Stands in for what is not known of the person. */ party?: Party
}

/**
 * The signing type depends on whether the property exists, not on its value: a present `false`
 * gives a row, an absent property gives none.
 */
const PersonDetails = ({ person, word, party }: PersonProps) => (
  <PersonCard
    name={person.userName ?? party?.enterpriseName}
    email={person.userEmail ?? party?.enterpriseEmail}
    {...badge(word)}
  >
    <InfoRow label={translate('detailContract.role')} value={translate(roleTx(person))} />
    {'isShowImageSignature' in person && (
      <InfoRow label={translate('detailContract.signingType')} value={imageText(person.isShowImageSignature)} />
    )}
    <PersonFacts person={person} />
    <SignedWith entry={person} />
  </PersonCard>
)

/** A partner of whom no person is known. */
const PartyDetails = ({ party }: { party: Party }) => {
  // The e-mail note needs `isCreatedSide` to be exactly `false`; when it is undefined, no note
  // appears.
  const signsByEmail = party.role === ContractUserRole.SIGN || party.isSignNoLogin
  return (
    <PersonCard name={party.userName || party.enterpriseName} email={party.enterpriseEmail}>
      <InfoRow label={translate('detailContract.taxcode/idcard')} value={party.enterpriseCertificateNo} />
      {party.status !== STEP.DONE && signsByEmail && party.isCreatedSide === false && (
        <Note tx="detailContract.setUpEmail" />
      )}
      <InfoRow
        label={translate('detailContract.contact')}
        value={joined(party.enterpriseEmail, party.enterprisePhone)}
      />
      <SignedWith entry={party} />
    </PersonCard>
  )
}
