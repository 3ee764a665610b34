import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

/** The looks of text that dialogs, lists and sheets share. */
export const texts = {
  title: {
    fontSize: responsiveFontSize(16),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
  heading: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  body: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  message: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  detail: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  /** What is typed or chosen in a field of one line, which puts it in the middle. */
  field: {
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  /** Says that there is nothing to show. */
  empty: {
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  /** A stressed word within a text. */
  strong: { fontFamily: FontText.ROBOTO_BOLD, color: AppColors.text },
} as const
