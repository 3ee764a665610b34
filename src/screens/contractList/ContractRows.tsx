import { observer } from 'mobx-react-lite'
import { useCallback, useRef, useState } from 'react'
import { FlatList, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { ButtonScrollToTop } from '@/components/basics/ButtonScrollToTop'
import { ListEnd } from '@/components/basics/ListEnd'
import { AppColors } from '@/core/constants'
import { formatCurrency } from '@/core/format'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { RefreshControl } from '@/platform/RefreshControl'
import { ContractListItem } from '@/screens/contractList/ContractListItem'
import { rowMenu } from '@/screens/contractList/rowMenu'
import { TotalDigitalResult, TotalSearchResult } from '@/screens/contractList/TotalResults'
import type { Contract } from '@/stores/contractList/types'

type Props = {
  hasFilter: boolean
  hasCreateButton: boolean
  onPressItem: (contract: Contract) => void
  onPressMenu: (contract: Contract) => void
}

const FAR_DOWN = 200

/** The contracts of the list, page after page. */
export const ContractRows = observer(({ hasFilter, hasCreateButton, onPressItem, onPressMenu }: Props) => {
  const { listContractStore: list, loginStore } = useStore()
  const { listType, listStatus, filter } = list
  const { enterpriseType, permissions, isLocked } = loginStore
  const rows = useRef<FlatList<Contract>>(null)
  const [isFarDown, setFarDown] = useState(false)
  const isAllStatusTab = listStatus.length > 1 && (filter.status ?? listStatus[0].status) === listStatus[0].status
  const hasTotal = hasFilter || list.isDigitalContract || !!list.value.trim()
  const mayManage = permissions.includes(12) && !isLocked

  const renderItem = useCallback(
    ({ item }: { item: Contract }) => (
      <ContractListItem
        item={item}
        listType={listType}
        enterpriseType={enterpriseType}
        hasMenu={rowMenu(item, listType, mayManage).length > 0}
        isAllStatusTab={isAllStatusTab}
        onPressItem={onPressItem}
        onPressMenu={onPressMenu}
      />
    ),
    [listType, enterpriseType, mayManage, isAllStatusTab, onPressItem, onPressMenu],
  )
  const scrollToTop = () => {
    rows.current?.scrollToOffset({ offset: 0, animated: true })
    setFarDown(false)
  }

  return (
    <>
      <FlatList
        ref={rows}
        data={list.dataSearch}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
        contentContainerStyle={[styles.content, hasCreateButton && styles.aboveButton]}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={hasTotal ? <Total hasFilter={hasFilter} /> : undefined}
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
        testID="contract-rows"
      />
      {isFarDown && (
        <ButtonScrollToTop
          onPressFunction={scrollToTop}
          style={{ right: horizontalScale(24), bottom: verticalScale(hasCreateButton ? 96 : 24) }}
        />
      )}
    </>
  )
})

const Total = observer(({ hasFilter }: { hasFilter: boolean }) => {
  const { listContractStore: list } = useStore()
  if (list.isDigitalContract) return <TotalDigitalResult info={list.InforCapacityContract} />
  return (
    <TotalSearchResult total={String(formatCurrency(list.total))} keySearch={list.value.trim()} hasFilter={hasFilter} />
  )
})

const styles = StyleSheet.create({
  content: { padding: horizontalScale(16), paddingTop: verticalScale(12), gap: verticalScale(12) },
  aboveButton: { paddingBottom: verticalScale(48) },
})
