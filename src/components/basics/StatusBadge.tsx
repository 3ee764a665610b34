/*
 * Shows a status word in a coloured pill, or nothing when the word is empty. The colours come from
 * the caller or are looked up by the word, and the text colour then goes through `readable`
 * together with the background.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { FontText } from '@/core/constants'
import { readable } from '@/core/contrast'
import { horizontalScale, moderateScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { getStatusBadgeColorByStatus } from '@/core/statusWords'
import type { StatusColors } from '@/core/statusWordsInternal'

type Props = {
  /** A key, or a text that is shown as it is. */
  statusText?: string
  /** Those of the internal edition; without them the word has its usual ones. */
  colors?: StatusColors
  /**
   * Without the dot the text is also smaller, 12 instead of 14.
   */
  showDot?: boolean
  /**
   * A background set here covers the badge's own but does not enter the choice of the text colour.
   */
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  dotStyle?: StyleProp<ViewStyle>
}

/** What has become of something, in the colours of its meaning. */
export const StatusBadge = observer(({ statusText, colors, showDot = true, style, textStyle, dotStyle }: Props) => {
  if (!statusText) return null
  // Colours that are passed in replace the looked-up ones as a set; the two are not merged.
  const { statusColor, backgroundColor, dotColor } = colors ?? getStatusBadgeColorByStatus(statusText)
  // A dot marks a key: 'status.done' is looked up, 'Done' is shown as it is. A ready-made text
  // must therefore contain no full stop.
  const content = statusText.includes('.') ? { tx: statusText } : { text: statusText }
  return (
    <View style={[styles.badge, { backgroundColor }, style]}>
      {showDot && <View style={[styles.dot, { backgroundColor: dotColor }, dotStyle]} />}
      <Text
        {...content}
        style={[
          styles.text,
          !showDot && styles.smallText,
          { color: readable(statusColor, backgroundColor) },
          textStyle,
        ]}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: moderateScale(16),
    paddingHorizontal: horizontalScale(8),
    paddingVertical: verticalScale(2),
  },
  dot: {
    width: moderateScale(6),
    height: moderateScale(6),
    borderRadius: moderateScale(3),
    marginRight: horizontalScale(6),
  },
  text: { fontFamily: FontText.ROBOTO_REGULAR, fontSize: responsiveFontSize(14) },
  smallText: { fontSize: responsiveFontSize(12) },
})
