import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = { label: string; value?: string | number | null; style?: StyleProp<TextStyle> }

/** A label and, beside it, its value. Without a value there is no row. */
export const InfoRow = ({ label, value, style }: Props) =>
  value ? (
    <View style={styles.row}>
      <Text text={label.replace(':', '').trim()} style={styles.label} />
      <Text text={String(value)} style={[styles.value, style]} />
    </View>
  ) : null

const text = {
  fontSize: responsiveFontSize(14),
  lineHeight: verticalScale(20),
  fontFamily: FontText.ROBOTO_REGULAR,
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: horizontalScale(12), paddingVertical: verticalScale(5) },
  label: { ...text, width: horizontalScale(112), flexShrink: 0, color: AppColors.color_6B7280 },
  value: { ...text, flex: 1, minWidth: 0, color: AppColors.color_2D3036 },
})
