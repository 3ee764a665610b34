/*
 * A native text field with fixed font size and a common hint colour; `props` come last, so a
 * caller can override these defaults.
 */
import type { Ref } from 'react'
import { TextInput as NativeTextInput, type TextInputProps as NativeTextInputProps } from 'react-native'
import { AppColors } from '@/core/constants'

export type TextInputProps = NativeTextInputProps & { ref?: Ref<NativeTextInput> }

export const TextInput = (props: TextInputProps) => (
  <NativeTextInput
    allowFontScaling={false}
    maxFontSizeMultiplier={1}
    placeholderTextColor={AppColors.textHint}
    {...props}
  />
)
