import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { FlatList, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { ButtonScrollToTop } from '@/components/basics/ButtonScrollToTop'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { IconButton } from '@/components/basics/IconButton'
import { ListEnd } from '@/components/basics/ListEnd'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { RefreshControl } from '@/platform/RefreshControl'
import { CustomerRow } from '@/screens/customers/CustomerRow'
import { nameOf } from '@/stores/contract/customers/catalogue'
import type { Customer } from '@/stores/contract/customers/types'

type Props = { onPress: (customer: Customer) => void; onMenu: (customer: Customer) => void; onDelete: () => void }

const FAR_DOWN = 100

/** The customers of the list, page after page, with their number and what can be done with the marked ones. */
export const CustomerRows = observer(({ onPress, onMenu, onDelete }: Props) => {
  const { customers: list } = useEdition().stores(useStore())
  const { rights, marked, listCustomerType } = list
  const rows = useRef<FlatList<Customer>>(null)
  const [isFarDown, setFarDown] = useState(false)
  return (
    <>
      <FlatList
        ref={rows}
        data={list.dataSearch}
        extraData={[marked, rights, listCustomerType]}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <CustomerRow
            customer={item}
            kind={nameOf(listCustomerType, item.customerType)}
            isMarked={marked.includes(item.id)}
            onMark={rights.mayMark(item) ? () => list.changeStatusDelete(item.id) : undefined}
            onMenu={rights.mayManage(item) ? () => onMenu(item) : undefined}
            onPress={() => onPress(item)}
          />
        )}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={<Header onDelete={onDelete} />}
        ListFooterComponent={
          <ListEnd isLoading={list.loadingLoadMore} hasFailed={!!list.error} onRetry={list.handleLoadMore} />
        }
        refreshControl={
          <RefreshControl refreshing={list.isReload} onRefresh={list.onRefresh} colors={[AppColors.primaryColor]} />
        }
        onEndReachedThreshold={0.1}
        onEndReached={list.handleLoadMore}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          setFarDown(nativeEvent.contentOffset.y > FAR_DOWN)
        }
        testID="customer-rows"
      />
      {isFarDown && (
        <ButtonScrollToTop
          onPressFunction={() => rows.current?.scrollToOffset({ offset: 0, animated: true })}
          style={styles.toTop}
        />
      )}
    </>
  )
})

const Header = observer(({ onDelete }: { onDelete: () => void }) => {
  const store = useStore()
  const { customers: list } = useEdition().stores(store)
  const { dataSearch, total, marked, rights } = list
  const mayMarkAll = rights.mayMarkAll(dataSearch)
  const mayDelete = marked.length > 0 && rights.mayDelete(dataSearch)
  return (
    <View style={styles.header}>
      <Text style={styles.total} testID="customer-total">
        {translate('listCustomerMenu.listCustomer')}{' '}
        <Text style={texts.strong}>
          ({formatCurrency(dataSearch.length)}
          <Text text={`/${formatCurrency(total)}`} style={styles.all} />)
        </Text>
      </Text>
      {!store.loginStore.isLocked && (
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
  // The last row stays clear of the round button.
  content: { paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(72) },
  header: { marginBottom: verticalScale(12), gap: verticalScale(10) },
  total: texts.body,
  all: { color: AppColors.textRed },
  line: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(16) },
  marked: { ...texts.body, flex: 1, textAlign: 'right' },
  toTop: { right: horizontalScale(26), bottom: verticalScale(96) },
})
