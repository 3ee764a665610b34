import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { Icons } from '@/core/pictures'
import { horizontalScale } from '@/core/scaling'

type Props = {
  /** The digitised contracts were deleted with the service that kept them. */
  isExpired: boolean
  /** The user may search the list, not leaf through it, and has not searched yet. */
  mustSearch: boolean
  keySearch?: string
  onReload: () => void
}

/** What stands in place of the rows when there are none. */
export const EmptyView = ({ isExpired, mustSearch, keySearch = '', onReload }: Props) => {
  if (isExpired) {
    return (
      <View style={styles.expired}>
        <Text tx="listContract.expriedTime" style={styles.text} />
      </View>
    )
  }
  if (mustSearch) return <View />
  return keySearch.trim() ? (
    <RetryView messageTx="listContract.noSearchResult" illustration={Icons.SEARCH_EMPTY} onRetry={onReload} />
  ) : (
    <RetryView messageTx="listContract.noRecordsFound" onRetry={onReload} />
  )
}

const styles = StyleSheet.create({
  expired: { flex: 1, justifyContent: 'center', paddingHorizontal: horizontalScale(24) },
  text: { ...texts.body, textAlign: 'center' },
})
