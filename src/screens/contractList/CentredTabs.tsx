/*
 * Keeps the selected tab in the middle of a sideways scrolling row, as far as the ends of the row
 * allow. Layout events store the measurements in refs, which cause no render, and raise a counter
 * where a new scroll may be due. The effect runs when the counter or the selected key changes and
 * scrolls from the measurements it then finds.
 */
import { useEffect, useReducer, useRef, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type LayoutRectangle, type StyleProp, type ViewStyle } from 'react-native'

type Key = string | number

type Props<Tab> = {
  tabs: Tab[]
  selectedKey?: Key
  children: (tab: Tab) => ReactNode
  contentStyle?: StyleProp<ViewStyle>
}

/** A row of tabs that scrolls sideways and brings the selected one into its middle. */
export const CentredTabs = <Tab extends { key: Key }>({ tabs, selectedKey, children, contentStyle }: Props<Tab>) => {
  const scroller = useRef<ScrollView>(null)
  const places = useRef(new Map<Key, LayoutRectangle>())
  const widths = useRef({ visible: 0, content: 0 })
  const [layouts, countLayout] = useReducer((count: number) => count + 1, 0)

  useEffect(() => {
    // Layout events come in bursts, and each run clears the timer of the last, so a burst ends in
    // one scroll.
    const timer = setTimeout(() => {
      // No tab is expected under NaN, so without a selection the lookup finds nothing and the row
      // stays where it is.
      const place = places.current.get(selectedKey ?? NaN)
      const { visible, content } = widths.current
      if (!place || !visible) return
      // A tab at 300, 80 wide, in a view of 360 gives 300 + (80 - 360) / 2 = 160. A first tab at 0
      // gives -140, which is raised to 0. The upper limit is `content - visible`; when all tabs
      // fit it is negative, and the outer `Math.max` still yields 0.
      const left = place.x + (place.width - visible) / 2
      scroller.current?.scrollTo({ x: Math.max(0, Math.min(left, content - visible)), animated: true })
    }, 50)
    return () => clearTimeout(timer)
  }, [selectedKey, layouts])

  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={[styles.content, contentStyle]}
      onLayout={({ nativeEvent }) => {
        widths.current.visible = nativeEvent.layout.width
        countLayout()
      }}
      onContentSizeChange={(width) => {
        widths.current.content = width
        countLayout()
      }}
    >
      {tabs.map((tab) => (
        <View
          key={tab.key}
          onLayout={({ nativeEvent }) => {
            places.current.set(tab.key, nativeEvent.layout)
            // Other tabs only record their place, as theirs doesn't move the target.
            if (tab.key === selectedKey) countLayout()
          }}
        >
          {children(tab)}
        </View>
      ))}
    </ScrollView>
  )
}

/** A scrolling view cuts off the hit areas of its tabs, which reach over their edges. */
const ROOM = 5

/**
 * The padding gives the room inside the scroll view and the equal negative margin takes it back
 * outside, so the row needs no more height in its surroundings.
 */
const styles = StyleSheet.create({
  scroller: { flexGrow: 0, marginVertical: -ROOM },
  content: { paddingVertical: ROOM },
})
