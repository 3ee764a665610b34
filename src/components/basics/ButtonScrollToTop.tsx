/*
 * Draws a round button with an upward arrow. It only reports the press: the scrolling, and the
 * choice of when to show the button, belong to the parent.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

/**
 * The style comes after the button's own, so a parent can move it, for example with a larger
 * bottom.
 */
type Props = { onPressFunction: () => void; style?: StyleProp<ViewStyle> }

/** Floats over a list that has been scrolled, at the lower right of their parent. */
export const ButtonScrollToTop = ({ onPressFunction, style }: Props) => (
  <IconButton
    icon={Icons.ARROW_DOWN}
    tintColor={AppColors.primaryColor}
    iconStyle={styles.arrow}
    label={translate('common.scrollToTop')}
    style={[styles.button, style]}
    onPress={onPressFunction}
    testID="scroll-to-top"
  />
)

/**
 * The radius of 18 is half of the 36 given as size, which makes the box a circle. The arrow is the
 * downward icon turned by 180 degrees, so no second picture is needed.
 */
const styles = StyleSheet.create({
  button: {
    ...perfectSize(36, 36),
    position: 'absolute',
    right: horizontalScale(15),
    bottom: verticalScale(15),
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(18),
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 2px 8px rgba(16, 24, 40, 0.2)',
    elevation: 5,
  },
  arrow: { ...perfectSize(10, 10), transform: [{ rotate: '180deg' }] },
})
