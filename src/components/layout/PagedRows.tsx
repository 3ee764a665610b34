import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState, type ReactElement } from 'react'
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native'
import { ButtonScrollToTop } from '@/components/basics/ButtonScrollToTop'
import { ListEnd } from '@/components/basics/ListEnd'
import { RetryView } from '@/components/basics/RetryView'
import type { Id } from '@/core/api/endpoints'
import { AppColors } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { RefreshControl } from '@/platform/RefreshControl'
import { useEffectEvent } from '@/platform/useEffectEvent'
import type { PagedList } from '@/stores/shared/PagedList'

type Props<Row extends { id: Id }> = {
  list: PagedList<Row>
  /** `position`: among all rows that were read. */
  renderItem: (row: Row, position: number) => ReactElement
  /** Stands there when there are no rows. */
  emptyTx?: string
  header?: ReactElement
  /** Stands there while the first rows load, in place of a turning wheel. */
  placeholder?: ReactElement
  /** A button of the screen floats over the end of the rows. */
  isUnderButton?: boolean
  /** From here on a button leads back to the top. */
  farDown?: number
  /** Told when the rows leave their top, or come back to it. */
  onFarDown?: (isFarDown: boolean) => void
  testID?: string
}

const Rows = <Row extends { id: Id }>({
  list,
  renderItem,
  emptyTx,
  header,
  isUnderButton,
  farDown = 100,
  onFarDown,
  ...rest
}: Props<Row>) => {
  const rows = useRef<FlatList<Row>>(null)
  const [isFarDown, setFarDown] = useState(false)
  const follow = (offset: number) => {
    if (offset > farDown === isFarDown) return
    setFarDown(!isFarDown)
    onFarDown?.(!isFarDown)
  }
  const isLoading = list.isLoadingSign || list.isLoadingSkeleton
  const startAtTop = useEffectEvent(() => follow(0))
  useEffect(() => {
    if (isLoading) startAtTop()
  }, [isLoading])
  if (isLoading)
    return rest.placeholder ?? <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.loading} />
  if (!list.dataSearch.length)
    return (
      <View style={styles.fill}>
        {(list.error || emptyTx) && (
          <RetryView
            message={list.error ?? undefined}
            messageTx={list.error ? undefined : emptyTx}
            illustration={list.value.trim() ? Icons.SEARCH_EMPTY : undefined}
            onRetry={list.reload}
          />
        )}
      </View>
    )
  return (
    <View style={styles.fill}>
      <FlatList
        ref={rows}
        // A copy: the list must see that a row in it has changed.
        data={[...list.shownRows]}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <View style={styles.row}>{renderItem(item, list.dataSearch.indexOf(item))}</View>}
        contentContainerStyle={[styles.content, isUnderButton && styles.underButton]}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={header}
        ListHeaderComponentStyle={styles.row}
        ListFooterComponent={
          <ListEnd isLoading={list.loadingLoadMore} hasFailed={!!list.error} onRetry={list.handleLoadMore} />
        }
        refreshControl={
          <RefreshControl refreshing={list.isReload} onRefresh={list.onRefresh} colors={[AppColors.primaryColor]} />
        }
        onEndReachedThreshold={0.1}
        onEndReached={list.handleLoadMore}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        testID={rest.testID}
      />
      {isFarDown && (
        <ButtonScrollToTop
          onPressFunction={() => rows.current?.scrollToOffset({ offset: 0, animated: true })}
          style={[styles.toTop, isUnderButton && styles.aboveButton]}
        />
      )}
    </View>
  )
}

/** The rows of a list that is read by pages, with what stands in their place while there are none. */
export const PagedRows = observer(Rows) as typeof Rows

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { flex: 1 },
  content: { padding: horizontalScale(16) },
  underButton: { paddingBottom: verticalScale(64) },
  // No `gap` between them: the list finds its rows by their heights, and would look far from where they are.
  row: { paddingBottom: verticalScale(12) },
  toTop: { right: horizontalScale(24), bottom: verticalScale(24) },
  aboveButton: { bottom: verticalScale(96) },
})
