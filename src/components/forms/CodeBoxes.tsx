import { type Ref, useState } from 'react'
import { StyleSheet, type TextInput as NativeTextInput, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  /** The digits typed so far. */
  value: string
  length: number
  /** Gets digits alone, and never more than there are boxes. */
  onChange: (code: string) => void
  /** The keyboard's "done", once the code is whole. */
  onDone?: () => void
  label: string
  /** Why the last code was refused. */
  error?: string
  inputRef?: Ref<NativeTextInput>
  testID?: string
}

/** A box for each digit of a one-time code. One invisible field lies over them, so that a whole code can be pasted. */
export const CodeBoxes = ({ value, length, onChange, onDone, label, error, inputRef, testID = 'code' }: Props) => {
  const [isFocused, setFocused] = useState(false)
  return (
    <View>
      <View style={styles.boxes}>
        {Array.from({ length }, (_, i) => (
          <View key={i} style={[styles.box, isFocused && i === value.length && styles.active, !!error && styles.wrong]}>
            {value[i] ? <Text text={value[i]} style={styles.digit} /> : <View style={styles.dot} />}
          </View>
        ))}
        <TextInput
          ref={inputRef}
          value={value}
          onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, length))}
          onSubmitEditing={() => value.length === length && onDone?.()}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          keyboardType="number-pad"
          inputMode="numeric"
          autoComplete="one-time-code"
          caretHidden
          accessibilityLabel={label}
          style={styles.field}
          testID={testID}
        />
      </View>
      {!!error && <Text text={error} style={styles.error} accessibilityRole="alert" />}
    </View>
  )
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: horizontalScale(8) },
  box: {
    flex: 1,
    maxWidth: horizontalScale(44),
    height: verticalScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_C2C2C2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  active: { borderColor: AppColors.color_2D3036 },
  wrong: { borderColor: AppColors.color_EE0033 },
  digit: texts.title,
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: AppColors.color_C2C2C2 },
  field: { ...StyleSheet.absoluteFill, opacity: 0, fontSize: 16 },
  error: { ...texts.detail, marginTop: verticalScale(8), textAlign: 'center', color: AppColors.textRed },
})
