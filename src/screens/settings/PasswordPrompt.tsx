/*
 * Collects a password in a dialog and hands it to the owner's `onConfirm`. The dialog is visible
 * for as long as it is mounted, so closing it is up to the owner, and the typed text lives no
 * longer than that. Button and keyboard share one path through `submit`, whose overlays are drawn
 * inside the dialog. A refusal comes back through the `error` prop; the value that `onConfirm`
 * resolves with is ignored.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, StyleSheet, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  question: string
  /** Why the last password was refused. */
  error: string
  /** A refused password stays, to be corrected. */
  keepsRefused?: boolean
  onCancel: () => void
  /** Its owner takes the prompt away once the password was right. */
  onConfirm: (password: string) => Promise<unknown>
  testID: string
}

/** Asks signed-in users for their password. It is there while its owner draws it. */
export const PasswordPrompt = observer(({ question, error, keepsRefused, onCancel, onConfirm, testID }: Props) => {
  const { settings } = useStores()
  const [password, setPassword] = useState('')
  // Separate from an empty `password`, because an untouched field should not complain. It also
  // stays false when a refused password is cleared by code, so the owner's `error` remains
  // readable above an empty field.
  const [isEmptied, setEmptied] = useState(false)
  const field = useRef<TextInput>(null)
  const { submit, overlays } = useSubmission()
  useEffect(() => void settings.loadUsername(), [settings])

  // Used when the dialog has appeared and again after an attempt. The owner may have taken the
  // prompt away within the 200 ms, in which case the ref is empty and `?.` skips the call.
  const focus = () => setTimeout(() => field.current?.focus(), 200)
  // Typing 'a' and deleting it sets `isEmptied`, and the message for a required password appears;
  // the next character clears it.
  const type = (text: string) => {
    setPassword(text)
    setEmptied(!text)
  }
  const confirm = () => {
    // The button is disabled for an empty field, but the keyboard's submit key reaches this
    // function all the same.
    if (!password) return
    Keyboard.dismiss()
    // The field is cleared only after `onConfirm` has settled. If that rejects, neither the
    // clearing nor the focus happens, and the rejection passes to `submit`.
    void submit(async () => {
      await onConfirm(password)
      if (!keepsRefused) setPassword('')
      focus()
    })
  }
  // The message about an empty field goes before the owner's. An empty string means no error, as
  // the input is marked by `!!message`.
  const message = isEmptied ? translate('setting.pass_must_required') : error
  return (
    <Dialog isVisible onBackdropPress={onCancel} onBackButtonPress={onCancel} onModalShow={focus} testID={testID}>
      <DialogHeader title={translate('alert.alert')} isShowClose={false} />
      <Text text={question} style={styles.question} />
      <Text text={settings.username} style={styles.username} />
      <PrimaryInput
        value={password}
        isPassword
        inputRef={field}
        placeholder={translate('biometrics.enterPassword')}
        onChangeText={type}
        onSubmitEditing={confirm}
        error={!!message}
        errorMessage={message}
        testID="current-password"
      />
      <DialogFooter>
        <OutlinedButton label={translate('biometrics.cancel')} onPressed={onCancel} />
        <FilledButton label={translate('biometrics.confirm')} isEnabled={!!password} onPressed={confirm} />
      </DialogFooter>
      {overlays}
    </Dialog>
  )
})

const styles = StyleSheet.create({
  question: { ...texts.message, marginVertical: verticalScale(12), textAlign: 'center' },
  username: {
    ...texts.field,
    marginBottom: verticalScale(8),
    padding: horizontalScale(12),
    borderRadius: horizontalScale(8),
    color: AppColors.textQuiet,
    backgroundColor: AppColors.color_F2F4F7,
  },
})
