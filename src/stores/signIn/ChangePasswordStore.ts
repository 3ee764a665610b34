import { runInAction } from 'mobx'
import { Keyboard } from 'react-native'
import { needsConnection, showMessage } from '@/core/alerts'
import { ask, failureText, ifKnown, isUnanswered, submit, tellFailure } from '@/core/api/answers'
import { type ApiReply, NETWORK_ERROR } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { SessionEnded } from '@/core/session'
import { storage, StorageKeys } from '@/core/storage'
import { device } from '@/platform/device'
import { EditionStore } from '@/stores/shared/EditionStore'
import { changeRules, entryErrors, meetsAll } from '@/stores/signIn/passwordRules'

/** Refusals after which the user only corrects what stands in the form. */
const KEEPS_ENTRY = ['0x00115', '0x00126']

const textOf = (key: string) => key && i18n.t(key)

type Changed = { dayToExpire?: number }
type Change = () => Promise<ApiReply<Changed>>

/** A signed-in user's change of password, and the first password of a new user. */
export class ChangePasswordStore extends EditionStore {
  currentPassword = ''
  newPassword = ''
  /** As it came from the keyboard: its rules count the outer blanks that the field then drops. */
  typedPassword = ''
  confirmPassword = ''
  messageErrorCurrentPassword = ''
  messageErrorNewPassword = ''
  messageErrorConfirmPassword = ''
  /** What no password may contain; unknown until the service has told. */
  commonPasswords?: string[]
  /** The new password was not taken. Its rules show, those that it has yet to meet as failed. */
  isRefused = false
  loading = false
  /** A new password that was sent, and no answer came. */
  private unanswered = ''
  // Orders to the screen, which follows each once and clears it.
  navigateSetting = false
  navigateHome = false

  get rules() {
    return changeRules(this.typedPassword, this.commonPasswords)
  }

  /** The form opens. */
  resetChangePassword() {
    this.setClearCurrentPassword()
    this.setClearNewPassword()
    this.setClearConfirmPassword()
    this.navigateSetting = false
    this.navigateHome = false
  }

  onChangeTextCurrentPass(text: string) {
    this.currentPassword = text.trim()
    this.messageErrorCurrentPassword = ''
  }

  onChangeTextNewPass(text: string) {
    this.typedPassword = text
    this.newPassword = text.trim()
    this.messageErrorNewPassword = ''
    this.isRefused = false
  }

  onChangeTextConfirmPass(text: string) {
    this.confirmPassword = text.trim()
    this.messageErrorConfirmPassword = ''
  }

  setClearCurrentPassword() {
    this.onChangeTextCurrentPass('')
  }

  setClearNewPassword() {
    this.onChangeTextNewPass('')
  }

  setClearConfirmPassword() {
    this.onChangeTextConfirmPass('')
  }

  setNavigateSetting(isOrdered: boolean) {
    this.navigateSetting = isOrdered
  }

  setNavigateHome(isOrdered: boolean) {
    this.navigateHome = isOrdered
  }

  async loadCommonPasswords() {
    const known = await ifKnown(ask<{ CONTAIN?: string[] }>(this.edition.apis.loadCommonPassword))
    if (known) runInAction(() => (this.commonPasswords = known.CONTAIN))
  }

  /** Shows what is wrong with the entry; true when nothing is. A user's first password replaces none. */
  validate(isFirst = false) {
    const { current, next, repeated } = entryErrors(this)
    this.messageErrorCurrentPassword = isFirst ? '' : textOf(current)
    this.messageErrorNewPassword = textOf(next)
    this.messageErrorConfirmPassword = textOf(repeated)
    this.isRefused = !meetsAll(this.rules)
    return (isFirst || !current) && !next && !repeated && !this.isRefused
  }

  async handleChangePassword() {
    const { currentPassword, newPassword, confirmPassword } = this
    const reply = await this.send(false, async () =>
      submit(this.edition.apis.ChangePassword, {
        isQuiet: true,
        body: {
          currentPassword,
          newPassword,
          confirmPassword,
          deviceId: device.uniqueId,
          username: await storage.load<string>(StorageKeys.USER_NAME),
        },
      }),
    )
    if (!reply) return
    if (!reply.success) return showMessage(reply.message, KEEPS_ENTRY.includes(reply.code) ? undefined : this.askAnew)
    this.succeed(reply.data, this.leave)
  }

  async handleChangePasswordFirstTime() {
    const { newPassword, confirmPassword } = this
    const reply = await this.send(true, () =>
      submit(AuthApis.ChangePasswordFirstTime, { isQuiet: true, body: { newPassword, confirmPassword } }),
    )
    if (!reply) return
    if (!reply.success) return showMessage(reply.message)
    this.succeed(reply.data, () => {
      this.resetChangePassword()
      // The tabs ask for a first password until there is one.
      this.store.loginStore.set({ lastChangePassword: new Date().toISOString() })
    })
  }

  /** Sends a checked entry. Gives nothing when it was not sent, not answered, or found the session ended. */
  private async send(isFirst: boolean, request: Change) {
    this.loading = true
    try {
      if (!this.commonPasswords) await this.loadCommonPasswords()
      if (!this.validate(isFirst)) return
      Keyboard.dismiss()
      if (!(await needsConnection())) return
      const reply = await this.change(request)
      runInAction(() => (this.isRefused = !reply.success))
      return reply
    } catch (error) {
      if (isUnanswered(error)) showMessage(failureText(error))
      else await tellFailure(error, 'Change of password')
    } finally {
      runInAction(() => (this.loading = false))
    }
  }

  /** A change whose answer is lost may have been made: the old password is refused then, here and at the sign-in. */
  private async change(request: Change): Promise<ApiReply<Changed>> {
    const done = { success: true, data: undefined } as const
    if (await this.isMade()) return done
    try {
      return await request()
    } catch (error) {
      if (error instanceof SessionEnded) throw error
      runInAction(() => (this.unanswered = this.newPassword))
      if (await this.isMade()) return done
      throw error
    }
  }

  /** Fails with words for the user when nobody can tell. */
  private async isMade() {
    const { newPassword: currentPassword } = this
    if (this.unanswered !== currentPassword) return false
    try {
      return (await ask(this.edition.apis.validatePassword, { isQuiet: true, body: { currentPassword } })).success
    } catch (error) {
      if (error instanceof SessionEnded) throw error
      throw new Error(i18n.t('changePass.unknownResult'), { cause: NETWORK_ERROR })
    }
  }

  private succeed(data: Changed | undefined, onRead: () => void) {
    this.unanswered = ''
    const { loginStore, mainStore, mainContractStoreInternal } = this.store
    const expiredDateLeft = data?.dayToExpire ?? Infinity
    loginStore.set({ passwordExpired: false, expiredDateLeft })
    // Each edition warns of an old password and asks for a change of an expired one: one change is enough for both.
    for (const home of [mainStore, mainContractStoreInternal]) {
      home.setTypeWarning('')
      home.setDayToExpire(expiredDateLeft)
      home.setIsDisableBtn(false)
    }
    showMessage(i18n.t('alert.changePWSuccess'), onRead)
  }

  private askAnew() {
    this.resetChangePassword()
    this.validate()
  }

  /** An expired password was changed to get home, any other one from the settings. */
  private async leave() {
    const isForced = (await storage.load('CPWBack')) === 'home'
    await storage.remove('CPWBack')
    this.resetChangePassword()
    this.setNavigateHome(isForced)
    this.setNavigateSetting(!isForced)
  }
}
