import { View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { Icons } from '@/core/pictures'

type Props = {
  /** Why the list did not load. */
  error: string | null
  /** The user may search the list, not leaf through it, and has not searched yet. */
  mustSearch: boolean
  keySearch: string
  onReload: () => void
}

/** What stands in place of the rows when there are none. */
export const EmptyView = ({ error, mustSearch, keySearch, onReload }: Props) => {
  if (error) return <RetryView message={error} onRetry={onReload} />
  if (mustSearch) return <View />
  return keySearch.trim() ? (
    <RetryView messageTx="listContract.noSearchResult" illustration={Icons.SEARCH_EMPTY} onRetry={onReload} />
  ) : (
    <RetryView messageTx="listContract.noRecordsFound" onRetry={onReload} />
  )
}
