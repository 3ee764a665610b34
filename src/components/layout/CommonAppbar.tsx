import { useNavigation } from '@react-navigation/native'
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { appBarStyles } from '@/components/layout/appBarStyles'
import { BackButton } from '@/components/layout/BackButton'
import { HeaderBand } from '@/components/layout/HeaderBand'
import { AppColors } from '@/core/constants'

type Props = Pick<ComponentProps<typeof HeaderBand>, 'bottom' | 'onLayout'> & {
  title?: string
  /** Without it the back button goes back one screen. */
  onBackPress?: () => void
  isShowLeading?: boolean
  /** At the right end. */
  action?: ReactNode
}

/** The bar at the head of a screen, with a way back. */
export const CommonAppbar = ({ title, onBackPress, isShowLeading = true, action, ...band }: Props) => {
  const { goBack } = useNavigation()
  return (
    <HeaderBand {...band}>
      <View style={styles.side}>
        {isShowLeading && (
          <BackButton tintColor={AppColors.color_FFFFFF} style={styles.back} onPress={onBackPress ?? goBack} />
        )}
      </View>
      <Text
        text={title}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[appBarStyles.title, styles.title]}
        accessibilityRole="header"
      />
      <View style={[styles.side, styles.end]}>{action}</View>
    </HeaderBand>
  )
}

const styles = StyleSheet.create({
  side: { flex: 0.6 },
  end: { alignItems: 'flex-end' },
  // The buttons leave a part of their sides free.
  title: { flex: 5, marginHorizontal: -8 },
  back: { alignSelf: 'flex-start' },
})
