import { runInAction } from 'mobx'
import { ask, failureText, submit, tellFailure } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { CREDENTIAL_TYPE } from '@/core/constants'
import { afterDialog } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { nullAsNothing } from '@/core/nulls'
import { Icons } from '@/core/pictures'
import { SessionEnded } from '@/core/session'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'
import { credentialHelperInstant } from '@/stores/signIn/credentials'

/** What the service knows of a link. */
type LinkRecord = { type?: string; email?: string | null }

/** Apple has no sign-in on Android: such a link can only be removed here. */
const PROVIDERS = [
  { type: CREDENTIAL_TYPE.apple, name: 'loginScreen.apple', icon: Icons.ICON_APPLE, isEnabled: false },
  { type: CREDENTIAL_TYPE.google, name: 'loginScreen.google', icon: Icons.ICON_GOOGLE, isEnabled: true },
]

export type LinkedAccountInfo = ReturnType<LinkAccountStore['initializeItems']>[number]

/** The accounts at other providers with which the user may sign in. */
export class LinkAccountStore extends EditionStore {
  linkedAccountInfoList: LinkedAccountInfo[] = []
  isLoading = false
  isRefresh = false
  /** The provider that was tapped last. */
  currentType = ''
  currentName = ''
  /** Asks for the password before an account is linked. */
  isShowValidatePassModal = false
  messageValidatePassFailed = ''
  private readonly loads = new Latest()
  /** Drops what a provider gave for the last user. */
  private readonly session = new Latest()

  /** Each host has its own way to list, add and remove links. */
  get linkRequests() {
    return { list: AuthApis.getInfoLinked, add: AuthApis.linkAccount, removeBy: 'POST' }
  }

  /** Every provider, none of them linked. */
  initializeItems() {
    return PROVIDERS.map((provider) => {
      const name = i18n.t(provider.name)
      return {
        ...provider,
        name,
        email: '',
        msgCfLink: i18n.t('setting.linked_confirm', { type: name }),
        msgCfUnlink: i18n.t('setting.unlink_confirm', { type: name }),
      }
    })
  }

  async getInfoLinked(isRefresh = false) {
    const wanted = this.loads.begin()
    this.isRefresh = isRefresh
    this.isLoading = !isRefresh
    // What was known stands until an answer has come.
    this.setDataLinkAccountInfo(this.linkedAccountInfoList)
    try {
      const reply = await ask<string>(this.linkRequests.list)
      if (!wanted()) return
      // The list is a text of its own within the reply.
      if (reply.success) this.setDataLinkAccountInfo(nullAsNothing(JSON.parse(reply.data || '[]')))
      else showToastError(reply.message)
    } catch (error) {
      if (wanted()) await tellFailure(error, 'linked accounts')
    } finally {
      if (wanted()) runInAction(() => Object.assign(this, { isRefresh: false, isLoading: false }))
    }
  }

  /** The last record of a provider counts. */
  setDataLinkAccountInfo(links: LinkRecord[]) {
    const emails = new Map(links.map(({ type, email }) => [type, email]))
    this.linkedAccountInfoList = this.initializeItems().map((row) => ({ ...row, email: emails.get(row.type) || '' }))
  }

  setCurrentCredential(type: string, name: string) {
    this.currentType = type
    this.currentName = name
  }

  setShowValidatePassModal(isShown: boolean) {
    this.isShowValidatePassModal = isShown
    this.messageValidatePassFailed = ''
  }

  private refusePassword(reason: string) {
    this.messageValidatePassFailed = reason || i18n.t('common.systemError')
  }

  /** With the right password the link begins, once the question has closed. */
  async validatePassword(currentPassword: string) {
    this.messageValidatePassFailed = ''
    try {
      const reply = await ask(this.edition.apis.validatePassword, { body: { currentPassword } })
      if (!reply.success) return this.refusePassword(reply.message)
      this.setShowValidatePassModal(false)
      void afterDialog(300).then(this.linkCredential)
    } catch (error) {
      logError(error, 'password before a link')
      this.refusePassword(failureText(error))
    }
  }

  /** Runs a change under the busy overlay. Without an answer it may have been made all the same: the rows tell. */
  private async busily(change: () => Promise<void>) {
    this.isLoading = true
    try {
      await change()
    } catch (error) {
      await tellFailure(error, 'linked accounts')
      if (!(error instanceof SessionEnded)) void this.getInfoLinked(true)
    } finally {
      runInAction(() => (this.isLoading = false))
    }
  }

  /** Lets the user choose an account at the provider. When they choose none, nothing happens. */
  linkCredential() {
    const wanted = this.session.join()
    return this.busily(async () => {
      const idToken = await credentialHelperInstant.getAccessToken(this.currentType)
      if (idToken && wanted()) await this.saveCredentialToken(idToken)
    })
  }

  private async saveCredentialToken(idToken: string) {
    const { currentType, currentName } = this
    const reply = await submit(this.linkRequests.add, { body: { idToken } })
    if (!reply.success) {
      showToastError(reply.message)
      return credentialHelperInstant.revokeCredential(currentType)
    }
    showToastSuccess(i18n.t('setting.link_success', { type: currentName }), false)
    await this.getInfoLinked()
  }

  unlinkAccount() {
    const { currentType, currentName } = this
    return this.busily(async () => {
      const url = this.edition.apis.unLinkCredentialAccount(currentType)
      const reply = await submit(url, { method: this.linkRequests.removeBy })
      if (!reply.success) return showToastError(`Có lỗi xảy ra khi hủy kết nối ${currentName}!`, false)
      showToastSuccess(i18n.t('setting.remove_link_success', { type: currentName }), false)
      this.setDataLinkAccountInfo(this.linkedAccountInfoList.filter((it) => it.type !== currentType))
      await credentialHelperInstant.revokeCredential(currentType)
      await this.getInfoLinked()
    })
  }
}
