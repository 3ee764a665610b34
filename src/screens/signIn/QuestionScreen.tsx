/*
 * Shows a list of questions whose answers fold out, under a section for searching. The screen
 * starts the load with questionStore.open, while the search section and the list exchange nothing
 * directly: both work on the same questionStore. The list shows placeholders, an error with a
 * retry button, or the rows, in that order of precedence.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { HelpScreen } from '@/screens/signIn/HelpScreen'
import { QuestionItem, SkeletonItem } from '@/screens/signIn/QuestionItem'
import { SearchSection } from '@/screens/signIn/QuestionSearch'

/** Frequently asked questions, for people who may not be able to sign in. */
export const QuestionScreen = () => {
  const { questionStore } = useStore()
  // The void makes the effect return undefined. React would take a returned promise for a cleanup
  // function.
  useEffect(() => void questionStore.open(), [questionStore])
  return (
    <HelpScreen title="question.title">
      <SearchSection />
      <Questions />
    </HelpScreen>
  )
}

const Questions = observer(() => {
  // toggleExpanded and getQuestions are handed on detached from the store, so they must not depend
  // on being called as its methods.
  const { isLoading, error, filteredQuestionsData, searchText, expandedItems, toggleExpanded, getQuestions } =
    useStore().questionStore
  // Loading is asked before the error, so a retry shows placeholders as soon as isLoading is set,
  // even if the old error is still there.
  if (isLoading) return Array.from({ length: 15 }, (_, index) => <SkeletonItem key={index} />)
  if (error)
    return (
      <View style={styles.failure}>
        <Text text={error} style={styles.error} />
        <View style={styles.retry}>
          <FilledButton label={translate('question.retryButton')} onPressed={getQuestions} testID="retry" />
        </View>
      </View>
    )
  // renderItem runs inside FlatList, where this observer does not track what it reads. A toggled
  // row relies on expandedItems being a new object, which renders this component again and reaches
  // the list as extraData. A search of blanks alone trims to nothing and gets the message for no
  // records, not the one for no search result.
  return (
    <FlatList
      data={filteredQuestionsData}
      keyExtractor={({ id }) => String(id)}
      keyboardShouldPersistTaps="handled"
      extraData={expandedItems}
      ListEmptyComponent={
        <RetryView
          messageTx={searchText.trim() ? 'listContract.noSearchResult' : 'listContract.noRecordsFound'}
          illustration={Icons.SEARCH_EMPTY}
        />
      }
      renderItem={({ item, index }) => (
        <QuestionItem
          item={item}
          isExpanded={!!expandedItems[item.id]}
          onToggleExpanded={toggleExpanded}
          isLast={index === filteredQuestionsData.length - 1}
        />
      )}
    />
  )
})

const styles = StyleSheet.create({
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: horizontalScale(24) },
  error: { ...texts.message, textAlign: 'center' },
  retry: { flexDirection: 'row', width: horizontalScale(140), marginTop: verticalScale(16) },
})
