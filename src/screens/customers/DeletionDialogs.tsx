/*
 * Provides the two dialogs around deleting customers: the question beforehand and the results
 * afterwards. Neither deletes anything or keeps state; the caller passes the data and acts on the
 * callbacks. Both are permanently visible once drawn, so the caller shows and hides them by
 * mounting and unmounting.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { Table } from '@/components/layout/Table'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import type { Customer, DeletionResult } from '@/stores/customers/types'

type ConfirmProps = {
  /** The one to delete; without it those that are marked. */
  customer?: Customer
  /**
   * Read only when no single customer is given.
   */
  markedCount: number
  onConfirm: () => void
  /**
   * Serves the cancel button and the dismissal alike, so it must not count as a consent.
   */
  onClose: () => void
}

/**
 * The presence of customer chooses the wording: one customer is asked about by name, the marked
 * ones by their number.
 */
export const ConfirmDeletion = observer(({ customer, markedCount, onConfirm, onClose }: ConfirmProps) => (
  <ConfirmDialog
    isVisible
    title={translate('listCustomerMenu.confirm')}
    messageComponent={
      customer ? (
        <>
          {translate('listCustomerMenu.confirmDeleteCustomer')}
          <Text text={customer.name ?? ''} style={texts.strong} />?
        </>
      ) : (
        <>
          {translate('listCustomerMenu.confirmDelete')} <Text text={`${markedCount}`} style={texts.strong} />{' '}
          {translate('listCustomerMenu.no')}
        </>
      )
    }
    cancelText={translate('common.close')}
    confirmText={translate('listCustomerMenu.confirm')}
    onCancel={onClose}
    onDismiss={onClose}
    onConfirm={onConfirm}
  />
))

/**
 * A height before scaling, not a number of rows: the table grows no higher than
 * verticalScale(300).
 */
const MOST_ROWS = 300

/** How many customers were deleted, and why the others were not. */
export const DeletionResults = observer(({ results, onClose }: { results: DeletionResult[]; onClose: () => void }) => {
  // Status 1 counts as deleted and 0 as not deleted, so statuses 1, 1, 0 give 2 and 1. A result
  // with any other status appears in neither number.
  const count = (wanted: number) => results.filter(({ status }) => status === wanted).length
  const line = (tx: string, number: number) => (
    <Text style={texts.body}>
      {translate(tx)}: <Text text={String(number)} style={texts.strong} />
    </Text>
  )
  // The table with the reasons is left out when no result has status 0, so a full success shows
  // just the two numbers.
  return (
    <Dialog isVisible onBackdropPress={onClose} onBackButtonPress={onClose} testID="deletion-results">
      <DialogHeader title={translate('listCustomerMenu.deleteResult')} onClose={onClose} />
      <View style={styles.lines}>
        {line('listCustomerMenu.numberSuccessfullyDeleted', count(1))}
        {line('listCustomerMenu.numberUnsuccessfullyDeleted', count(0))}
      </View>
      {count(0) > 0 && (
        <Table
          columns={[
            { title: translate('listCustomerMenu.customerName'), ratio: 1, align: 'left' },
            { title: translate('forwardContract.error'), ratio: 1, align: 'left' },
          ]}
          rows={results.map(({ name, reason }) => [name ?? '', reason ?? ''])}
          maxHeight={verticalScale(MOST_ROWS)}
        />
      )}
      <DialogFooter>
        <OutlinedButton label={translate('common.close')} onPressed={onClose} />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({ lines: { marginVertical: verticalScale(12), gap: verticalScale(4) } })
