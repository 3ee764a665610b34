import { AppColors } from '@/core/constants'

/** The look of the step indicator over every wizard. */
export const stepIndicatorCustomStyles = {
  stepIndicatorSize: 25,
  currentStepIndicatorSize: 30,
  separatorStrokeWidth: 2,
  currentStepStrokeWidth: 3,
  stepStrokeWidth: 3,
  stepStrokeCurrentColor: AppColors.primaryColor,
  stepStrokeFinishedColor: AppColors.primaryColor,
  stepStrokeUnFinishedColor: 'gray',
  separatorFinishedColor: AppColors.primaryColor,
  separatorUnFinishedColor: '#aaaaaa',
  stepIndicatorFinishedColor: AppColors.primaryColor,
  stepIndicatorUnFinishedColor: '#ffffff',
  stepIndicatorCurrentColor: '#F5DDE3',
  stepIndicatorLabelFontSize: 13,
  currentStepIndicatorLabelFontSize: 13,
  stepIndicatorLabelCurrentColor: AppColors.textRed,
  stepIndicatorLabelFinishedColor: '#ffffff',
  stepIndicatorLabelUnFinishedColor: AppColors.textQuiet,
  labelColor: AppColors.textQuiet,
  labelSize: 13,
  currentStepLabelColor: AppColors.textRed,
}
