/*
 * Shows the people who are asked to confirm a contract, one expandable card for each.
 * `ConfirmationSection` observes the detail store and passes every person in `userApproves` to
 * `ConfirmerRows`. The word in the card's header comes from `confirmerWord`, which also weighs the
 * contract's status, while the rows inside depend on the person's own status alone.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { ExpandableCard } from '@/components/layout/ExpandableCard'
import { InfoRow } from '@/components/layout/InfoRow'
import { PersonHeader } from '@/components/layout/PersonHeader'
import { texts } from '@/components/styles/texts'
import { formatDateTimeFull } from '@/core/dates'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { confirmerWord, STEP } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import type { UserApprove } from '@/stores/contractList/types'

const { WAITING, DONE, WITHDRAWN } = STEP

/** Those who are asked to confirm the contract of an enterprise that isn't verified. */
export const ConfirmationSection = observer(() => {
  const detail = useStore().detailContractStore
  const { contract } = detail
  // A missing list and an empty one differ: the first shows nothing, the second says that
  // confirmation is not set up yet. This check has to come first because the next line reads the
  // length.
  if (!contract.userApproves) return null
  if (!contract.userApproves.length) return <Text tx="detailContract.notYetSetUp" style={styles.empty} />
  return (
    <Rows items={contract.userApproves} keyOf={({ userId }) => userId}>
      {(person) => (
        <ExpandableCard
          header={
            <PersonHeader
              name={person.name}
              email={person.email}
              statusText={translate(confirmerWord(contract.status, person, detail))}
            />
          }
        >
          <ConfirmerRows person={person} />
        </ExpandableCard>
      )}
    </Rows>
  )
})

/**
 * The rows build up by status. WAITING gives the role and the time of the request; WITHDRAWN adds
 * the reason and the time of cancelling to these; DONE gives just the processing time. Email,
 * contact and position follow for any status.
 */
const ConfirmerRows = ({ person }: { person: UserApprove }) => {
  // `processedAt` serves two labels: the time of cancelling for WITHDRAWN, the processing time for
  // DONE.
  const { status, processedAt } = person
  // A withdrawn request was made once, so it keeps the rows of a waiting one.
  const wasAsked = status === WAITING || status === WITHDRAWN
  return (
    <>
      {wasAsked && (
        <>
          <InfoRow label={translate('detailContract.role')} value={translate('shortenFunc.signConfirmation')} />
          <InfoRow label={translate('detailContract.timeSignProcess')} value={person.createdTime} />
        </>
      )}
      {status === WITHDRAWN && (
        <>
          <InfoRow label={translate('detailContract.reasonCancel')} value={person.reason} />
          <InfoRow label={translate('detailContract.cancelTime')} value={formatDateTimeFull(processedAt)} />
        </>
      )}
      {status === DONE && (
        <InfoRow label={translate('detailContract.processingTime')} value={formatDateTimeFull(processedAt)} />
      )}
      <InfoRow label={translate('detailContract.email')} value={person.email} />
      <InfoRow label={translate('detailContract.contact')} value={person.phone} />
      <InfoRow label={translate('detailContract.userPosition')} value={person.userPosition} />
    </>
  )
}

const styles = StyleSheet.create({
  empty: { ...texts.empty, paddingHorizontal: horizontalScale(12), paddingVertical: verticalScale(12) },
})
