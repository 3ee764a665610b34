import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import { verticalGradient } from '@/platform/gradient'

/** The red band that heads a screen, with its title. */
export const appBarStyles = StyleSheet.create({
  band: {
    width: '100%',
    overflow: 'hidden',
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    // Ends above the white title, which could not be read as well on the lighter red.
    ...verticalGradient(AppColors.color_FF565E, AppColors.color_DC262F, 30),
  },
  title: {
    textAlign: 'center',
    fontSize: responsiveFontSize(16),
    lineHeight: verticalScale(24),
    fontFamily: FontText.FS_PFBeauSansPro_Bold,
    color: AppColors.color_FFFFFF,
  },
})
