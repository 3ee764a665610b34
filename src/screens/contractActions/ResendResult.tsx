/*
 * Shows the outcome of sending the links as a numbered table under the name of the contract. It
 * keeps no state of its own: as an observer it draws the rows from the store's result list and
 * follows that list when it changes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { Table } from '@/components/layout/Table'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/** Tells for each party whether the link went out. */
export const ResendResult = observer(() => {
  const { contractActionStore: actions } = useStore()
  // The cells of a row must keep the order of `columns`. A truthy `status` means failure, while 0
  // or a missing one means success: a third entry with status 1 and no message becomes number 3,
  // the name, the failure text and an empty note.
  return (
    <Dialog isVisible onBackButtonPress={actions.close} testID="resend-result">
      <DialogHeader title={translate('detailContract.resultSendLink')} onClose={actions.close} />
      <Text style={[texts.message, styles.name]}>
        {translate('detailContract.nameContractSendLink')}{' '}
        <Text text={actions.contract?.name ?? ''} style={texts.strong} />
      </Text>
      <Table
        columns={[
          { title: translate('contractResult.number'), ratio: 0.5 },
          { title: translate('listCustomerMenu.customer'), ratio: 2, align: 'left' },
          { title: translate('detailContract.statusSendSMS'), ratio: 1.5 },
          { title: translate('detailContract.note'), ratio: 1.5 },
        ]}
        rows={actions.resultSendLinkData.map(({ fullName, status, message }, i) => [
          String(i + 1),
          fullName,
          translate(status ? 'popUp.fail' : 'popUp.success'),
          message ?? '',
        ])}
        maxHeight={screenHeight * 0.5}
      />
      <DialogFooter>
        <FilledButton label={translate('common.close')} onPressed={actions.close} />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({
  name: { marginVertical: verticalScale(12) },
})
