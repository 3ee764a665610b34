/*
 * Links and unlinks a Google account on behalf of the settings store, which passes itself in and
 * holds the address and the busy state. Linking gets a token from Google first and only then calls
 * the service under the overlay. The address changes on a successful reply or a fresh read, and
 * Google's session ends after a failed link or a successful unlink.
 */
import { ask, submit } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { signInWithGoogle, signOutOfGoogle } from '@/platform/socialSignIn'
import type { SettingScreenStore } from '@/stores/settings/SettingScreenStore'

const tellSuccess = (key: string) => showToastSuccess(i18n.t(key, { type: i18n.t('loginScreen.google') }), false)

/** Without an answer the change may have been made all the same: the service tells which account is linked. */
const change = (settings: SettingScreenStore, work: () => Promise<unknown>) =>
  settings.busily(async () => {
    try {
      await work()
    } catch (error) {
      // Not awaited, so the failure is told without waiting for this read, which handles its own
      // errors.
      void settings.getEmailLinked()
      throw error
    }
  })

/** Lets the user choose a Google account. The service takes Google's own token here. */
export const linkGoogle = async (settings: SettingScreenStore, wanted: () => boolean) => {
  const clientId = settings.store.loginStore.dataParamKeyGG?.value
  if (!clientId) return showToastError(i18n.t('common.systemAlert'))
  const account = await signInWithGoogle(clientId)
  // Google's prompt can outlast the user's session; the token must not then be linked for somebody
  // else.
  if (!account || !wanted()) return
  await change(settings, async () => {
    let isLinked = false
    try {
      const reply = await submit(AuthApis.linkGoogleAccount, { body: { tokenGoogle: account.idToken } })
      isLinked = reply.success
      if (!reply.success) {
        showToastError(reply.message)
        return await settings.getEmailLinked()
      }
      settings.setEmailLinked(account.email)
      tellSuccess('setting.link_success')
    } finally {
      // Runs after a refusal and after a thrown error alike, since `isLinked` turns true only on
      // success.
      if (!isLinked) await signOutOfGoogle()
    }
  })
}

export const unlinkGoogle = (settings: SettingScreenStore) =>
  change(settings, async () => {
    const reply = await ask(AuthApis.unLinkGoogleAccount)
    if (!reply.success) return showToastError('Có lỗi xảy ra khi hủy kết nối với Google!', false)
    settings.setEmailLinked('')
    tellSuccess('setting.remove_link_success')
    await signOutOfGoogle()
  })
