/*
 * Writes the current page and the page count as text, and draws nothing while the count is 0.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { Text } from '@/components/basics/componentKit'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = {
  page: number
  /** 0 until the file tells it. */
  pageCount: number
  /**
   * Comes after the built-in style, so what is set here wins, for example over the colour or the
   * line height.
   */
  style?: StyleProp<TextStyle>
}

/** "3/12" */
export const PageCounter = ({ page, pageCount, style }: Props) =>
  pageCount > 0 && <Text text={`${page}/${pageCount}`} style={[styles.counter, style]} testID="page-counter" />

const styles = StyleSheet.create({
  counter: {
    alignSelf: 'center',
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(36),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textSoft,
  },
})
