/*
 * Draws a head and rows of text cells through one shared function, so that both get their widths
 * and alignment from the same `columns`. The head stands outside the scrolling part and stays in
 * sight while the rows move under it.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Column = {
  /**
   * The ratios count against each other: 1, 2 and 1 give a quarter, a half and a quarter, as long
   * as no cell falls below its minimum width.
   */
  title: string
  /** The column's share of the width. */
  ratio: number
  align?: 'left' | 'center'
}

/** A bordered table of texts under a shaded head. The rows scroll. */
export const Table = ({ columns, rows, maxHeight }: { columns: Column[]; rows: string[][]; maxHeight: number }) => {
  // Cells and columns are matched by index, so a row may not have more texts than there are
  // columns: `columns[i]` would be undefined. With fewer, the cells that are there share the whole
  // width and no longer line up with the head.
  const line = (texts: string[], isHead: boolean) =>
    texts.map((text, i) => (
      <View key={i} style={[styles.cell, i > 0 && styles.divided, { flex: columns[i].ratio }]}>
        <Text
          text={text}
          style={[styles.text, isHead && styles.headText, { textAlign: columns[i].align ?? 'center' }]}
        />
      </View>
    ))
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.head]}>
        {line(
          columns.map((column) => column.title),
          true,
        )}
      </View>
      <ScrollView style={{ maxHeight }}>
        {rows.map((texts, i) => (
          <View key={i} style={[styles.row, styles.bodyRow]} testID="table-row">
            {line(texts, false)}
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The lines inside are drawn on one side only, on top of each body row and left of each cell but
 * the first, so none is doubled.
 */
const styles = StyleSheet.create({
  table: { borderWidth: 1, borderColor: AppColors.color_E5E7EB, borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  head: { backgroundColor: AppColors.color_F9FAFB },
  bodyRow: { borderTopWidth: 1, borderTopColor: AppColors.color_E5E7EB },
  cell: {
    minWidth: horizontalScale(40),
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(6),
    paddingVertical: verticalScale(8),
  },
  divided: { borderLeftWidth: 1, borderLeftColor: AppColors.color_E5E7EB },
  text: { ...texts.detail, color: AppColors.text },
  headText: { fontFamily: FontText.ROBOTO_MEDIUM },
})
