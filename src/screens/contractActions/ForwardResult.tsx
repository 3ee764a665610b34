/*
 * Reads the result of forwarding from the store and fits it to ForwardResultDialog, adding a table
 * when somebody was missed.
 */
import { observer } from 'mobx-react-lite'
import { Table } from '@/components/layout/Table'
import { translate } from '@/core/i18n'
import { screenHeight } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ForwardResultDialog } from '@/screens/contractActions/ForwardResultDialog'

/** Tells how many got the contract, and names those who didn't. */
export const ForwardResult = observer(() => {
  const { contractActionStore: actions } = useStore()
  // The empty object covers a result that isn't there, which then shows as 0 reached and 0 missed.
  const { successCount, forwardError } = actions.forwardResult ?? {}
  // The missed count is the length of this list: successCount 3 with two errors shows 3 and 2, and
  // two rows with the same general message.
  const failed = forwardError ?? []
  return (
    <ForwardResultDialog reached={successCount ?? 0} missed={failed.length} onClose={actions.close}>
      {!!failed.length && (
        <Table
          columns={[
            { title: translate('forwardContract.forwarderName'), ratio: 1 },
            { title: translate('forwardContract.error'), ratio: 1 },
          ]}
          rows={failed.map(({ fullName }) => [fullName, translate('forwardContract.forwardErrorMss')])}
          maxHeight={screenHeight * 0.4}
        />
      )}
    </ForwardResultDialog>
  )
})
