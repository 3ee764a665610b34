/*
 * Draws a check box with an optional label, the whole row being one touch target. It holds no
 * state: a press only calls onPress, and the tick changes when the owner passes a new isChecked.
 */
import { StyleSheet, TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale } from '@/core/scaling'

type Props = {
  /**
   * It is also what a screen reader says, ahead of the name. Leave it undefined, not empty, for
   * the name to be used, because ?? passes over only null and undefined.
   */
  label?: string
  /** What it is called where it has no label. */
  name?: string
  isChecked: boolean
  onPress?: () => void
  disabled?: boolean
  /**
   * Set it to false to keep the label in its usual colour while the box can't be pressed.
   */
  dimLabelWhenDisabled?: boolean
  containerStyle?: StyleProp<ViewStyle>
  boxStyle?: StyleProp<ViewStyle>
  /**
   * Applied after boxStyle and the checked colours, and only while checked, so it has the last
   * word on a ticked box.
   */
  boxCheckedStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
}

/**
 * With neither disabled nor dimLabelWhenDisabled given, the row can be pressed; once disabled, its
 * label is dimmed by default.
 */
export const CommonCheckBox = ({
  label,
  name,
  isChecked,
  onPress,
  disabled = false,
  dimLabelWhenDisabled = true,
  containerStyle,
  boxStyle,
  boxCheckedStyle,
  labelStyle,
}: Props) => (
  <TouchableOpacity
    activeOpacity={0.8}
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, containerStyle]}
    accessibilityRole="checkbox"
    accessibilityLabel={label ?? name}
    aria-checked={isChecked}
  >
    <HitArea />
    <View style={[styles.box, boxStyle, isChecked && [styles.checked, boxCheckedStyle]]}>
      {isChecked && <MaterialIcons name="check" size={horizontalScale(14)} color={AppColors.color_FFFFFF} />}
    </View>
    {!!label && (
      <Text text={label} style={[styles.label, labelStyle, disabled && dimLabelWhenDisabled && styles.dimmed]} />
    )}
  </TouchableOpacity>
)

/**
 * The dimmed colour is applied after labelStyle, so it replaces a label colour set by the caller.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    width: horizontalScale(18),
    height: horizontalScale(18),
    borderRadius: horizontalScale(4),
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.color_FFFFFF,
    borderColor: AppColors.color_9CA3AF,
  },
  checked: { backgroundColor: AppColors.primaryColor, borderColor: AppColors.primaryColor },
  label: { ...texts.detail, flexShrink: 1, marginLeft: horizontalScale(8), color: AppColors.text },
  dimmed: { color: AppColors.textQuiet },
})
