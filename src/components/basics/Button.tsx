/*
 * Draws the filled and the outlined button through one shared function. Each exported component
 * picks a Look, which carries the colours, while size, layout and text style are common to both. A
 * caller's own styles are applied last and so win over the Look.
 */
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'

/**
 * Both kinds of button take these; the icon is optional and stands before the label.
 */
type ButtonProps = {
  label: string
  onPressed?: () => void
  buttonStyles?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  icon?: ImageSourcePropType
  iconStyle?: StyleProp<ImageStyle>
  testID?: string
}
/**
 * A height that is missing or 0 adds no style, so the button keeps the common 48, scaled. A height
 * inside buttonStyles wins over this one, as it comes later in the list.
 */
type FilledButtonProps = ButtonProps & { isEnabled?: boolean; height?: number }
/**
 * The text colour and the icon tint are separate, since the outlined button uses a different shade
 * for each.
 */
type Look = { box: ViewStyle; ink: string; iconTint: string }

/**
 * A plain function that returns elements, not a component, so it must stay free of hooks.
 * OutlinedButton leaves out the third argument and is therefore enabled at all times.
 */
const button = (
  { label, onPressed, buttonStyles, textStyle, icon, iconStyle, testID }: ButtonProps,
  look: Look,
  enabled = true,
) => (
  <TouchableOpacity
    style={[styles.box, look.box, buttonStyles]}
    onPress={onPressed}
    disabled={!enabled}
    testID={testID}
    accessibilityRole="button"
  >
    {icon && <Image source={icon} resizeMode="contain" tintColor={look.iconTint} style={[styles.icon, iconStyle]} />}
    <Text text={label} numberOfLines={2} style={[styles.label, { color: look.ink }, textStyle]} />
  </TouchableOpacity>
)

/** The main action of a screen or dialog. */
export const FilledButton = ({ isEnabled = true, height, buttonStyles, ...rest }: FilledButtonProps) =>
  button({ ...rest, buttonStyles: [!!height && { height }, buttonStyles] }, isEnabled ? FILLED : DISABLED, isEnabled)

/** The second action beside it: cancel, close, back. */
export const OutlinedButton = (props: ButtonProps) => button(props, OUTLINED)

/**
 * The label may shrink, so a long text wraps to its two lines beside the icon instead of pushing
 * it out.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: verticalScale(48),
    borderRadius: 12,
    paddingHorizontal: horizontalScale(8),
  },
  icon: { width: horizontalScale(16), height: verticalScale(16), marginRight: horizontalScale(6) },
  label: {
    flexShrink: 1,
    textAlign: 'center',
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_MEDIUM,
  },
})

/**
 * These looks stand below the components that use them, which works because they are read only at
 * render, after the module has run.
 */
const FILLED: Look = {
  box: { backgroundColor: AppColors.primaryColor },
  ink: AppColors.color_FFFFFF,
  iconTint: AppColors.color_FFFFFF,
}
/**
 * Only the colours change here; the press itself is blocked by the disabled prop.
 */
const DISABLED: Look = {
  box: { backgroundColor: AppColors.color_D1D3D8 },
  ink: AppColors.color_898E99,
  iconTint: AppColors.color_898E99,
}
const OUTLINED: Look = {
  box: { backgroundColor: AppColors.color_FFFFFF, borderWidth: 1, borderColor: AppColors.color_9CA1AA },
  ink: AppColors.black,
  iconTint: AppColors.color_4C515B,
}
