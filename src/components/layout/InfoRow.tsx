/*
 * Lays out one label and value as a line: the label has a fixed width, so the values of rows under
 * each other start at the same place.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

/**
 * An empty string and the number 0 count as no value, so `value={0}` draws nothing without
 * `always`. With `always`, null and undefined become an empty text.
 */
type Props = { label: string; value?: string | number | null; style?: StyleProp<TextStyle>; always?: boolean }

/** A label and, beside it, its value. Without a value there is no row, unless it is `always` there. */
export const InfoRow = ({ label, value, style, always }: Props) =>
  value || always ? (
    <View style={styles.row}>
      <Text text={label.replace(/[:：]/, '').trim()} style={styles.label} />
      <Text text={String(value ?? '')} style={[styles.value, style]} />
    </View>
  ) : null

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(12), paddingVertical: verticalScale(5) },
  label: { ...texts.body, width: horizontalScale(112), flexShrink: 0, color: AppColors.textQuiet },
  value: { ...texts.body, flex: 1, minWidth: 0 },
})
