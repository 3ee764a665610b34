/*
 * Presets the shared input for several lines of text, 250 characters unless told otherwise. The
 * caller's props are spread last and replace a preset entirely, so an own `inputContainerStyle`
 * also loses the height set here.
 */
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { verticalScale } from '@/core/scaling'

/** A field of several lines, for reasons and notes. */
export const TextArea = ({ maxLength = 250, ...props }: ComponentProps<typeof PrimaryInput>) => (
  <PrimaryInput
    multiline
    maxLength={maxLength}
    autoCapitalize="none"
    autoCorrect={false}
    inputContainerStyle={styles.box}
    inputTextStyle={styles.text}
    {...props}
  />
)

const styles = StyleSheet.create({
  box: { height: verticalScale(110), alignItems: 'flex-start', paddingVertical: verticalScale(10) },
  text: { textAlignVertical: 'top' },
})
