/*
 * Asks for the one-time password of a new signing method in a dialog that stays visible as long as
 * its owner mounts it. The digits and the error live in the form store; this component holds
 * nothing but a reference to the input, to put the focus there. Filling the boxes and pressing the
 * button both lead to confirm, which sends the code through the store, and a new error brings the
 * focus back.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { Keyboard, StyleSheet, TouchableOpacity, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { CodeBoxes } from '@/components/forms/CodeBoxes'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import type { AddNewSignatureStore } from '@/stores/signingMethods/AddNewSignatureStore'

/**
 * Sets both the number of boxes and the length that enables the button: with "123" it stays off,
 * with "1234" it turns on.
 */
const DIGITS = 4

/** The first one-time password of a new method proves that the phone is the user's. */
export const ModalConfirmOtp = observer(({ form }: { form: AddNewSignatureStore }) => {
  // Read during the render, so the observer draws the dialog again when either changes.
  const { otpCode, errorOtp } = form
  const field = useRef<TextInput>(null)
  // Waits 300 ms, so that the dialog has time to settle before the keyboard is called up. If it is
  // closed in the meantime the reference is null, and the optional call does nothing.
  const focus = () => setTimeout(() => field.current?.focus(), 300)
  // Runs when the error changes; going back to no error leaves the focus where it is.
  useEffect(() => {
    if (errorOtp) focus()
  }, [errorOtp])
  // Puts the keyboard away before sending. If the code is refused, the effect on errorOtp brings
  // the field back into focus.
  const confirm = () => {
    Keyboard.dismiss()
    void form.createMethodSignatureOtp()
  }
  return (
    <Dialog isVisible onModalShow={focus} testID="otp-dialog">
      <DialogHeader title={translate('addSignature.enterOtp')} onClose={form.closeOtp} />
      <Text tx="addSignature.otpMessage" style={styles.message} />
      <CodeBoxes
        inputRef={field}
        length={DIGITS}
        value={otpCode}
        onChange={form.setOTPCode}
        onDone={confirm}
        label={translate('addSignature.enterOtp')}
        error={errorOtp}
        testID="otp"
      />
      <TouchableOpacity onPress={form.reSendOTP} accessibilityRole="button" testID="resend-otp">
        <HitArea />
        <Text tx="addSignature.resend" style={styles.resend} />
      </TouchableOpacity>
      <DialogFooter>
        <OutlinedButton label={translate('shortenFunc.cancel2')} onPressed={form.closeOtp} />
        <FilledButton
          label={translate('shortenFunc.confirm')}
          isEnabled={otpCode.length === DIGITS}
          onPressed={confirm}
          testID="confirm-otp"
        />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({
  message: { ...texts.message, marginVertical: verticalScale(16), textAlign: 'center' },
  resend: { ...texts.heading, marginTop: verticalScale(16), textAlign: 'center', color: AppColors.textRed },
})
