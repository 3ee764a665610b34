import { observer } from 'mobx-react-lite'
import { useRef, useState, type RefObject } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { translate } from '@/core/i18n'
import { PasswordRules } from '@/screens/signIn/PasswordRules'
import type { ChangePasswordStore } from '@/stores/signIn/ChangePasswordStore'

type Props = { store: ChangePasswordStore; newPasswordRef?: RefObject<TextInput | null>; onSubmit: () => void }

/** A new password and its repetition, with the rules while the first is typed or has failed them. */
export const NewPasswordFields = observer(({ store, newPasswordRef, onSubmit }: Props) => {
  const [isTyping, setTyping] = useState(false)
  const confirmPassword = useRef<TextInput>(null)
  return (
    <>
      <PrimaryInput
        {...passwordField}
        inputRef={newPasswordRef}
        label={translate('changePass.newPassword')}
        placeholder={translate('changePass.enterNewPW')}
        value={store.newPassword}
        onChangeText={store.onChangeTextNewPass}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        error={!!store.messageErrorNewPassword}
        errorMessage={store.messageErrorNewPassword}
        returnKeyType="next"
        nextInputRef={confirmPassword}
        testID="new-password"
      />
      {(isTyping || store.isRefused) && <PasswordRules rules={store.rules} isRefused={store.isRefused} />}
      <PrimaryInput
        {...passwordField}
        inputRef={confirmPassword}
        label={translate('changePass.confirmPassword')}
        placeholder={translate('changePass.reEnterNewPW')}
        value={store.confirmPassword}
        onChangeText={store.onChangeTextConfirmPass}
        error={!!store.messageErrorConfirmPassword}
        errorMessage={store.messageErrorConfirmPassword}
        returnKeyType="done"
        onSubmitEditing={onSubmit}
        testID="confirm-password"
      />
    </>
  )
})

const styles = StyleSheet.create({ box: { height: 50, borderRadius: 10 } })

/** What every field of a change of password has in common. */
export const passwordField = {
  asterisk: true,
  isPassword: true,
  maxLength: 100,
  autoCapitalize: 'none',
  inputContainerStyle: styles.box,
} as const
