import type { ReactNode } from 'react'
import { Image, StatusBar, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useStatusBarHeight } from '@/components/layout/useStatusBarHeight'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = { onBack: () => void; children: ReactNode }

/** Heads a file that has the screen to itself: the way back, beside the file bar. */
export const ViewerHeader = ({ onBack, children }: Props) => (
  <View style={[styles.header, { paddingTop: useStatusBarHeight() + verticalScale(8) }]}>
    <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
    <TouchableOpacity
      onPress={onBack}
      hitSlop={12}
      accessibilityRole="button"
      accessibilityLabel={translate('common.back')}
      testID="back"
    >
      <Image source={Icons.ARROW_LEFT} tintColor={AppColors.black} style={styles.arrow} />
    </TouchableOpacity>
    {children}
  </View>
)

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(8),
  },
  arrow: { width: 24, height: 24 },
})
