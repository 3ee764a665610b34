import { StatusBar, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { appBarStyles } from '@/components/layout/appBarStyles'
import { BackButton } from '@/components/layout/BackButton'
import { useStatusBarHeight } from '@/components/layout/useStatusBarHeight'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = { title?: string; onBackPress?: () => void; isShowLeading?: boolean }

/** The bar of the contract editions' screens. It draws under the status bar. */
export const CommonAppbar = ({ title, onBackPress, isShowLeading = true }: Props) => (
  <View style={appBarStyles.band}>
    <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
    <View style={[styles.row, { paddingTop: useStatusBarHeight() + verticalScale(16) }]}>
      <View style={styles.side}>
        {isShowLeading && <BackButton tintColor={AppColors.color_FFFFFF} style={styles.back} onPress={onBackPress} />}
      </View>
      <Text
        text={title}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[appBarStyles.title, styles.title]}
        accessibilityRole="header"
      />
      <View style={styles.side} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(16),
  },
  side: { flex: 0.6 },
  title: { flex: 5 },
  back: { alignSelf: 'flex-start' },
})
