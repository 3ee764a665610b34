/*
 * Draws the status text of a signing method as a small badge on the caller's colour. The colour
 * passes through readable() first, because the badge's text colour is fixed and has to stand out
 * against whatever background the caller picks.
 */
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { readable } from '@/core/contrast'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { convertStatusSign } from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethod } from '@/stores/signingMethods/types'

/** Tells whether a signing method can be used, in a colour that depends on where it is told. */
export const MethodStatus = ({ method, color }: { method: SigningMethod; color: string }) => (
  <Text
    text={convertStatusSign(method)}
    style={[styles.badge, { backgroundColor: readable(color) }]}
    testID="method-status"
  />
)

/**
 * The text style is spread first so that the colour below wins over one it may bring. alignSelf
 * keeps the badge as wide as its text in a column, and overflow clips the background to the round
 * corners.
 */
const styles = StyleSheet.create({
  badge: {
    ...texts.detail,
    alignSelf: 'flex-start',
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(4),
    borderRadius: 12,
    overflow: 'hidden',
    color: AppColors.color_FFFFFF,
  },
})
