import { Dimensions } from 'react-native'

/** Lengths of the design, which is drawn on a screen of 375 by 812, fitted to this one. */

/** The app's window as it was at the start. */
export const { width: screenWidth, height: screenHeight } = Dimensions.get('window')

/** A tablet shows more rather than everything larger, and a low window scrolls rather than squeezes. */
const withinReason = (scale: number) => Math.min(Math.max(scale, 0.8), 1.4)
const across = withinReason(screenWidth / 375)
const down = withinReason(screenHeight / 812)

export const horizontalScale = (size: number) => size * across

export const verticalScale = (size: number) => size * down

/** For borders and corners, which should change less than what they surround. */
export const moderateScale = (size: number) => (size * (1 + across)) / 2

/** Letters follow the narrower side, and only by a third: they have to stay readable and fit their box. */
export const responsiveFontSize = (size: number) => (size * (2 + Math.min(across, down))) / 3

/** The box of an icon. Both sides follow the width, so that it keeps its shape. */
export const perfectSize = (width: number, height: number) => ({
  width: horizontalScale(width),
  height: horizontalScale(height),
})
