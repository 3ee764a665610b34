import { useState, type ReactElement, type ReactNode } from 'react'
import {
  ScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

type Props<T> = {
  items: readonly T[]
  /** Shown when there are no items. */
  empty?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Draws a row, with its key. */
  children: (item: T) => ReactElement
}

const AT_A_TIME = 20

/**
 * A list of any length for dialogs. They scroll themselves, and a `FlatList` can't be in something that scrolls; this
 * one draws further rows when the user gets near them.
 */
export const LongList = <T,>({ items, empty, style, children }: Props<T>) => {
  const [drawn, setDrawn] = useState(AT_A_TIME)
  const drawAhead = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height
    if (below < layoutMeasurement.height && drawn < items.length) setDrawn(drawn + AT_A_TIME)
  }
  return (
    <ScrollView
      style={style}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      onScroll={drawAhead}
      scrollEventThrottle={16}
    >
      {items.length ? items.slice(0, drawn).map(children) : empty}
    </ScrollView>
  )
}
