/*
 * Stacks the entries of a list and leaves it to the caller to draw each one. The line is drawn
 * before every entry but the first, so three entries get two lines and an empty list gets none.
 */
import { Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '@/core/api/endpoints'
import { AppColors } from '@/core/constants'
import { horizontalScale } from '@/core/scaling'

type Props<T> = {
  items: readonly T[]
  /**
   * May return undefined or repeat an id, because the index is appended: two entries with id 7 get
   * the keys "7-0" and "7-1".
   */
  keyOf: (item: T) => Id | undefined
  children: (item: T, index: number) => ReactNode
}

/** The entries of a section, with a line between them. */
export const Rows = <T,>({ items, keyOf, children }: Props<T>) => (
  <View style={styles.rows}>
    {items.map((item, i) => (
      <Fragment key={`${keyOf(item) ?? ''}-${i}`}>
        {i > 0 && <View style={styles.line} />}
        {children(item, i)}
      </Fragment>
    ))}
  </View>
)

const styles = StyleSheet.create({
  rows: { paddingHorizontal: horizontalScale(12) },
  line: { height: 1, backgroundColor: AppColors.color_F0F1F2 },
})
