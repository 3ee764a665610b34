/*
 * Shows the people of three parts of an internal document's flow as expandable cards: those who
 * initial it, those who number it and the one who sets up its signing. The first two lists come
 * from the detail store, while the setup person is handed in as a prop. Each card takes its status
 * word from `stepWords` and its facts from rows of label and value. `ActedOn` adds a time only
 * once the person has finished or refused, and is exported because the stampers' cards use it too.
 */
import { observer } from 'mobx-react-lite'
import { InfoRow } from '@/components/layout/InfoRow'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { STEP } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import { SignMetadataView } from '@/screens/contractDetail/sections/SignMetadataView'
import { imageText } from '@/screens/internal/contractDetail/sections/ProgressInternal'
import { StepCard } from '@/screens/internal/contractDetail/sections/StepCard'
import { initiallerWord, numberWord, setupWord } from '@/screens/internal/contractDetail/sections/stepWords'
import type { FlowUser } from '@/stores/contractDetail/types'

/** When somebody agreed or refused. */
export const ActedOn = ({ person: { status, processedAt } }: { person: FlowUser }) =>
  status === STEP.REFUSED || status === STEP.DONE ? (
    <InfoRow label={translate('detailContract.processingTime')} value={formatDate(processedAt)} />
  ) : null

/**
 * Takes a finished text rather than a key, since the role of those who initial is put together
 * from two translations when they use a digital certificate.
 */
const Role = ({ text }: { text: string }) => <InfoRow label={translate('detailContract.roleSign')} value={text} />

/** These are reached by e-mail first. */
const EmailFirst = ({ person: { userEmail, userPhone } }: { person: FlowUser }) => (
  <InfoRow label={translate('detailContract.contact')} value={userEmail ? joined(userEmail, userPhone) : '--'} />
)

/** Those who initial the document. */
export const InitialsInternal = observer(() => (
  <Rows items={useStore().detailContractStoreInternal.listUserFlashSign} keyOf={({ userId }) => userId}>
    {(person) => (
      <StepCard name={person.userName} word={initiallerWord(person)}>
        <InfoRow label={translate('detailContract.peopleSigner')} value={person.userName} />
        <Role
          text={
            translate('detailContract.approveInternal') +
            (person.isSignDigitalCertificate ? ` (${translate('detailContract.useCTS')})` : '')
          }
        />
        <InfoRow label={translate('detailContract.signingType')} value={imageText(person.isShowImageSignature)} />
        <InfoRow label={translate('detailContract.content')} value={person.comment} />
        <ActedOn person={person} />
        <EmailFirst person={person} />
      </StepCard>
    )}
  </Rows>
))

/** Whoever gives the document its number. */
export const NumberProviders = observer(() => {
  // The word needs the document's status beside the person's: somebody still at work on the number
  // of a cancelled document is shown as stopped, while somebody who has given it keeps the word
  // for an assigned number.
  const { contract, listProviderNumbers } = useStore().detailContractStoreInternal
  // The contact is joined from e-mail and phone directly, without the `--` that `EmailFirst` shows
  // when the e-mail is missing. Signing metadata follows only at `DONE`, so a refusal shows its
  // time but no metadata.
  return (
    <Rows items={listProviderNumbers} keyOf={({ userId }) => userId}>
      {(person) => (
        <StepCard name={person.userName} word={numberWord(contract.status, person)}>
          <InfoRow label={translate('detailContract.signer')} value={person.enterpriseName} />
          <Role text={translate('detailContract.grantingNumber')} />
          <InfoRow label={translate('detailContract.content')} value={person.comment} />
          <ActedOn person={person} />
          <InfoRow label={translate('detailContract.contact')} value={joined(person.userEmail, person.userPhone)} />
          {person.status === STEP.DONE && <SignMetadataView signMetadata={person.signMetadata} />}
        </StepCard>
      )}
    </Rows>
  )
})

/** Whoever sets up the signing flow of a draft for its author. */
export const FlowSetup = ({ person }: { person: FlowUser }) => (
  <Rows items={[person]} keyOf={({ userId }) => userId}>
    {() => (
      <StepCard name={person.userName} word={setupWord(person)} openAtStart>
        <Role text={translate('detailContract.authorizationFollowSign')} />
        <EmailFirst person={person} />
      </StepCard>
    )}
  </Rows>
)
