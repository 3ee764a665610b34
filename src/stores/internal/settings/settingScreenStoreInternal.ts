import { runInAction } from 'mobx'
import { accepted, ask } from '@/core/api/answers'
import { AuthApisInternal } from '@/core/api/endpoints'
import { afterDialog, busy } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { storage, StorageKeys } from '@/core/storage'
import { showToastError } from '@/core/toasts'
import { openUrl } from '@/platform/links'
import { SettingScreenStore, type SignInKeys } from '@/stores/settings/SettingScreenStore'

/** From so many wrong passwords on, each further try needs a captcha. */
const FREE_TRIES = 4
const BY_STAFF_CODE = 2

/** Here users sign in by user name or by staff code, and prove that they are no machine after four wrong passwords. */
export class settingScreenStoreInternal extends SettingScreenStore {
  countWrongPassword = 0
  /** The captcha that lets one try through. */
  captChaToken = ''
  isShowCaptcha = false

  protected async signInKeys(): Promise<SignInKeys> {
    if ((await storage.load(StorageKeys.LOGIN_OPTION)) !== BY_STAFF_CODE) return super.signInKeys()
    return { account: StorageKeys.STAFF_CODE, enabled: StorageKeys.USER_SSO_BIO, extra: { isSSO: true } }
  }

  async comp() {
    this.countWrongPassword = 0
    this.captChaToken = ''
    this.isShowCaptcha = false
    await Promise.all([super.comp(), this.getStatusVelunaSession()])
  }

  async turnBiometricsOn(password: string) {
    if (this.countWrongPassword >= FREE_TRIES && !this.captChaToken) return this.askForCaptcha()
    await super.turnBiometricsOn(password)
    if (this.isEnableBiometric) runInAction(() => (this.countWrongPassword = 0))
  }

  protected refuseWrongPassword() {
    super.refuseWrongPassword()
    this.captChaToken = ''
    this.countWrongPassword++
    if (this.countWrongPassword > FREE_TRIES) void this.askForCaptcha()
  }

  private async askForCaptcha() {
    const wanted = this.session.join()
    this.setIsShowModalBiometrics(false)
    await afterDialog()
    if (wanted()) runInAction(() => (this.isShowCaptcha = true))
  }

  /** The captcha was solved, or given up: the prompt comes back, and without a token it asks again. */
  async endCaptcha(token = '') {
    if (!this.isShowCaptcha) return
    this.isShowCaptcha = false
    this.countWrongPassword = FREE_TRIES
    if (token) {
      this.captChaToken = token
      this.messageFailEnableBiometrics = ''
    }
    const wanted = this.session.join()
    await afterDialog()
    if (wanted()) this.setIsShowModalBiometrics(true)
  }

  async handleOpenManual() {
    const reply = await busy(() => accepted(ask<{ urlForApp?: string }>(AuthApisInternal.getUserManual)))
    const url = reply?.data?.urlForApp
    if (reply && !(url && (await openUrl(url)))) showToastError(translate('common.systemError'))
  }
}
