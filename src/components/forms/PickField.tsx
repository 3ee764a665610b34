import { Image, StyleSheet, TouchableOpacity, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { fieldBox, FieldFrame, type FrameProps } from '@/components/forms/FieldFrame'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, perfectSize } from '@/core/scaling'

type Props = Omit<FrameProps, 'children'> & {
  value?: string
  placeholder?: string
  /** Without it the field only shows its value. */
  icon?: ImageSourcePropType
  disabled?: boolean
  onPress?: () => void
  testID?: string
}

/** A field whose value is chosen elsewhere: a tap opens its list or calendar. It looks like one that is typed into. */
export const PickField = ({ value, placeholder, icon, disabled, onPress, testID, ...frame }: Props) => {
  const isLocked = disabled || !onPress
  return (
    <FieldFrame {...frame}>
      <TouchableOpacity
        style={[fieldBox.box, frame.error && fieldBox.wrong]}
        onPress={onPress}
        disabled={isLocked}
        accessibilityRole="button"
        accessibilityLabel={[frame.label, value].filter(Boolean).join(': ')}
        testID={testID}
      >
        <Text
          text={value || placeholder}
          numberOfLines={1}
          style={[styles.text, !value && styles.placeholder, isLocked && styles.disabled]}
        />
        {icon && (
          <Image
            source={icon}
            resizeMode="contain"
            tintColor={isLocked ? AppColors.color_text_disable : AppColors.color_6B7280}
            style={styles.icon}
          />
        )}
      </TouchableOpacity>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  text: { ...texts.field, flex: 1 },
  placeholder: { color: AppColors.color_9CA3AF },
  disabled: { color: AppColors.color_text_disable },
  icon: { ...perfectSize(16, 16), marginLeft: horizontalScale(8) },
})
