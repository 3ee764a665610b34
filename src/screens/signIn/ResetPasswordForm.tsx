/*
 * Collects a new password, its repetition and a code, checks them on submit and hands them to
 * forgotPassStore. The fields live in local state. The rules are worked out afresh from the
 * trimmed password at each render, so the checklist follows the typing, while the error marks are
 * set by submit and cleared by editing the field. RecoveryForm supplies the frame, and going back
 * switches the current screen in loginStore.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { AppColors, FontText, LOGIN_SCREENS } from '@/core/constants'
import { DialogService, DialogType } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { CodeField } from '@/screens/signIn/CodeField'
import { PasswordRules } from '@/screens/signIn/PasswordRules'
import { RecoveryForm } from '@/screens/signIn/RecoveryForm'
import { meetsAll, recoveryRules } from '@/stores/signIn/passwordRules'

/**
 * Takes the key of a text, not the text itself.
 */
const warn = (message: string) => DialogService.show({ type: DialogType.warning, message: translate(message) })

/** The new password, with the code that was sent. Both are gone with the form. */
export const ResetPasswordForm = observer(() => {
  const { forgotPassStore, loginStore } = useStore()
  const [password, setPassword] = useState('')
  const [repeated, setRepeated] = useState('')
  const [code, setCode] = useState('')
  // One mark for each field. They start as false, so an untouched form shows no errors before the
  // first submit.
  const [wrong, setWrong] = useState({ password: false, repeated: false, code: false })
  // These refs chain the keyboard's next key from the password to the repetition and on to the
  // code, where done submits.
  const repeatedField = useRef<TextInput>(null)
  const codeField = useRef<TextInput>(null)

  // The sign-in drops outer blanks, so a password with them would never work.
  const newPassword = password.trim()
  // Trimmed like the password; otherwise a blank after one of the two would count as a mismatch.
  const confirmPassword = repeated.trim()
  // Judged without the outer blanks, so the checklist and submit agree on the value that is sent.
  const rules = recoveryRules(newPassword)

  const submit = () => {
    // A mismatch counts only once the password meets its rules, so the user is told about one
    // problem at a time.
    const differs = meetsAll(rules) && newPassword !== confirmPassword
    // Replaces all three marks, so none is left over from an earlier try. A password that is
    // filled in but breaks a rule gets no mark here; the warning and the checklist tell of it.
    setWrong({ password: !newPassword, repeated: !confirmPassword || differs, code: !code.trim() })
    // The first problem found decides the dialog: rules, then mismatch. A valid password with an
    // empty repetition counts as a mismatch here, while the field itself says that it is required.
    // A missing code opens no dialog; its field is marked and nothing is sent.
    if (!meetsAll(rules)) warn('forgotPass.passwordRequirementError')
    else if (differs) warn('forgotPass.passwordMismatchError')
    else if (code.trim()) void forgotPassStore.handleResetPassword({ otp: code, newPassword, confirmPassword })
  }
  return (
    <RecoveryForm
      title="forgotPass.resetPassword"
      button="forgotPass.resetPasswordButton"
      onBack={() => loginStore.setCurrentScreen(LOGIN_SCREENS.ENTER_EMAIL_PHONE)}
      onSubmit={submit}
    >
      <PrimaryInput
        label={translate('forgotPass.newPassword')}
        asterisk
        isPassword
        placeholder={translate('forgotPass.newPasswordPlaceholder')}
        value={password}
        onChangeText={(text) => {
          setPassword(text)
          // Clears this field's mark alone. The others stay until their own field is edited or the
          // form is submitted again.
          setWrong({ ...wrong, password: false })
        }}
        error={wrong.password}
        maxLength={30}
        autoCapitalize="none"
        returnKeyType="next"
        nextInputRef={repeatedField}
        testID="new-password"
      />
      <View style={styles.rules}>
        <Text tx="forgotPass.passwordRequirements" style={styles.heading} />
        <PasswordRules rules={rules} inPairs />
      </View>
      <PrimaryInput
        inputRef={repeatedField}
        label={translate('forgotPass.confirmPassword')}
        asterisk
        isPassword
        placeholder={translate('changePass.confirmPassword')}
        value={repeated}
        onChangeText={(text) => {
          setRepeated(text)
          setWrong({ ...wrong, repeated: false })
        }}
        error={wrong.repeated}
        errorMessage={translate(
          confirmPassword ? 'forgotPass.confirmPasswordMismatch' : 'forgotPass.confirmPasswordRequired',
        )}
        maxLength={30}
        autoCapitalize="none"
        returnKeyType="next"
        nextInputRef={codeField}
        testID="confirm-password"
      />
      <CodeField
        inputRef={codeField}
        placeholder={translate('forgotPass.verificationCodePlaceholder')}
        value={code}
        onChangeText={(text) => {
          setCode(text)
          setWrong({ ...wrong, code: false })
        }}
        error={wrong.code}
        errorMessage={translate('forgotPass.verificationCodeRequired')}
        maxLength={4}
        keyboardType="number-pad"
        returnKeyType="done"
        onSubmitEditing={submit}
        testID="recovery-code"
      />
    </RecoveryForm>
  )
})

const styles = StyleSheet.create({
  rules: { gap: verticalScale(6) },
  heading: {
    fontSize: responsiveFontSize(12),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
})
