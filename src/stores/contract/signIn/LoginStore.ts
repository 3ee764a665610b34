import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import { LOGIN_SCREENS } from '@/core/constants'
import type { Store } from '@/core/store'
import type { CloudCertificate, MigrationInfo, UserService } from '@/stores/contract/signIn/types'

type Screen = (typeof LOGIN_SCREENS)[keyof typeof LOGIN_SCREENS]

/** Signing in, the session that follows, and the switch between its editions. */
export class LoginStore {
  // The forms
  userName = ''
  passWord = ''
  staffCode = ''
  errorUserName = false
  errorPass = false
  autoFocus1 = true
  autoFocus2 = false
  currentScreen: Screen = LOGIN_SCREENS.LOGIN
  /** The form greets the user who signed in last. */
  showSavedAccountLogin = false
  /** The form offers nothing but the fingerprint of that user. */
  showQuickBiometricLogin = false
  loading = false
  /** Refused sign-ins since the last success. */
  count = 0
  slideCaptcha = ''
  isShowVerifyCaptcha = false

  // The session
  /** Says once that a sign-in is complete; the login screen routes on it and clears it. */
  isLoginSuccess = false
  userId = ''
  fullName = ''
  enterpriseId = ''
  enterpriseName?: string
  /** The edition's number, or an `ENT_TYPE` in the internal edition. */
  enterpriseType: number | '' = ''
  userType = 0
  isParent = true
  permissions: number[] = []
  permissionDTOS: { code: string }[] = []
  isLocked = false
  isAdminDefault = false
  isVerify?: boolean
  tenantId = ''
  isBuyContract?: boolean
  enableDocumentEnterprise?: boolean
  cloudCaMultiSignThreshold?: number
  releaseVersion = ''
  /** 2 in a session signed in with a staff code. */
  isLoginSSo = 1

  // The editions
  authCode = ''
  scopeTypes: number[] = []
  defaultScopeType?: number
  currentScopeType?: number
  userServices: UserService = {}
  isShowModalSelectVersionLogin = false
  isShowModalSelectVersion = false

  // The password's age
  passwordExpired = false
  expiredDateLeft = Infinity
  numberDayShowWarningPassword = 0
  lastChangePassword?: string = ''

  // Biometrics
  available = false
  biometryType?: string = ''
  messageLock = ''
  countErrorTouchId = 0
  countErrorFaceId = 0
  biometricsHasChanged = false

  // The second step of a sign-in
  isShowTwoStepVeify = false
  isShowPopupTwoStepVeify = false
  certificateForLogin?: CloudCertificate
  isNeedFindCertificate = false
  /** Seconds that the service waits for the approval. */
  timeWaitSign = 0
  messageSignError = ''
  signError = false
  navigation?: NavigationProp<ParamListBase>

  // Parameters of the service
  language?: string
  versionApp = ''
  migrationInfo: MigrationInfo | null = null
  isEnableLoginWithGoogle = false
  dataParamKeyGG?: { value?: string }
  mobileCacheNumberOfContract?: number = 0

  constructor(readonly store: Store) {}

  /** The login screen opens: nobody is signed in. */
  async comp() {}

  async restoreSavedAccountLogin() {}

  switchAccount() {
    this.showQuickBiometricLogin = false
    this.showSavedAccountLogin = false
    this.fullName = ''
    this.userName = ''
    this.passWord = ''
  }

  onChangeTextUsername(text: string) {
    this.userName = text
    this.errorUserName = !text
  }

  onChangeTextPass(text: string) {
    this.passWord = text
    this.errorPass = !text
  }

  onChangeTextStaffCode(text: string) {
    this.staffCode = text
    this.errorUserName = !text
  }

  async handleLogin() {}

  async handleLoginSSO() {}

  async handleLoginWithBiometrics() {}

  async handleLoginSocial(_type: string) {}

  /** The app comes back to the foreground: the sensor may have changed. */
  async inApp() {}

  /** The choice in the edition picker: for this sign-in, or, from the settings, for all later ones. */
  async setDefaultScope(_scopeType: number, _isSelectAgainVersion: boolean, _remember = false) {}

  /** Moves a signed-in user to another edition. */
  async changeMode(_scopeType: number) {}

  /** Asks the user's certificate to approve the sign-in. */
  handleVerifyWithCTS() {}

  /** The login screen closes, or another sign-in begins. */
  stopTwoStepCheck() {}

  async getCommonAppParam() {}

  async getCommonAppParamKeyGG() {}

  async getNumberOfContractCache() {}

  async getReleaseVersion() {}

  async getMigrationInfo() {}

  async setLanguage(_language: string) {}

  setCurrentScreen(screen: Screen) {
    this.currentScreen = screen
  }

  setSlideCaptcha(token: string) {
    this.slideCaptcha = token
  }

  setShowVerifyCaptcha(isShown: boolean) {
    this.isShowVerifyCaptcha = isShown
  }

  /** Clears the flag. */
  setIsLoginSuccess() {
    this.isLoginSuccess = false
  }

  setFocusLogout(isFocused: boolean) {
    this.autoFocus1 = isFocused
  }

  setFocusLogin() {
    this.autoFocus1 = false
    this.autoFocus2 = false
  }

  handleFocusUsername() {
    this.autoFocus1 = true
  }

  handleBlurUserName() {
    this.autoFocus1 = false
  }

  handleFocusStaffCode() {
    this.autoFocus1 = true
  }

  handleBlurStaffCode() {
    this.autoFocus1 = false
  }

  handleFocusPass() {
    this.autoFocus2 = true
  }

  handleBlurPass() {
    this.autoFocus2 = false
  }

  setClearInfo() {
    this.userName = ''
    this.passWord = ''
    this.autoFocus1 = true
  }

  setClearLoginForm() {
    this.userName = ''
    this.passWord = ''
    this.staffCode = ''
    this.autoFocus1 = false
    this.autoFocus2 = false
    this.errorUserName = false
    this.errorPass = false
  }

  setIsShowModalSelectVersion(isShown: boolean) {
    this.isShowModalSelectVersion = isShown
  }

  setIsShowModalSelectVersionLogin(isShown: boolean) {
    this.isShowModalSelectVersionLogin = isShown
  }

  setVerify(isVerified: boolean) {
    this.isVerify = isVerified
  }

  setShowTwoStepVeify(isPending: boolean) {
    this.isShowTwoStepVeify = isPending
  }

  setShowPopupTwoStepVeify(isShown: boolean) {
    this.isShowPopupTwoStepVeify = isShown
  }

  setNeedFindCertificate(isNeeded: boolean) {
    this.isNeedFindCertificate = isNeeded
  }

  setCertificateForLogin(certificate?: CloudCertificate) {
    this.certificateForLogin = certificate
  }

  setMessageSignError(message: string) {
    this.messageSignError = message
  }

  setNavigation(navigation: NavigationProp<ParamListBase>) {
    this.navigation = navigation
  }

  setIsEnableLoginWithGoogle(isEnabled: boolean) {
    this.isEnableLoginWithGoogle = isEnabled
  }
}
