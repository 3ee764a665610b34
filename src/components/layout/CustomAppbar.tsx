/*
 * Draws a coloured band with a title row and, if given, further content under it. The row has a
 * back button or an empty space at the left, the title in the middle and an action or an empty
 * space at the right. The band itself pads its top by the safe area, so the screen around it
 * needn't do so.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Text } from '@/components/basics/Text'
import { appBarStyles } from '@/components/layout/appBarStyles'
import { BackButton } from '@/components/layout/BackButton'
import { AppColors } from '@/core/constants'
import { Icons } from '@/core/pictures'

type Props = {
  title?: string
  isShowLeading?: boolean
  /** Without it the button goes back one screen. */
  backFunction?: () => void
  /** At the right end of the title row. */
  action?: ReactNode
  /** Under the title, inside the band. */
  bottom?: ReactNode
  /**
   * Fires for the whole band, including the top inset and the content under the title.
   */
  onLayout?: (event: LayoutChangeEvent) => void
}

/** The bar of the internal edition's screens. */
export const CustomAppbar = ({ title, isShowLeading = true, backFunction, action, bottom, onLayout }: Props) => {
  const navigation = useNavigation()
  // A missing button or action leaves a space of 30 by 30, so the title keeps the same room on
  // both sides.
  return (
    <View style={[appBarStyles.band, { paddingTop: useSafeAreaInsets().top }]} onLayout={onLayout}>
      <View style={[styles.row, !bottom && styles.alone]}>
        {isShowLeading ? (
          <BackButton
            icon={Icons.CHEVRON_LEFT}
            tintColor={AppColors.color_FFFFFF}
            iconStyle={styles.side}
            onPress={backFunction ?? navigation.goBack}
          />
        ) : (
          <View style={styles.side} />
        )}
        <Text text={title} style={[appBarStyles.title, styles.title]} accessibilityRole="header" />
        {action ?? <View style={styles.side} />}
      </View>
      {bottom}
    </View>
  )
}

/**
 * The row pads its lower edge only when nothing stands under it; otherwise the spacing there is up
 * to the bottom content.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 8,
  },
  alone: { paddingBottom: 16 },
  side: { width: 30, height: 30 },
  title: { flex: 1 },
})
