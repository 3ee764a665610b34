/*
 * Lists the customers of the store in pages, under a header that shows the totals and the tools
 * for marking and deleting several. The marks live in the list store, which rows and header both
 * read, so a tap on a row also updates the header's count and buttons. What each row offers is
 * decided by the store's rights. Opening, the menu and the deletion itself are left to the caller.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { PagedRows } from '@/components/layout/PagedRows'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { nameOf } from '@/core/ids'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { CustomerRow } from '@/screens/customers/CustomerRow'
import type { Customer } from '@/stores/customers/types'

type Props = {
  onPress: (customer: Customer) => void
  onMenu: (customer: Customer) => void
  /**
   * Carries no customers: the caller has to take the marked ones from the list store.
   */
  onDelete: () => void
  onFarDown: (isFarDown: boolean) => void
}

/** The customers of the list, page after page, with their number and what can be done with the marked ones. */
export const CustomerRows = observer(({ onPress, onMenu, onDelete, onFarDown }: Props) => {
  const { customers: list } = useStores()
  // Rights are asked for each customer, and a refusal passes undefined instead of a handler, which
  // makes CustomerRow drop the check box or the menu, or ignore the tap. The empty text depends on
  // list.value: when it is set, the list says that the search found nothing, otherwise that there
  // are no records.
  const { rights, marked, listCustomerType } = list
  return (
    <PagedRows
      list={list}
      header={<Header onDelete={onDelete} />}
      emptyTx={list.value ? 'listContract.noSearchResult' : 'listContract.noRecordsFound'}
      renderItem={(customer) => (
        <CustomerRow
          customer={customer}
          kind={nameOf(listCustomerType, customer.customerType)}
          isMarked={marked.includes(customer.id)}
          onMark={rights.mayMark(customer) ? () => list.changeStatusDelete(customer.id) : undefined}
          onMenu={rights.mayManage(customer) ? () => onMenu(customer) : undefined}
          onPress={rights.mayOpen(customer) ? () => onPress(customer) : undefined}
        />
      )}
      isUnderButton
      onFarDown={onFarDown}
      testID="customer-rows"
    />
  )
})

const Header = observer(({ onDelete }: { onDelete: () => void }) => {
  const { customers: list } = useStores()
  // The total line sets the length of dataSearch against total, so 20 entries out of 135 read
  // (20/135).
  const { dataSearch, total, marked, rights } = list
  // Also gates the tick, so the box is never both disabled and ticked.
  const mayMarkAll = rights.mayMarkAll(dataSearch)
  // Both conditions are needed: the right is asked about dataSearch and not about the marks, so
  // the length test is what keeps the button off when nothing is marked.
  const mayDelete = marked.length > 0 && rights.mayDelete(dataSearch)
  // The marking tools vanish altogether without mayChooseSeveral. The "all" box asks for the
  // opposite of isAllMarked: while some are still unmarked a tap marks all, and once all are
  // marked it clears them.
  return (
    <View style={styles.header}>
      <Text style={styles.total} testID="customer-total">
        {translate('listCustomerMenu.listCustomer')}{' '}
        <Text style={texts.strong}>
          ({formatCurrency(dataSearch.length)}
          <Text text={`/${formatCurrency(total)}`} style={styles.all} />)
        </Text>
      </Text>
      {rights.mayChooseSeveral && (
        <View style={styles.line}>
          <CommonCheckBox
            label={translate('addCustomer.selectedAll')}
            isChecked={mayMarkAll && list.isAllMarked}
            disabled={!mayMarkAll}
            onPress={() => list.setDeleteAll(!list.isAllMarked)}
          />
          <Text style={styles.marked} testID="marked">
            {translate('addCustomer.selected')}{' '}
            <Text text={`(${formatCurrency(marked.length)})`} style={texts.strong} />
          </Text>
          <IconButton
            icon={Icons.TRASH}
            tintColor={mayDelete ? AppColors.primaryColor : AppColors.color_text_disable}
            iconStyle={perfectSize(22, 22)}
            label={translate('listCustomerMenu.delete')}
            disabled={!mayDelete}
            onPress={onDelete}
            testID="delete-marked"
          />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  header: { gap: verticalScale(10) },
  total: texts.body,
  all: { color: AppColors.textRed },
  line: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(16) },
  marked: { ...texts.body, flex: 1, textAlign: 'right' },
})
