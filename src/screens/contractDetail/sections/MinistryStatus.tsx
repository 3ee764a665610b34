import { observer } from 'mobx-react-lite'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { FactRow, FactValue } from '@/screens/contractDetail/sections/FactRows'

/** The ministry has not been asked yet with the first two. */
const MINISTRY = { NONE: 0, NOT_SENT: 1, REFUSED: 3 }

type Props = { wordOf: (status: number) => string | undefined }

/** What the ministry says of the contract, once it was asked. */
export const MinistryStatus = observer(({ wordOf }: Props) => {
  const { contract, isConfirmBCT, expiredMoit } = useStores().detail
  const status = contract.bctConfirmStatus ?? MINISTRY.NONE
  const word = wordOf(status)
  if (!isConfirmBCT || status === MINISTRY.NONE || status === MINISTRY.NOT_SENT || !word) return null
  return (
    <FactRow tx="detailContract.statusBCT">
      <StatusBadge statusText={translate(word)} showDot={false} />
      {status === MINISTRY.REFUSED && expiredMoit && (
        <FactValue>{`(${translate('detailContract.authenticationRequestIsOverdue')})`}</FactValue>
      )}
    </FactRow>
  )
})
