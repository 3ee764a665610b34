import { observer } from 'mobx-react-lite'
import { Keyboard, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { isInternalApp } from '@/core/build'
import { AppColors, CREDENTIAL_TYPE, FontText, LOGIN_SCREENS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { showToastBottom } from '@/core/toasts'
import { FormLink, SignInForm } from '@/screens/signIn/SignInForm'
import { UsernameHints } from '@/screens/signIn/UsernameHints'

export const LoginForm = observer(() => {
  const { loginStore, forgotPassStore } = useStore()
  const recoverPassword = () => {
    Keyboard.dismiss()
    forgotPassStore.resetForgotPassword()
    void forgotPassStore.getOtpConfigs()
    loginStore.setCurrentScreen(LOGIN_SCREENS.FORGOT_PASSWORD)
  }
  const toStaffForm = async () => {
    loginStore.setClearLoginForm()
    await loginStore.preferInternalLanguage()
    loginStore.setCurrentScreen(LOGIN_SCREENS.LOGIN_SSO)
  }
  return (
    <SignInForm
      title="loginScreen.login"
      nameField={{
        placeholder: translate('loginScreen.placeholderUsername'),
        value: loginStore.userName,
        onChangeText: loginStore.onChangeTextUsername,
        showTooltip: true,
        tooltipContent: <UsernameHints />,
      }}
      help={<FormLink tx="loginScreen.forgotPassWord" onPress={recoverPassword} />}
      otherWay={
        <View style={styles.staff}>
          <Text tx="loginScreen.loginBy" style={styles.text} />
          <FormLink tx="loginScreen.ssoOrbanix" onPress={toStaffForm} isUnderlined />
        </View>
      }
      onSubmit={loginStore.handleLogin}
    >
      {!isInternalApp() && <LinkedAccounts />}
    </SignInForm>
  )
})

const LinkedAccounts = () => {
  const { handleLoginSocial } = useStore().loginStore
  const tellLater = () => showToastBottom(translate('popUp.featuresInDevelopment'))
  return (
    <>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text tx="loginScreen.orLoginWith" style={styles.text} />
        <View style={styles.line} />
      </View>
      <View style={styles.accounts}>
        <LinkedAccount
          name="Google"
          picture={Icons.ICON_GOOGLE}
          onPress={() => handleLoginSocial(CREDENTIAL_TYPE.google)}
        />
        <LinkedAccount name="Facebook" picture={Icons.ICON_FACEBOOK} onPress={tellLater} />
        <LinkedAccount name="Zalo" picture={Icons.ICON_ZALO} onPress={tellLater} />
      </View>
    </>
  )
}

type LinkedAccountProps = { name: string; picture: ImageSourcePropType; onPress: () => void }

const LinkedAccount = ({ name, picture, onPress }: LinkedAccountProps) => (
  <IconButton icon={picture} iconStyle={styles.picture} label={name} style={styles.account} onPress={onPress} />
)

const styles = StyleSheet.create({
  staff: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  divider: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10), marginTop: verticalScale(4) },
  line: { flex: 1, height: 1, backgroundColor: AppColors.color_EAECF0 },
  accounts: { flexDirection: 'row', justifyContent: 'center', gap: horizontalScale(20) },
  account: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 22,
    borderColor: AppColors.color_E5E7EB,
  },
  picture: { width: 24, height: 24 },
})
