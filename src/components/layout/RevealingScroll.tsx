import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ScrollViewProps, type ViewProps } from 'react-native'
import { AT_A_TIME, isNearEnd } from '@/components/layout/LongList'
import { verticalScale } from '@/core/scaling'
import { findPlace } from '@/platform/findPlace'

const RevealContext = createContext<(view: View | null) => void>(() => {})

/** For what opens on such a page: brings it into view, from its head if it is higher than the page. */
export const useReveal = () => useContext(RevealContext)

const DrawnContext = createContext(AT_A_TIME)

/** How many rows of a long list such a page draws: more each time the user gets near its end. */
export const useDrawnRows = () => useContext(DrawnContext)

/** A part of such a page that comes into view with each new `call`. */
export const Revealed = ({ call, ...view }: ViewProps & { call?: object }) => {
  const place = useRef<View>(null)
  const reveal = useReveal()
  useEffect(() => {
    if (call) reveal(place.current)
  }, [call, reveal])
  return <View ref={place} collapsable={false} {...view} />
}

/** Something is as high as it will be only after it has been drawn. */
const AFTER_OPENING = 80
/** What comes into view doesn't touch the edge. */
const SPACE = verticalScale(8)

/** See the styles of `public/index.html`. */
const LONG = { dataSet: { page: 'long' } }

/** A scrolling page that follows what is opened on it. */
export const RevealingScroll = (props: Omit<ScrollViewProps, 'onScroll'>) => {
  const page = useRef<View>(null)
  const scroll = useRef<ScrollView>(null)
  const offset = useRef(0)
  const [drawn, setDrawn] = useState({ rows: AT_A_TIME, height: 0 })

  const reveal = useCallback((view: View | null) => {
    const follow = () =>
      findPlace(page.current, ({ y: top, height }) =>
        findPlace(view, (opened) => {
          const above = opened.y - SPACE - top
          const below = opened.y + opened.height + SPACE - (top + height)
          scroll.current?.scrollTo({ y: offset.current + Math.min(above, Math.max(below, 0)) })
        }),
      )
    setTimeout(follow, AFTER_OPENING)
  }, [])

  return (
    <RevealContext value={reveal}>
      <DrawnContext value={drawn.rows}>
        <View ref={page} style={styles.page}>
          <ScrollView
            ref={scroll}
            scrollEventThrottle={16}
            {...LONG}
            {...props}
            onScroll={(event) => {
              const { contentOffset, contentSize } = event.nativeEvent
              offset.current = contentOffset.y
              // Where the last ones have changed nothing, there are no more.
              if (isNearEnd(event) && contentSize.height !== drawn.height)
                setDrawn({ rows: drawn.rows + AT_A_TIME, height: contentSize.height })
            }}
          />
        </View>
      </DrawnContext>
    </RevealContext>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
