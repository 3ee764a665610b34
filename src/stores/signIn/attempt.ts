import { Keyboard } from 'react-native'
import { NETWORK_ERROR } from '@/core/api/client'
import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { CONFIGS } from '@/core/config'
import { SCOPE_TYPES } from '@/core/constants'
import { afterDialog, DialogService, DialogType } from '@/core/dialogs'
import { contractEdition, internalEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { storage, StorageKeys } from '@/core/storage'
import { logError } from '@/platform/monitoring'
import type { LoginStore } from '@/stores/signIn/LoginStore'

export const DEFAULT_SECONDS = 5

export const apisOf = (scopeType?: number) => (scopeType === SCOPE_TYPES.TESSARO ? AuthApisInternal : AuthApis)

export const isInternalSession = ({
  isLoginSSo,
  currentScopeType,
}: Pick<LoginStore, 'isLoginSSo' | 'currentScopeType'>) => isLoginSSo === 2 || currentScopeType === SCOPE_TYPES.TESSARO

/** The edition that a session works in, for what reaches the app from outside. */
export const sessionEdition = (login: LoginStore) => (isInternalSession(login) ? internalEdition : contractEdition)

/** The host that knows the session's user. */
export const sessionApis = (login: LoginStore) => (isInternalSession(login) ? AuthApisInternal : AuthApis)

export const secondsToSignIn = async () =>
  (await storage.load<number>(StorageKeys.APP_TIMEOUT_LOGIN)) ?? DEFAULT_SECONDS

/** Shows a message of the service. */
export const warn = (message: string, title?: string) =>
  DialogService.show({ type: DialogType.warning, title, message })

/** Shows a message of the app, by its key. */
export const inform = (key: string, titleKey?: string) =>
  DialogService.show({ type: DialogType.alert, title: titleKey && i18n.t(titleKey), message: i18n.t(key) })

export const afterModal = (show: () => void) => void afterDialog().then(show)

/** Key of the words for a service that gave no answer, or none that can be read. */
export const failureKey = (error: unknown) =>
  error === NETWORK_ERROR ? 'common.noInternetConnection' : 'common.systemError'

export const refuseEdition = () => inform('loginScreen.noPermissionToAccessVersion', 'alert.alert')

export const validate = (login: LoginStore, name: string, password: string) => {
  login.set({ errorUserName: !name, errorPass: !password })
  return !!name && !!password
}

/**
 * Runs one sign-in. It ends what an earlier one left, and no longer counts once another has begun or the login screen
 * has opened anew: `wanted` tells so after each wait.
 */
export const signIn = async (login: LoginStore, work: (wanted: () => boolean) => Promise<unknown>) => {
  const wanted = login.attempts.begin()
  login.stopTwoStepCheck()
  Keyboard.dismiss()
  login.set({ isLoginSuccess: false, loading: true })
  try {
    await storage.remove(CONFIGS.QUILLON_TOKEN_KEY)
    if (wanted()) await work(wanted)
  } catch (error) {
    logError(error, 'Sign-in')
    if (wanted()) inform(failureKey(error))
  } finally {
    if (wanted()) login.set({ loading: false })
  }
}
