import { runInAction } from 'mobx'
import { needsConnection } from '@/core/alerts'
import { ask, tellFailure } from '@/core/api/answers'
import type { ApiReply } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { CodeParams, LOGIN_SCREENS, type LoginScreen } from '@/core/constants'
import { afterDialog, busy, DialogService, DialogType } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import type { Store } from '@/core/store'
import { logError } from '@/platform/monitoring'
import { isContact } from '@/stores/signIn/contact'
import { readSeconds } from '@/stores/signIn/parameters'

const RESEND_SECONDS = 10
const VALIDITY_SECONDS = 300

const tell = (dialog: Parameters<typeof DialogService.show>[0]) =>
  void afterDialog(300).then(() => DialogService.show(dialog))

const warn = (message: string) => tell({ type: DialogType.warning, message })

/**
 * Recovery of a forgotten password in the login card: the user names the account, has a code sent to its e-mail address
 * or phone, and sets a new password with it. The screen "forgot" does it in one request. Neither the new password nor
 * the code is kept here.
 */
export class ForgotPassStore {
  userName = ''
  email = ''
  /** What the fields have to say: each missing, or the e-mail address or phone number wrong. */
  isUserName = false
  isEmail = false
  isEmailWrongFormat = false
  /** Where the service can send a code, partly hidden. */
  checkUsernameResponse?: { email?: string; phone?: string }
  transactionId?: unknown
  /** Seconds until another code can be asked for. */
  configTimeResendOtp = RESEND_SECONDS
  /** Seconds that a code is valid. */
  otpValidityPeriod = VALIDITY_SECONDS
  // The screen with the single request
  loading = false
  isShowPopup = false
  message = ''
  navigationLogin = false

  constructor(readonly store: Store) {}

  private get account() {
    return { username: this.userName.trim(), email: this.email.trim() }
  }

  resetForgotPassword() {
    this.userName = ''
    this.isUserName = false
    this.transactionId = undefined
    this.resetFormEmail()
  }

  resetFormEmail() {
    this.email = ''
    this.isEmail = false
    this.isEmailWrongFormat = false
  }

  onChangeTextUsername(text: string) {
    this.userName = text
    this.isUserName = !text
  }

  onChangeTextEmail(text: string) {
    this.email = text
    this.isEmail = !text
    this.isEmailWrongFormat = !!text && !isContact(text)
  }

  getOtpConfigs() {
    void readSeconds(CodeParams.CONFIG_TIME_RESEND_OTP, RESEND_SECONDS).then((seconds) =>
      runInAction(() => (this.configTimeResendOtp = seconds)),
    )
    void readSeconds(CodeParams.OTP_VALIDITY_PERIOD, VALIDITY_SECONDS).then((seconds) =>
      runInAction(() => (this.otpValidityPeriod = seconds)),
    )
  }

  async handleCheckUsername() {
    this.checkUsernameResponse = undefined
    this.isUserName = !this.userName
    if (this.isUserName) return
    const { username } = this.account
    await this.send<ForgotPassStore['checkUsernameResponse']>(
      AuthApis.checkUsernameForgotPassword,
      { username },
      (contacts) => {
        this.checkUsernameResponse = contacts
        this.show(LOGIN_SCREENS.ENTER_EMAIL_PHONE)
      },
    )
  }

  /** Has a code sent, or sent again; tells whether it was. */
  handleSendOtp(resend = false) {
    this.transactionId = undefined
    return this.send<unknown>(AuthApis.sendOtpForgotPassword, this.account, (transactionId) => {
      this.transactionId = transactionId
      if (!resend) this.show(LOGIN_SCREENS.RESET_PASSWORD)
    })
  }

  handleResetPassword(entry: { otp: string; newPassword: string; confirmPassword: string }) {
    const { transactionId } = this
    const body = { ...entry, transactionId, username: this.account.username }
    const succeed = () => {
      void this.store.loginStore.comp()
      tell({
        type: DialogType.alert,
        title: i18n.t('forgotPass.resetPasswordSuccessTitle'),
        message: i18n.t('forgotPass.resetPasswordSuccessMessage'),
        onClose: () => {
          this.show(LOGIN_SCREENS.LOGIN)
          this.resetForgotPassword()
        },
      })
    }
    return busy(async () => {
      if (await needsConnection()) await this.send(AuthApis.resetPassword, body, succeed, 'forgotPass.unknownResult')
    })
  }

  private show(screen: LoginScreen) {
    this.store.loginStore.setCurrentScreen(screen)
  }

  /**
   * Sends one step of the recovery. A refusal is shown and changes nothing. `unknownKey` is the text for a step that may
   * have been done without an answer.
   */
  private async send<T>(url: string, body: object, onSuccess: (data?: T) => void, unknownKey?: string) {
    try {
      const reply: ApiReply<T> = await busy(() => ask(url, { body, isQuiet: !!unknownKey }))
      if (reply.success) runInAction(() => onSuccess(reply.data))
      else warn(reply.message)
      return reply.success
    } catch (error) {
      logError(error, 'Password recovery')
      warn(i18n.t(unknownKey ?? 'common.systemError'))
      return false
    }
  }

  private validateInformation() {
    this.onChangeTextUsername(this.userName)
    this.onChangeTextEmail(this.email)
    return !this.isUserName && !this.isEmail && !this.isEmailWrongFormat
  }

  /** The whole recovery in one request: the service sends the way to a new password itself. */
  async handleForgotPass() {
    if (!this.validateInformation()) return
    this.loading = true
    try {
      const reply = await ask(AuthApis.forgotPass, { body: this.account })
      runInAction(() => {
        this.isShowPopup = true
        this.message = reply.success ? i18n.t('forgotPass.success') : reply.message || i18n.t('common.systemError')
        if (!reply.success) return
        this.resetForgotPassword()
        this.navigationLogin = true
      })
    } catch (error) {
      await tellFailure(error, 'Password recovery')
    } finally {
      runInAction(() => (this.loading = false))
    }
  }

  setShowPopup(isShown: boolean) {
    this.isShowPopup = isShown
  }

  setNavigationLogin(isOrdered: boolean) {
    this.navigationLogin = isOrdered
  }
}
