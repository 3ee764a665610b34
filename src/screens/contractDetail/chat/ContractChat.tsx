/*
 * Shows the comments of the open contract in a list, with the input below it when writing is
 * allowed. The comments live in the store and are fetched again on a timer. This component holds
 * what links list and input: the comment being answered, and the quoted one to scroll to and
 * highlight. Whenever the content changes its size, the list scrolls to its end.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import type { Id } from '@/core/api/endpoints'
import { horizontalScale, screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { Bubble } from '@/screens/contractDetail/chat/Bubble'
import { MessageInput } from '@/screens/contractDetail/chat/MessageInput'
import type { Comment } from '@/stores/contractDetail/types'

const REFRESH_EVERY = 10_000
const HIGHLIGHT_FOR = 1500

/** What the parties say about a contract that they negotiate. */
export const ContractChat = observer(({ isShowInput = true }: { isShowInput?: boolean }) => {
  const { detailContractStore: detail } = useStore()
  const { comments } = detail
  const list = useRef<ScrollView>(null)
  // The top of each comment within the list, written at layout. A ref, since a new position needs
  // no new drawing.
  const places = useRef(new Map<Id, number>())
  const [replyData, setReplyData] = useState<Comment>()
  const [currentParentId, setCurrentParentId] = useState<Id>()

  // The first fetch comes after ten seconds, so until then the list shows what the store already
  // holds. Without the cleanup the timer would go on after the chat is closed.
  useEffect(() => {
    const timer = setInterval(() => void detail.getComments(), REFRESH_EVERY)
    return () => clearInterval(timer)
  }, [detail])

  // Ends the highlight after 1.5 seconds. Another quote cancels the running timer and gets its
  // full time; the same quote pressed again leaves the state as it is, so the first timer goes on.
  useEffect(() => {
    if (currentParentId === undefined) return
    const timer = setTimeout(() => setCurrentParentId(undefined), HIGHLIGHT_FOR)
    return () => clearTimeout(timer)
  }, [currentParentId])

  // A quoted comment that was never laid out in this list has no position, and the press does
  // nothing.
  const showQuoted = (id: Id) => {
    const y = places.current.get(id)
    if (y === undefined) return
    list.current?.scrollTo({ y, animated: true })
    setCurrentParentId(id)
  }
  return (
    <View style={styles.chat} testID="contract-chat">
      {comments.length ? (
        <ScrollView
          ref={list}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.comments}
          onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
        >
          {comments.map((comment) => (
            <View key={comment.id} onLayout={(event) => places.current.set(comment.id, event.nativeEvent.layout.y)}>
              <Bubble
                item={comment}
                isHighlighted={comment.id === currentParentId}
                onReply={isShowInput ? setReplyData : undefined}
                onPressQuote={showQuoted}
              />
            </View>
          ))}
        </ScrollView>
      ) : (
        <View style={styles.empty}>
          <Text tx="detailContract.noMessage" style={styles.emptyText} />
        </View>
      )}
      {isShowInput && <MessageInput replyData={replyData} onEndReply={() => setReplyData(undefined)} />}
    </View>
  )
})

const styles = StyleSheet.create({
  chat: { height: screenHeight * 0.4, paddingHorizontal: horizontalScale(12), paddingBottom: verticalScale(8) },
  comments: { gap: verticalScale(8), paddingBottom: verticalScale(8) },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  emptyText: texts.empty,
})
