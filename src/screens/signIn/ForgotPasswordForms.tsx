/*
 * Shows one of three recovery steps, picked by `loginStore.currentScreen`, inside the login card.
 * Going back sets that field here, while submitting calls `forgotPassStore`, which keeps the
 * entered values between the steps. The first two steps share the layout of `RecoveryForm` and
 * differ in their texts, field and handlers; the last is a form of its own.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { AppColors, FontText, LOGIN_SCREENS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { RecoveryForm } from '@/screens/signIn/RecoveryForm'
import { ResetPasswordForm } from '@/screens/signIn/ResetPasswordForm'
import { UsernameHints } from '@/screens/signIn/UsernameHints'

/** Recovers a password in the login card: who it is, where the code goes, the new password. */
export const ForgotPasswordForms = observer(() => {
  const { currentScreen } = useStore().loginStore
  if (currentScreen === LOGIN_SCREENS.RESET_PASSWORD) return <ResetPasswordForm />
  // The user name form is the fallback for any screen value not named here, `FORGOT_PASSWORD`
  // among them.
  return currentScreen === LOGIN_SCREENS.ENTER_EMAIL_PHONE ? <ContactForm /> : <UserNameForm />
})

const UserNameForm = observer(() => {
  const { forgotPassStore, loginStore } = useStore()
  // Leaves the recovery altogether, so the store is reset before the login form comes back. A new
  // attempt then doesn't start from this one's state.
  const leave = () => {
    forgotPassStore.resetForgotPassword()
    loginStore.setCurrentScreen(LOGIN_SCREENS.LOGIN)
  }
  // The form's button and the keyboard's done key lead to the same store method, so both ways of
  // submitting get the same checks.
  return (
    <RecoveryForm
      title="forgotPass.title"
      instruction="forgotPass.enterUsernameInstruction"
      button="forgotPass.sendRequest"
      onBack={leave}
      onSubmit={forgotPassStore.handleCheckUsername}
    >
      <PrimaryInput
        label={translate('loginScreen.username')}
        asterisk
        showTooltip
        tooltipContent={<UsernameHints />}
        placeholder={translate('loginScreen.placeholderUsername')}
        value={forgotPassStore.userName}
        onChangeText={forgotPassStore.onChangeTextUsername}
        error={forgotPassStore.isUserName}
        errorMessage={translate('forgotPass.usernameRequired')}
        maxLength={100}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        onSubmitEditing={forgotPassStore.handleCheckUsername}
        testID="recovery-username"
      />
    </RecoveryForm>
  )
})

/**
 * The second step: shows the contacts from the answer to the user name check, and asks where to
 * send the code.
 */
const ContactForm = observer(() => {
  const { forgotPassStore, loginStore } = useStore()
  // `checkUsernameResponse` may be missing, or lack the email or phone; the line then keeps its
  // label with nothing after it.
  const { email, isEmail, isEmailWrongFormat, checkUsernameResponse } = forgotPassStore
  // Goes back one step, to the user name, and so calls `resetFormEmail` instead of the
  // `resetForgotPassword` used on leaving the recovery.
  const leave = () => {
    forgotPassStore.resetFormEmail()
    loginStore.setCurrentScreen(LOGIN_SCREENS.FORGOT_PASSWORD)
  }
  // Decides between three cases. An empty contact goes through the change handler, one with
  // `isEmailWrongFormat` set is ignored because its error is already on display, and any other
  // value requests the code. `handleSendOtp` gets no argument here, whereas the resend in
  // `CodeField` passes true.
  const submit = () => {
    // Passes the empty text through the same handler as typing, so the store treats an untouched
    // field like one that was cleared.
    if (!email) forgotPassStore.onChangeTextEmail('')
    else if (!isEmailWrongFormat) void forgotPassStore.handleSendOtp()
  }
  return (
    <RecoveryForm
      title="forgotPass.forgotPassword"
      instruction="forgotPass.enterEmailPhone"
      button="forgotPass.sendVerificationCode"
      onBack={leave}
      onSubmit={submit}
    >
      <View style={styles.registered}>
        <Text tx="forgotPass.registeredInfo" style={styles.registeredTitle} />
        <Text text={` • Email: ${checkUsernameResponse?.email ?? ''}`} style={styles.registeredText} />
        <Text
          text={` • ${translate('detailSigningMethod.mobileNumber')}: ${checkUsernameResponse?.phone ?? ''}`}
          style={styles.registeredText}
        />
      </View>
      <PrimaryInput
        label={translate('forgotPass.emailLabel')}
        asterisk
        placeholder={translate('forgotPass.emailPlaceholder')}
        value={email}
        onChangeText={forgotPassStore.onChangeTextEmail}
        error={isEmail || isEmailWrongFormat}
        errorMessage={translate(isEmail ? 'forgotPass.emailRequired' : 'forgotPass.emailFormatError')}
        maxLength={100}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        onSubmitEditing={submit}
        testID="recovery-contact"
      />
    </RecoveryForm>
  )
})

const styles = StyleSheet.create({
  registered: { gap: verticalScale(4) },
  registeredTitle: {
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  registeredText: {
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
})
