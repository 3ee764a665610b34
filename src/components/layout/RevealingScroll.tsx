import { createContext, useCallback, useContext, useRef } from 'react'
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native'
import { findPlace } from '@/platform/findPlace'

const RevealContext = createContext<(view: View | null) => void>(() => {})

/** For what opens on such a page: brings it into view, from its head if it is higher than the page. */
export const useReveal = () => useContext(RevealContext)

/** Something is as high as it will be only after it has been drawn. */
const AFTER_OPENING = 80

/** A scrolling page that follows what is opened on it. */
export const RevealingScroll = (props: Omit<ScrollViewProps, 'onScroll'>) => {
  const page = useRef<View>(null)
  const scroll = useRef<ScrollView>(null)
  const offset = useRef(0)

  const reveal = useCallback((view: View | null) => {
    const follow = () =>
      findPlace(page.current, ({ y: top, height }) =>
        findPlace(view, (opened) => {
          const hidden = opened.y + opened.height - (top + height)
          scroll.current?.scrollTo({ y: offset.current + Math.min(opened.y - top, Math.max(hidden, 0)) })
        }),
      )
    setTimeout(follow, AFTER_OPENING)
  }, [])

  return (
    <RevealContext value={reveal}>
      <View ref={page} style={styles.page}>
        <ScrollView
          ref={scroll}
          scrollEventThrottle={16}
          {...props}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.y
          }}
        />
      </View>
    </RevealContext>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
