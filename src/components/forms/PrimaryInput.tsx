/*
 * Draws a controlled text input inside the shared field frame, with buttons to clear it and to
 * reveal a password. Typing and clearing both go out through `onChangeText`, and the text changes
 * once the owner passes a new `value`. Props that are not named here go straight to the native
 * input. The only state kept is whether a password can be read.
 */
import { type ReactNode, type RefObject, useState } from 'react'
import {
  StyleSheet,
  type StyleProp,
  type TextInput as NativeTextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { TextInput, type TextInputProps } from '@/components/basics/TextInput'
import { fieldBox, FieldFrame, type FrameProps } from '@/components/forms/FieldFrame'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'

type InputRef = RefObject<NativeTextInput | null>

type Props = Omit<TextInputProps, 'ref' | 'style'> &
  Omit<FrameProps, 'children'> & {
    /**
     * Also decides about the clear button. While it is empty, a blank view of the same width
     * stands there, so the text area does not change its width at the first letter.
     */
    value: string
    isPassword?: boolean
    /**
     * Lets another field's `nextInputRef` point at this one: the same ref object goes to both.
     */
    inputRef?: InputRef
    /** Takes the focus when this field is submitted. */
    nextInputRef?: InputRef
    prefixComponent?: ReactNode
    suffixComponent?: ReactNode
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
  // Starts hidden and belongs to this one field, so mounting it anew hides the password again.
  const [isShown, setShown] = useState(false)
  // The order of the input's props matters: a caller may override `accessibilityLabel`, which
  // stands before the spread, but not the props after it. Return makes a new line in a multiline
  // field; with `nextInputRef` it moves the focus without a blur in between, and the caller's
  // `onSubmitEditing` is then not used; otherwise it submits and blurs.
  return (
    <FieldFrame {...{ label, asterisk, showTooltip, tooltipContent, labelStyle, error, errorMessage }}>
      <View style={[fieldBox.box, styles.box, error && fieldBox.wrong, inputContainerStyle]}>
        {prefixComponent}
        <TextInput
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
        {suffixComponent && <View style={styles.suffix}>{suffixComponent}</View>}
      </View>
    </FieldFrame>
  )
}

/**
 * The right padding is dropped because the clear button's 44 wide area already keeps the text off
 * the edge.
 */
const styles = StyleSheet.create({
  box: { paddingRight: 0 },
  text: { ...texts.field, flex: 1, minWidth: 0, height: '100%', minHeight: 44, padding: 0 },
  // As wide as a finger, so that neither button takes taps that were meant for the other.
  clear: { width: 44, height: 20, alignItems: 'center', justifyContent: 'center' },
  cross: { width: 16, height: 16 },
  eye: { width: 44, height: 30, alignItems: 'center', justifyContent: 'center' },
  eyePicture: { width: 20, height: 20 },
  suffix: { paddingRight: 10 },
})
