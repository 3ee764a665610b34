import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { AppState, ScrollView, StatusBar, StyleSheet } from 'react-native'
import { LoadingView } from '@/components/dialogs/Loading'
import { AboveKeyboard } from '@/components/layout/AboveKeyboard'
import { AppColors } from '@/core/constants'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { LoginContent } from '@/screens/signIn/LoginContent'
import { LoginFooter } from '@/screens/signIn/LoginFooter'
import { LoginHeader } from '@/screens/signIn/LoginHeader'
import { ModalSelectVersionComponent } from '@/screens/signIn/ModalSelectVersionComponent'
import { ModalTwoStepAuthentication } from '@/screens/signIn/ModalTwoStepAuthentication'
import { ModalVerifyCaptch } from '@/screens/signIn/ModalVerifyCaptch'
import { useFirstScreen } from '@/screens/signIn/useFirstScreen'

/** Every run and every session starts here. */
export const LoginNewScreen = observer(() => {
  const { loginStore } = useStore()
  useSignedOut()
  useFirstScreen()
  return (
    <AboveKeyboard style={styles.screen} testID="login-screen">
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <LoginHeader />
        <LoginContent />
        <LoginFooter />
      </ScrollView>
      <EditionChoice />
      <SecondStep />
      <Captcha />
      {loginStore.loading && <LoadingView />}
    </AboveKeyboard>
  )
})

/** Nobody is signed in from the moment this screen opens. */
const useSignedOut = () => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  useEffect(() => {
    // The screens of the last session, and a login screen under them, are closed for good.
    navigation.dispatch((state) => CommonActions.reset({ ...state, index: 0, routes: state.routes.slice(-1) }))
    loginStore.setNavigation(navigation)
    void loginStore.comp()
    const stopFocus = navigation.addListener('focus', loginStore.restoreSavedAccountLogin)
    const appState = AppState.addEventListener('change', (state) => state === 'active' && loginStore.inApp())
    return () => {
      stopFocus()
      appState.remove()
      loginStore.stopTwoStepCheck()
      loginStore.setSlideCaptcha('')
    }
  }, [loginStore, navigation])
}

const EditionChoice = observer(() => {
  const { loginStore, settingScreenStore } = useStore()
  return (
    <ModalSelectVersionComponent
      isShowModalSelectVersion={loginStore.isShowModalSelectVersionLogin}
      changeModalSelectVersion={loginStore.setIsShowModalSelectVersionLogin}
      closeModal={() => settingScreenStore.logOut({ shouldNavigateLogin: false })}
      isSelectAgainVersion={false}
    />
  )
})

const SecondStep = observer(() => {
  const { loginStore } = useStore()
  const isFocused = useIsFocused()
  const { isShowTwoStepVeify, certificateForLogin } = loginStore
  useEffect(() => {
    if (isFocused && isShowTwoStepVeify && certificateForLogin) loginStore.setShowPopupTwoStepVeify(true)
  }, [isFocused, isShowTwoStepVeify, certificateForLogin, loginStore])
  const close = () => {
    loginStore.setCertificateForLogin()
    loginStore.setShowPopupTwoStepVeify(false)
  }
  const changeCertificate = () => {
    loginStore.setMessageSignError('')
    loginStore.setShowPopupTwoStepVeify(false)
    loginStore.openCertificateList(true)
  }
  return loginStore.isShowPopupTwoStepVeify ? (
    <ModalTwoStepAuthentication
      isShow
      certificateForLogin={certificateForLogin}
      timeWaitSign={loginStore.timeWaitSign}
      messageError={loginStore.messageSignError}
      signError={loginStore.signError}
      confirmCallBack={loginStore.handleVerifyWithCTS}
      onEditCTS={changeCertificate}
      onClose={close}
    />
  ) : null
})

/** The store asks for the first captcha; from here on each further refusal asks for a new one. */
const REFUSALS = 5

const Captcha = observer(() => {
  const { loginStore } = useStore()
  const { count, setShowVerifyCaptcha } = loginStore
  useEffect(() => {
    if (count >= REFUSALS) setShowVerifyCaptcha(true)
  }, [count, setShowVerifyCaptcha])
  return (
    <ModalVerifyCaptch
      isShow={loginStore.isShowVerifyCaptcha}
      onClose={() => setShowVerifyCaptcha(false)}
      onCaptchSuccess={(token) => {
        setShowVerifyCaptcha(false)
        loginStore.setSlideCaptcha(token ?? '')
      }}
    />
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  content: { flexGrow: 1, paddingBottom: verticalScale(24) },
})
