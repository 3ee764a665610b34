/*
 * Lays out labelled facts in a column. `FactRow` takes any content, such as a badge or a value
 * with an icon, while `TextFact` covers plain text and accepts false, so that a caller can write a
 * condition and a value in one expression.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'

/** Facts one below the other, each under its label, with lines between them. */
export const FactRows = ({ children }: { children: ReactNode }) => <View style={styles.rows}>{children}</View>

type RowProps = { tx: string; isFirst?: boolean; children: ReactNode }

/**
 * Each row draws the line above itself, so a row that is left out takes its line along. The top
 * row must set `isFirst`; `TextFact` never does, so it belongs below another row.
 */
export const FactRow = ({ tx, isFirst, children }: RowProps) => (
  <View style={[styles.row, !isFirst && styles.divided]}>
    <Text tx={tx} style={styles.label} />
    <View style={styles.values}>{children}</View>
  </View>
)

export const FactValue = ({ children }: { children: ReactNode }) => <Text style={styles.value}>{children}</Text>

/** Without a value there is no row. */
export const TextFact = ({ tx, value }: { tx: string; value?: string | false | null }) =>
  value ? (
    <FactRow tx={tx}>
      <FactValue>{value}</FactValue>
    </FactRow>
  ) : null

/**
 * `values` wraps and `value` may shrink, which keeps long text inside the row.
 */
const styles = StyleSheet.create({
  rows: { paddingHorizontal: horizontalScale(12) },
  row: { gap: verticalScale(4), paddingVertical: verticalScale(10) },
  divided: { borderTopWidth: 1, borderTopColor: AppColors.color_F0F1F2 },
  label: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  values: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: horizontalScale(6) },
  value: { ...texts.heading, flexShrink: 1 },
})
