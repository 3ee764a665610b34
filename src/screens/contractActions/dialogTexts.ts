import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

/** The running text of the dialogs here. */
export const dialogTexts = StyleSheet.create({
  message: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_4C515B,
  },
  strong: { fontFamily: FontText.ROBOTO_BOLD, color: AppColors.color_2D3036 },
  detail: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_6B7280,
  },
  heading: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.color_2D3036,
  },
})
