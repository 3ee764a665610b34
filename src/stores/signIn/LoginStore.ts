import { runInAction } from 'mobx'
import type { ApiReply } from '@/core/api/client'
import { LOGIN_SCREENS, type LoginScreen } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import type { Navigation } from '@/core/navigationRef'
import { StorageKeys } from '@/core/storage'
import type { Store } from '@/core/store'
import { keyValue } from '@/platform/keyValue'
import { logError } from '@/platform/monitoring'
import { readSensor, signInWithBiometrics } from '@/stores/signIn/biometricSignIn'
import { signInWithLinkedAccount, signInWithStaffCode } from '@/stores/signIn/otherWays'
import {
  readContractsToCache,
  readGoogleClient,
  readGoogleEnabled,
  readMigration,
  readRelease,
} from '@/stores/signIn/parameters'
import { greetSavedUser, signOut } from '@/stores/signIn/session'
import { switchEdition } from '@/stores/signIn/switchEdition'
import { chooseEdition, readFailCount, signInWithPassword } from '@/stores/signIn/ticket'
import { type Approval, verifyByCertificate } from '@/stores/signIn/twoStep'
import type { CloudCertificate, MigrationInfo, UserService } from '@/stores/signIn/types'

/** Signing in, the session that follows, and the switch between its editions. */
export class LoginStore {
  // The forms
  userName = ''
  passWord = ''
  staffCode = ''
  errorUserName = false
  errorPass = false
  currentScreen: LoginScreen = LOGIN_SCREENS.LOGIN
  /** The form greets the user who signed in last. */
  showSavedAccountLogin = false
  loading = false
  /** Refused sign-ins since the last success. */
  count = 0
  /** The service has told the refusals of earlier runs. */
  isCountKnown = false
  failCountAsked?: Promise<ApiReply<number> | undefined>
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
  /** An `AccountType`: what the enterprise has proved of itself. */
  enterpriseIdType?: number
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
  cloudCaMultiSignThreshold?: number | null
  releaseVersion = ''
  /** 2 in a session signed in with a staff code. */
  isLoginSSo = 1

  // The editions
  authCode = ''
  /** The last one that a change of edition has spent, or may have: it works once, also when no answer came. */
  usedCode = ''
  scopeTypes: number[] = []
  defaultScopeType?: number
  currentScopeType?: number
  userServices: UserService = {}
  /** The service is asked to make another account the present one. */
  accountAsked?: Promise<unknown>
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

  // The second step of a sign-in
  isShowTwoStepVeify = false
  isShowPopupTwoStepVeify = false
  certificateForLogin?: CloudCertificate
  isNeedFindCertificate = false
  /** Seconds that the service waits for the approval. */
  timeWaitSign = 0
  messageSignError = ''
  signError = false
  navigation?: Navigation

  // Parameters of the service
  versionApp = ''
  migrationInfo: MigrationInfo | null = null
  isEnableLoginWithGoogle = false
  dataParamKeyGG?: { value?: string }
  mobileCacheNumberOfContract?: number = 0

  /** Who signed in last during this run. */
  lastUser = ''
  /** The present sign-in or switch of editions. */
  readonly attempts = new Latest()
  /** The last wait for a certificate's approval. */
  approval?: Approval

  constructor(readonly store: Store) {}

  /** Takes fields of this store, also after a wait. */
  set(fields: Partial<LoginStore>) {
    Object.assign(this, fields)
  }

  /** The login screen opens: nobody is signed in. */
  async comp() {
    const untouched = this.attempts.begin()
    void readFailCount(this, untouched)
    await Promise.all([signOut(this, untouched), readSensor(this)])
  }

  restoreSavedAccountLogin() {
    return greetSavedUser(this)
  }

  switchAccount() {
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

  handleLogin() {
    return signInWithPassword(this)
  }

  handleLoginSSO() {
    return signInWithStaffCode(this)
  }

  handleLoginWithBiometrics() {
    return signInWithBiometrics(this)
  }

  handleLoginSocial(type: string) {
    return signInWithLinkedAccount(this, type)
  }

  /** The app comes back to the foreground: the sensor may have changed. */
  inApp() {
    return readSensor(this)
  }

  /** The choice in the edition picker: for this sign-in, or, from the settings, for all later ones. */
  setDefaultScope(scopeType: number, isSelectAgainVersion: boolean, remember = false) {
    return chooseEdition(this, scopeType, isSelectAgainVersion, remember)
  }

  /** Moves a signed-in user to another edition. Nothing of the present one may be begun meanwhile. */
  changeMode(scopeType: number) {
    return busy(() => switchEdition(this, scopeType))
  }

  /** Asks the user's certificate to approve the sign-in. */
  handleVerifyWithCTS() {
    return verifyByCertificate(this)
  }

  end() {
    this.approval?.finish({ kind: 'over' })
  }

  /** The approval is no longer waited for: another sign-in begins, or the login screen closes. */
  stopTwoStepCheck() {
    this.end()
    this.isShowTwoStepVeify = false
    this.isShowPopupTwoStepVeify = false
    this.isNeedFindCertificate = false
    this.certificateForLogin = undefined
    this.messageSignError = ''
    this.signError = false
  }

  /** Where the user picks another certificate for the approval, or adds the first one. */
  openCertificateList(isShowPopupTwoStepVeify: boolean) {
    this.store.listItemCTSStore.clearInfo()
    this.store.addNewSignatureStore.setItemTypeCertificate('CloudCA')
    this.navigation?.navigate('ListItemCTS', { fromVerifyTwoStep: true, isShowPopupTwoStepVeify })
  }

  getCommonAppParam() {
    return readGoogleEnabled(this)
  }

  getCommonAppParamKeyGG() {
    return readGoogleClient(this)
  }

  getNumberOfContractCache() {
    return readContractsToCache(this)
  }

  getReleaseVersion() {
    return readRelease(this)
  }

  getMigrationInfo() {
    return readMigration(this)
  }

  get language() {
    return i18n.locale
  }

  /** Requests ask for the stored language, so one that cannot be stored is not shown either. */
  async setLanguage(language: string) {
    try {
      await i18n.load(language)
      await keyValue.setItem(StorageKeys.DEFAULT_LANGUAGE, language)
      runInAction(() => (i18n.locale = language))
    } catch (error) {
      logError(error, 'Language')
    }
  }

  /** The internal edition speaks Vietnamese and English. */
  async preferInternalLanguage() {
    if (this.language !== 'vi' && this.language !== 'en') await this.setLanguage('en')
  }

  setCurrentScreen(screen: LoginScreen) {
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

  setClearInfo() {
    this.userName = ''
    this.passWord = ''
  }

  setClearLoginForm() {
    this.userName = ''
    this.passWord = ''
    this.staffCode = ''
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

  setNavigation(navigation: Navigation) {
    this.navigation = navigation
  }
}
