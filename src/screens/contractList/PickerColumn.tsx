/*
 * A scrolling wheel that keeps its middle row and the caller's `value` in step both ways. Turning
 * it by hand reports each new middle row; a changed `value`, also after a tap on a row, turns the
 * wheel there. The refs `middle` and `target` tell the two apart, so that a wheel turning by
 * itself doesn't report the rows it passes.
 */
import { useEffect, useRef } from 'react'
import { Platform, ScrollView, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = {
  data: { value: number; label: string }[]
  value: number
  onValueChange: (value: number) => void
  width?: number
  testID?: string
}

export const ROW_HEIGHT = verticalScale(40)
/**
 * Odd, so that one row is exactly in the middle.
 */
export const VISIBLE_ROWS = 5

/** A wheel: the row in its middle is the chosen one. */
export const PickerColumn = ({ data, value, onValueChange, width, testID }: Props) => {
  const scroller = useRef<ScrollView>(null)
  const chosen = data.findIndex((row) => row.value === value)
  /** The row in the middle. */
  const middle = useRef(chosen)
  /** Where the wheel turns by itself: the rows on its way are not chosen. */
  const target = useRef<number>(undefined)

  useEffect(() => {
    // After a turn by hand the wheel already stands on the chosen row; scrolling again would fight
    // the finger.
    if (middle.current === chosen) return
    target.current = chosen
    scroller.current?.scrollTo({ y: chosen * ROW_HEIGHT, animated: true })
  }, [chosen])

  const turned = (offset: number) => {
    // Rounds to the nearest row: with rows 40 high, an offset of 95 gives 2.375 and so row 2. The
    // limits catch the bounce past either end.
    middle.current = Math.max(0, Math.min(Math.round(offset / ROW_HEIGHT), data.length - 1))
    if (target.current === undefined && middle.current !== chosen) onValueChange(data[middle.current].value)
    // Arrived: from here on, scrolling counts as the user's again.
    if (target.current === middle.current) target.current = undefined
  }

  // A touch drops the target, so a finger can take over a wheel in motion. When the content
  // changes its size, as on first layout or with another number of rows, the wheel jumps to the
  // chosen row without animation.
  return (
    <ScrollView
      ref={scroller}
      style={[styles.wheel, { width }]}
      contentContainerStyle={styles.rows}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      snapToInterval={ROW_HEIGHT}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => turned(nativeEvent.contentOffset.y)}
      onTouchStart={() => (target.current = undefined)}
      onContentSizeChange={() => scroller.current?.scrollTo({ y: chosen * ROW_HEIGHT, animated: false })}
      testID={testID}
    >
      {data.map((row) => (
        <TouchableOpacity
          key={row.value}
          style={styles.row}
          onPress={() => onValueChange(row.value)}
          aria-selected={row.value === value}
        >
          <Text text={row.label} numberOfLines={1} style={[styles.label, row.value === value && styles.chosen]} />
        </TouchableOpacity>
      ))}
    </ScrollView>
  )
}

/** Browsers snap by style, not by `snapToInterval`. */
const webStyle = (style: object) => (Platform.OS === 'web' ? style : {}) as ViewStyle

/**
 * The padding lets the first and last rows reach the middle: with 5 rows of 40 it is 80, two rows
 * above and two below.
 */
const styles = StyleSheet.create({
  wheel: { flexGrow: 0, height: ROW_HEIGHT * VISIBLE_ROWS, ...webStyle({ scrollSnapType: 'y mandatory' }) },
  rows: { paddingVertical: (ROW_HEIGHT * (VISIBLE_ROWS - 1)) / 2 },
  row: {
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    ...webStyle({ scrollSnapAlign: 'center' }),
  },
  label: {
    fontSize: responsiveFontSize(15),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  chosen: { fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.text },
})
