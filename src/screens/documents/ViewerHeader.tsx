/*
 * Lays a back button and the caller's content in one row below the status bar. What going back
 * means is left to onBack: one screen leaves full screen with it, others leave the route.
 */
import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { BackButton } from '@/components/layout/BackButton'
import { useStatusBarHeight } from '@/components/layout/useStatusBarHeight'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = { onBack: () => void; children: ReactNode }

/** Heads a file that has the screen to itself: the way back, beside the file bar. */
export const ViewerHeader = ({ onBack, children }: Props) => (
  <View style={[styles.header, { paddingTop: useStatusBarHeight() + verticalScale(8) }]}>
    <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
    <BackButton tintColor={AppColors.black} onPress={onBack} />
    {children}
  </View>
)

/**
 * No top padding here: the component adds it, since the translucent status bar lets the header
 * draw beneath it on Android.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(8),
  },
})
