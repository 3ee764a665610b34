/*
 * Renders an expandable card for each entry of the detail store's listUserFlashSign, with the
 * status word in the header and the contact rows inside. Rows supplies the keys and the dividing
 * lines, while hasActed decides whether the comment and the processing time are added. The section
 * is an observer because it reads the list from the store while rendering.
 */
import { observer } from 'mobx-react-lite'
import { ExpandableCard } from '@/components/layout/ExpandableCard'
import { InfoRow } from '@/components/layout/InfoRow'
import { PersonHeader } from '@/components/layout/PersonHeader'
import { formatDateTimeFull } from '@/core/dates'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { convertProgressContractKN } from '@/core/statusWords'
import { STEP } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import type { FlowUser } from '@/stores/contractDetail/types'

/**
 * Works by exclusion: 1 (UNPROCESSED) and 2 (WAITING) give false, and other values pass. Status 3
 * therefore adds the comment and time rows, while status 2 leaves them out.
 */
const hasActed = ({ status }: FlowUser) => status !== STEP.UNPROCESSED && status !== STEP.WAITING

/** Those who initial the contract before it is signed. */
export const InitialsSection = observer(() => (
  <Rows items={useStores().detail.listUserFlashSign} keyOf={({ userId }) => userId}>
    {(person) => (
      <ExpandableCard
        header={<PersonHeader name={person.userName} statusText={convertProgressContractKN(person.status ?? 0)} />}
      >
        <InfoRow label={translate('detailContract.email')} value={person.userEmail} />
        <InfoRow label={translate('detailContract.contact')} value={person.userPhone} />
        <InfoRow label={translate('detailContract.userPosition')} value={person.userPosition} />
        {hasActed(person) && (
          <>
            <InfoRow label={translate('detailContract.content')} value={person.comment} />
            <InfoRow
              label={translate('detailContract.processingTime')}
              value={formatDateTimeFull(person.processedAt)}
            />
          </>
        )}
      </ExpandableCard>
    )}
  </Rows>
))
