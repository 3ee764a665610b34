import { StyleSheet } from 'react-native'
import { AppColors } from '@/core/constants'
import { screenHeight, screenWidth } from '@/core/scaling'

/** A pop-up in the middle of the screen. */
export const stylesBaseApp = StyleSheet.create({
  coverPopUp: {
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: screenHeight / 8,
    marginHorizontal: 0,
    elevation: 2,
  },
  containerPopUp: {
    width: screenWidth - 30,
    borderRadius: 10,
    flexDirection: 'column',
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: AppColors.color_FFFFFF,
  },
})
