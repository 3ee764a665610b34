import { runInAction } from 'mobx'
import { ask, failureText, ifKnown, submit, tellFailure } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { CONFIGS } from '@/core/config'
import { afterDialog, ModalController } from '@/core/dialogs'
import { contractEdition, internalEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { replace } from '@/core/navigationRef'
import { storage, StorageKeys } from '@/core/storage'
import { showToastError } from '@/core/toasts'
import { biometrics } from '@/platform/biometrics'
import { SENSOR_LOCKED } from '@/platform/biometrics.types'
import { device } from '@/platform/device'
import { logError } from '@/platform/monitoring'
import { linkGoogle, unlinkGoogle } from '@/stores/settings/googleLink'
import { EditionStore } from '@/stores/shared/EditionStore'

/** Which account the user signs in with, and where the phone keeps that it may do so by finger or face. */
export type SignInKeys = { account: string; enabled: string; extra?: object }

const WRONG_PASSWORD = '0x00110'

/** The settings are covered until it is known whether biometric sign-in is on, each time they open. */
const SECONDS_TO_READ = 10

const tellLater = async (key: string) => {
  await afterDialog(400)
  ModalController.showModal(translate(key))
}

/** The settings: biometric sign-in on this phone, kept signing sessions, the linked Google account, and the way out. */
export class SettingScreenStore extends EditionStore {
  isEnableBiometric = false
  /** Asks for the password before biometric sign-in is turned on. */
  isShowModalBiometrics = false
  /** Why a password was refused, here or before a Google account is linked. */
  messageFailEnableBiometrics = ''
  username = ''
  isLoading = false
  /** The service keeps the user's remote-signing sessions. */
  isEnableSaveVelunaSession = false
  /** The address of the linked Google account. */
  emailLinked = ''
  /** Asks for the password before a Google account is linked. */
  isShowConfirmPassLinkGoogle = false
  /** Asks before the Google account is unlinked. */
  isShowPopupConfirmUnlink = false
  /** Asks before the user is signed out. */
  isLogout = false
  /** Drops answers for the last user. */
  protected readonly session = new Latest()

  protected async signInKeys(): Promise<SignInKeys> {
    return { account: StorageKeys.USER_NAME, enabled: StorageKeys.USER_NAME_BIO }
  }

  /** The tab comes to the front. */
  async comp() {
    this.isShowModalBiometrics = false
    await this.loadUsername()
    await this.checkIsEnableBiometrics()
  }

  async loadUsername() {
    const username = await storage.load<string>((await this.signInKeys()).account)
    runInAction(() => {
      this.username = username ?? ''
    })
  }

  /** Runs a request under the busy overlay; without an answer nothing changes. */
  async busily(run: () => Promise<void>) {
    this.isLoading = true
    try {
      await run()
    } catch (error) {
      await tellFailure(error, 'settings')
    } finally {
      runInAction(() => {
        this.isLoading = false
      })
    }
  }

  /** Whether the service knows a finger or face of the user on this phone; nothing when that can't be read. */
  private isRegistered() {
    const body = { deviceId: device.uniqueId, username: this.username }
    return ifKnown(ask<boolean>(this.edition.apis.checkIsEnableBiometrics, { body, seconds: SECONDS_TO_READ }))
  }

  checkIsEnableBiometrics() {
    const wanted = this.session.join()
    return this.busily(async () => {
      const isKept = !!(await storage.load((await this.signInKeys()).enabled))
      const isOn = isKept && (await this.isRegistered()) === true
      if (wanted()) this.setIsEnableBiometric(isOn)
    })
  }

  /** The switch moves only once the change has succeeded. */
  onChangeBiometrics() {
    return this.isEnableBiometric ? this.turnBiometricsOff() : this.handleEnableBiometrics()
  }

  async handleEnableBiometrics() {
    const { available, messageLock } = this.store.loginStore
    if (available) {
      this.messageFailEnableBiometrics = ''
      await afterDialog(400)
      return this.setIsShowModalBiometrics(true)
    }
    if (messageLock.includes(SENSOR_LOCKED)) return tellLater('biometrics.lockedTouchId')
    await storage.remove((await this.signInKeys()).enabled)
    await tellLater('biometrics.alert')
  }

  /** Registers a new key pair of this phone. The prompt stays open until it has worked. */
  async turnBiometricsOn(password: string) {
    const { account, enabled, extra } = await this.signInKeys()
    const username = await storage.load<string>(account)
    let publicKey: string
    try {
      publicKey = (await biometrics.createKeys()).publicKey
    } catch (error) {
      logError(error, 'biometric keys')
      this.setIsShowModalBiometrics(false)
      await storage.remove(enabled)
      return tellLater('biometrics.alert')
    }
    try {
      const body = { deviceId: device.uniqueId, username, type: 1, publicKey, password, ...extra }
      const reply = await submit(this.edition.apis.createDeleteBiometrics, { body })
      if (reply.success) return await this.finishTurningOn(enabled, username)
      if (reply.code === WRONG_PASSWORD) this.refuseWrongPassword()
      else this.refusePassword(reply.message)
    } catch (error) {
      logError(error, 'biometric sign-in')
      this.refusePassword(failureText(error))
    }
  }

  protected refuseWrongPassword() {
    this.refusePassword(translate('biometrics.passwordIncorrect'))
  }

  private refusePassword(reason: string) {
    this.messageFailEnableBiometrics = reason || translate('common.systemError')
  }

  private async finishTurningOn(enabled: string, username: string | null) {
    await afterDialog(400)
    this.setIsShowModalBiometrics(false)
    await afterDialog(400)
    this.setIsEnableBiometric(true)
    await storage.save(enabled, username)
    await storage.save(StorageKeys.IS_ENABLE_BIO, true)
  }

  private turnBiometricsOff() {
    return this.busily(async () => {
      const body = { deviceId: device.uniqueId, username: this.username, type: 0 }
      try {
        const reply = await submit(this.edition.apis.createDeleteBiometrics, { body })
        if (!reply.success) return showToastError(reply.message)
      } catch (error) {
        // It may have been done all the same.
        if ((await this.isRegistered()) !== false) throw error
      }
      this.setIsEnableBiometric(false)
      await storage.remove((await this.signInKeys()).enabled)
      await storage.save(StorageKeys.IS_ENABLE_BIO, false)
    })
  }

  /** Without an answer, what was known last stands. */
  async getStatusVelunaSession() {
    const wanted = this.session.join()
    const kept = await ifKnown(
      ask<{ receiveUserConfigTransactionVeluna?: { value: boolean } }>(this.edition.apis.changeVelunaSession),
    )
    if (kept !== undefined && wanted())
      this.setIsEnableSaveVelunaSession(!!kept?.receiveUserConfigTransactionVeluna?.value)
  }

  /** Whatever became of the change, the switch shows what the service keeps. */
  changeVelunaSession() {
    return this.busily(async () => {
      const value = !this.isEnableSaveVelunaSession
      try {
        const reply = await submit(this.edition.apis.changeVelunaSession, {
          body: { code: 'SAVE_TRANSACTION_VELUNA', value },
        })
        if (reply.success) return this.setIsEnableSaveVelunaSession(value)
        showToastError(reply.message)
        await this.getStatusVelunaSession()
      } catch (error) {
        await this.getStatusVelunaSession()
        throw error
      }
    })
  }

  /** Without an answer, what was known last stands. An answer without data tells that no account is linked. */
  async getEmailLinked() {
    const wanted = this.session.join()
    const reply = await ask<string>(AuthApis.getEmail).catch((error) => logError(error, 'linked account'))
    if (reply?.success && wanted()) this.setEmailLinked(reply.data ?? '')
  }

  /** With the right password the link begins, once the question has closed. */
  async validatePassword(currentPassword: string) {
    this.messageFailEnableBiometrics = ''
    try {
      const reply = await ask(this.edition.apis.validatePassword, { body: { currentPassword } })
      if (!reply.success) return this.refusePassword(reply.message)
      this.setShowConfirmPassLinkGoogle(false)
      void afterDialog(300).then(this.linkGoogleAccount)
    } catch (error) {
      logError(error, 'password before a link')
      this.refusePassword(failureText(error))
    }
  }

  linkGoogleAccount() {
    return linkGoogle(this, this.session.join())
  }

  unlinkGoogleAccount() {
    this.setShowConfirmUnlinkGoogle(false)
    return unlinkGoogle(this)
  }

  setEmailLinked(email: string) {
    this.emailLinked = email
  }

  setShowConfirmPassLinkGoogle(isShown: boolean) {
    this.isShowConfirmPassLinkGoogle = isShown
    this.messageFailEnableBiometrics = ''
  }

  setShowConfirmUnlinkGoogle(isShown: boolean) {
    this.isShowPopupConfirmUnlink = isShown
  }

  setIsEnableBiometric(isEnabled: boolean) {
    this.isEnableBiometric = isEnabled
  }

  setIsShowModalBiometrics(isShown: boolean) {
    this.isShowModalBiometrics = isShown
  }

  setIsEnableSaveVelunaSession(isKept: boolean) {
    this.isEnableSaveVelunaSession = isKept
  }

  setLogout(isAsked: boolean) {
    this.isLogout = isAsked
  }

  /** Ends the session on this phone. What signs the user in by fingerprint stays. */
  logOut({ shouldNavigateLogin = true } = {}) {
    for (const edition of [contractEdition, internalEdition]) void edition.stores(this.store).detail.resetCache()
    this.store.endWork()
    this.isLogout = false
    this.isEnableBiometric = false
    void storage.remove(CONFIGS.QUILLON_TOKEN_KEY)
    if (shouldNavigateLogin) replace('login')
  }
}
