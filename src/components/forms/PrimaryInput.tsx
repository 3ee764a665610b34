import { type ReactNode, type RefObject, useRef, useState } from 'react'
import {
  Image,
  StyleSheet,
  type StyleProp,
  type TextInput as NativeTextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { TextInput, type TextInputProps } from '@/components/basics/TextInput'
import { Tooltip } from '@/components/forms/Tooltip'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

type InputRef = RefObject<NativeTextInput | null>

type Props = Omit<TextInputProps, 'ref' | 'style'> & {
  value: string
  /** Without it there is neither a required mark nor a tooltip. */
  label?: string
  asterisk?: boolean
  showTooltip?: boolean
  tooltipContent?: ReactNode
  error?: boolean
  errorMessage?: string
  isPassword?: boolean
  inputRef?: InputRef
  /** Takes the focus when this field is submitted. */
  nextInputRef?: InputRef
  prefixComponent?: ReactNode
  suffixComponent?: ReactNode
  labelStyle?: StyleProp<TextStyle>
  inputTextStyle?: StyleProp<TextStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
}

/** A text field with its label, a clear button, and the error under it. Its owner holds the value. */
export const PrimaryInput = ({
  value,
  label,
  asterisk = false,
  showTooltip = false,
  tooltipContent,
  error = false,
  errorMessage,
  isPassword = false,
  inputRef,
  nextInputRef,
  prefixComponent,
  suffixComponent,
  labelStyle,
  inputTextStyle,
  inputContainerStyle,
  onChangeText,
  onSubmitEditing,
  ...field
}: Props) => {
  const [isShown, setShown] = useState(false)
  const labelBox = useRef<View>(null)
  return (
    <View>
      {!!label && (
        <View style={styles.labelRow}>
          <View ref={labelBox} collapsable={false} style={styles.labelBox}>
            <Text style={[styles.label, labelStyle]}>
              {label}
              {asterisk && <RequiredMark />}
            </Text>
          </View>
          {showTooltip && <Tooltip alignTo={labelBox}>{tooltipContent}</Tooltip>}
        </View>
      )}
      <View style={[styles.box, error && styles.wrong, inputContainerStyle]}>
        {prefixComponent}
        <TextInput
          placeholderTextColor={AppColors.color_9CA3AF}
          accessibilityLabel={label}
          {...field}
          ref={inputRef}
          value={value}
          style={[styles.text, inputTextStyle]}
          secureTextEntry={isPassword && !isShown}
          submitBehavior={field.multiline ? 'newline' : nextInputRef ? 'submit' : 'blurAndSubmit'}
          onChangeText={onChangeText}
          onSubmitEditing={nextInputRef ? () => nextInputRef.current?.focus() : onSubmitEditing}
        />
        {value ? (
          <IconButton
            icon={Icons.CLOSE_X}
            tintColor={AppColors.color_9CA3AF}
            iconStyle={styles.cross}
            label={translate('common.clear')}
            style={styles.clear}
            hitSlop={6}
            onPress={() => onChangeText?.('')}
          />
        ) : (
          <View style={styles.clear} />
        )}
        {isPassword && (
          <IconButton
            icon={isShown ? Icons.ICON_EYE : Icons.ICON_HIDE}
            tintColor={AppColors.color_6B7280}
            iconStyle={styles.eyePicture}
            label={translate(isShown ? 'common.hidePassword' : 'common.showPassword')}
            style={styles.eye}
            onPress={() => setShown(!isShown)}
          />
        )}
        {suffixComponent}
      </View>
      {error && !!errorMessage && (
        <View style={styles.errorRow} accessibilityRole="alert">
          <Image source={Icons.EXCLAMATION} tintColor={AppColors.color_EE0033} style={styles.errorMark} />
          <Text text={errorMessage} style={styles.errorText} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  labelRow: { flexDirection: 'row', alignItems: 'center', marginBottom: verticalScale(6) },
  labelBox: { flexShrink: 1 },
  label: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.color_2D3036,
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(42),
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_C2C2C2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  wrong: { borderColor: AppColors.color_EE0033 },
  text: { ...texts.field, flex: 1, minWidth: 0, height: '100%', padding: 0 },
  clear: { width: 20, height: 20, marginLeft: 6, alignItems: 'center', justifyContent: 'center' },
  cross: { width: 16, height: 16 },
  eye: { width: 30, height: 30, marginLeft: 4, alignItems: 'center', justifyContent: 'center' },
  eyePicture: { width: 20, height: 20 },
  errorRow: { flexDirection: 'row', alignItems: 'center', marginTop: verticalScale(4), gap: 4 },
  errorMark: { width: 12, height: 12 },
  errorText: { ...texts.detail, flex: 1, color: AppColors.color_EE0033 },
})
