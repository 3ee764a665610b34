/*
 * Gives help pages a fixed header with a back arrow and a title, and puts the page's content under
 * it. The content brings its own scrolling, as `ContactScreen` does, so the header stays in place.
 * `BackButton` is the one from the layout components, with `onPress` and `tintColor`, not the one
 * in this folder.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { BackButton } from '@/components/layout/BackButton'
import { useStatusBarHeight } from '@/components/layout/useStatusBarHeight'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'

/** The white frame of the help that is open to people who have not signed in. */
export const HelpScreen = ({ title, children }: { title: string; children: ReactNode }) => {
  const { goBack } = useNavigation()
  // The translucent status bar lets the screen draw beneath it, and the top padding moves the
  // header clear of it. The hook inside the style runs on every render, so it must not become
  // conditional.
  return (
    <View style={[styles.screen, { paddingTop: useStatusBarHeight() }]}>
      <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
      <View style={styles.header}>
        <BackButton tintColor={AppColors.color_2D3036} onPress={goBack} />
        <Text tx={title} numberOfLines={1} style={styles.title} accessibilityRole="header" />
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_FFFFFF },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(14),
  },
  title: {
    flex: 1,
    fontSize: responsiveFontSize(18),
    lineHeight: verticalScale(26),
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
    color: AppColors.text,
  },
})
