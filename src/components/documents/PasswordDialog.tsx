/*
 * Collects a password in local state and hands it to the owner when the confirm button is pressed.
 * The dialog is visible for as long as it is rendered, so the owner has to take it away in both
 * callbacks. PdfPages does so, and a second refusal therefore mounts a new dialog with an empty
 * field.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'

type Props = {
  onClose: () => void
  /**
   * Gets the text exactly as typed, untrimmed, since spaces can belong to a password.
   */
  onConfirm: (password: string) => void
  /** The last password did not open the file. */
  isWarningPassword?: boolean
}

/** A keyboard that is asked for while the dialog still opens stays away. */
const KEYBOARD_WAIT = 500

/** Asks for the password of a protected file. */
export const PasswordDialog = ({ onClose, onConfirm, isWarningPassword }: Props) => {
  const [password, setPassword] = useState('')
  const field = useRef<TextInput>(null)
  // The empty dependency list asks for focus once per opening, so typing doesn't restart the wait.
  useEffect(() => {
    // The ref is read when the timer fires, by which time the field has been mounted.
    const timer = setTimeout(() => field.current?.focus(), KEYBOARD_WAIT)
    // A dialog closed within the 500 ms takes its pending focus call with it.
    return () => clearTimeout(timer)
  }, [])
  return (
    <Dialog isVisible onBackdropPress={onClose} onBackButtonPress={onClose} testID="file-password">
      <Text tx="viewFile.enterPassword" style={styles.title} accessibilityRole="header" />
      <Text tx="viewFile.enterPasswordPdfContent" style={styles.note} />
      <PrimaryInput
        value={password}
        onChangeText={setPassword}
        isPassword
        inputRef={field}
        autoCapitalize="none"
        error={isWarningPassword}
        errorMessage={translate('viewFile.incorrectPassword')}
        testID="file-password-field"
      />
      <DialogFooter>
        <OutlinedButton label={translate('common.cancel2')} onPressed={onClose} testID="file-password-cancel" />
        <FilledButton
          label={translate('common.confirm')}
          isEnabled={!!password}
          onPressed={() => onConfirm(password)}
          testID="file-password-confirm"
        />
      </DialogFooter>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center' },
  note: { ...texts.message, marginVertical: verticalScale(12), textAlign: 'center' },
})
