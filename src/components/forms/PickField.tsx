import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { fieldBox, FieldFrame, type FrameProps } from '@/components/forms/FieldFrame'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = Omit<FrameProps, 'children'> & {
  value?: string
  placeholder?: string
  /** Without it the field only shows its value. */
  icon?: ImageSourcePropType
  disabled?: boolean
  /** The most that a long value takes. */
  lines?: number
  onPress?: () => void
  /** Offers to take the value away. */
  onClear?: () => void
  testID?: string
}

/** A field whose value is chosen elsewhere: a tap opens its list or calendar. It looks like one that is typed into. */
export const PickField = ({
  value,
  placeholder,
  icon,
  disabled,
  lines = 1,
  onPress,
  onClear,
  testID,
  ...frame
}: Props) => {
  const isLocked = disabled || !onPress
  const canClear = !!value && !isLocked && !!onClear
  return (
    <FieldFrame {...frame}>
      <View>
        <TouchableOpacity
          style={[fieldBox.box, lines > 1 && styles.high, isLocked && fieldBox.locked, frame.error && fieldBox.wrong]}
          onPress={onPress}
          disabled={isLocked}
          accessibilityRole="button"
          accessibilityLabel={[frame.label, value].filter(Boolean).join(': ')}
          testID={testID}
        >
          <Text
            text={value || placeholder}
            numberOfLines={lines}
            style={[styles.text, !value && styles.placeholder, isLocked && styles.locked]}
          />
          {canClear && <View style={styles.icon} />}
          {icon && (
            <Image
              source={icon}
              resizeMode="contain"
              tintColor={isLocked ? AppColors.color_text_disable : AppColors.color_6B7280}
              style={styles.icon}
            />
          )}
        </TouchableOpacity>
        {/* It lies over its place in the field, for no button can hold another one. */}
        {canClear && (
          <View style={styles.clear}>
            <IconButton
              icon={Icons.CLOSE_X}
              tintColor={AppColors.color_9CA3AF}
              iconStyle={mark}
              label={translate('common.clear')}
              onPress={onClear}
            />
          </View>
        )}
      </View>
    </FieldFrame>
  )
}

const mark = perfectSize(16, 16)
const gap = horizontalScale(8)

const styles = StyleSheet.create({
  text: { ...texts.field, flex: 1 },
  placeholder: { color: AppColors.textHint },
  locked: { color: AppColors.textQuiet },
  high: { height: undefined, minHeight: fieldBox.box.height, paddingVertical: verticalScale(8) },
  icon: { ...mark, marginLeft: gap },
  clear: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: fieldBox.box.borderWidth + fieldBox.box.paddingHorizontal + mark.width + gap,
    justifyContent: 'center',
  },
})
