/*
 * Lays its children out in a row whose lower padding follows the safe area and the keyboard.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** The buttons of a screen, side by side at its lower edge. */
export const ButtonBar = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets()
  // An open keyboard covers the device's lower inset, so the inset is dropped. With an inset of 34
  // the padding is a scaled 12 plus 34, and just the scaled 12 while typing.
  const edge = useKeyboard() ? 0 : bottom
  return <View style={[styles.bar, { paddingBottom: verticalScale(12) + edge }]}>{children}</View>
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: horizontalScale(8),
    paddingTop: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
  },
})
