/*
 * Draws a tinted icon in a grey circle, with a general icon unless the caller passes one.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { AppColors } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize } from '@/core/scaling'

/** Stands for somebody of whom there is no picture. */
export const Avatar = ({ icon = Icons.USEER }: { icon?: ImageSourcePropType }) => (
  <View style={styles.circle}>
    <Image source={icon} tintColor={AppColors.color_6B7280} style={perfectSize(20, 20)} />
  </View>
)

/**
 * The radius is half the side, 18 to 36, which makes the square a circle; the two numbers have to
 * change together.
 */
const styles = StyleSheet.create({
  circle: {
    ...perfectSize(36, 36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(18),
    backgroundColor: AppColors.color_F0F1F2,
  },
})
