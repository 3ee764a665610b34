import { observer } from 'mobx-react-lite'
import { LOGIN_SCREENS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { FormLink, SignInForm } from '@/screens/signIn/SignInForm'

/** Staff sign in to the internal edition. */
export const LoginSSOForm = observer(() => {
  const { loginStore } = useStore()
  const toPasswordForm = () => {
    loginStore.setClearLoginForm()
    loginStore.setCurrentScreen(LOGIN_SCREENS.LOGIN)
  }
  return (
    <SignInForm
      title="loginScreen.loginWithSSO"
      nameField={{
        placeholder: translate('loginScreen.placeholderUsernameSSO'),
        value: loginStore.staffCode,
        onChangeText: loginStore.onChangeTextStaffCode,
      }}
      otherWay={<FormLink tx="loginScreen.loginWithOtherAccount" onPress={toPasswordForm} isUnderlined />}
      onSubmit={loginStore.handleLoginSSO}
    />
  )
})
