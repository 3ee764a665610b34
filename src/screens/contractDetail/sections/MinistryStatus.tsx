import { observer } from 'mobx-react-lite'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { convertStatusContractBCT } from '@/core/statusWords'
import { FactRow, FactValue } from '@/screens/contractDetail/sections/FactRows'

/** The ministry has not been asked yet with the first two. */
const MINISTRY = { NONE: 0, NOT_SENT: 1, REFUSED: 3 }

/** What the ministry says of the contract, once it was asked. */
export const MinistryStatus = observer(() => {
  const { contract, isConfirmBCT, expiredMoit } = useStores().detail
  const status = contract.bctConfirmStatus ?? MINISTRY.NONE
  if (!isConfirmBCT || status === MINISTRY.NONE || status === MINISTRY.NOT_SENT) return null
  return (
    <FactRow tx="detailContract.statusBCT">
      <StatusBadge statusText={convertStatusContractBCT(status)} showDot={false} />
      {status === MINISTRY.REFUSED && expiredMoit && (
        <FactValue>{`(${translate('detailContract.authenticationRequestIsOverdue')})`}</FactValue>
      )}
    </FactRow>
  )
})
