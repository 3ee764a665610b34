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

export const AT_A_TIME = 20

type Scrolled = NativeSyntheticEvent<NativeScrollEvent>

/** Less than a screenful is left below. */
export const isNearEnd = ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: Scrolled) =>
  contentSize.height - contentOffset.y - layoutMeasurement.height < layoutMeasurement.height

/**
 * A list of any length for dialogs. They scroll themselves, and a `FlatList` can't be in something that scrolls; this
 * one draws further rows when the user gets near them.
 */
export const LongList = <T,>({ items, empty, style, children }: Props<T>) => {
  const [drawn, setDrawn] = useState(AT_A_TIME)
  const drawAhead = (event: Scrolled) => {
    if (drawn < items.length && isNearEnd(event)) setDrawn(drawn + AT_A_TIME)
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
