import { ask, needed } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { SCOPE_TYPES } from '@/core/constants'
import { afterDialog, busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'
import { device } from '@/platform/device'
import { logError, logLine } from '@/platform/monitoring'
import {
  afterModal,
  apisOf,
  inform,
  refuseEdition,
  secondsToSignIn,
  sessionApis,
  signIn,
  validate,
  warn,
} from '@/stores/signIn/attempt'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import { letIn, takeSession } from '@/stores/signIn/session'
import { findCertificate } from '@/stores/signIn/twoStep'
import type { SignInAnswer, Ticket } from '@/stores/signIn/types'

/** So many refusals, and the next password needs a solved captcha. */
const CAPTCHA_AFTER = 4

const needsCaptcha = ({ count, slideCaptcha }: LoginStore) => count >= CAPTCHA_AFTER && !slideCaptcha

const askFailCount = async ({ checkFailInfo }: ReturnType<typeof sessionApis>) =>
  ask<number>(checkFailInfo, { seconds: await secondsToSignIn() }).catch(() => undefined)

/**
 * The service remembers refusals over a restart of the app. Until it has told them, every password asks for them, or
 * waits for the answer under way.
 */
export const readFailCount = async (login: LoginStore, wanted: () => boolean) => {
  const asked = login.failCountAsked ?? askFailCount(sessionApis(login))
  login.set({ failCountAsked: asked })
  const reply = await asked
  login.set({ failCountAsked: undefined })
  if (!reply?.success || !wanted()) return
  login.set({ count: reply.data || login.count, isCountKnown: true })
  if (needsCaptcha(login)) login.setShowVerifyCaptcha(true)
}

export const signInWithPassword = async (login: LoginStore) => {
  login.set({ isLoginSSo: 1 })
  if (needsCaptcha(login)) return login.setShowVerifyCaptcha(true)
  if (!validate(login, login.userName, login.passWord)) return
  const body = {
    username: login.userName.trim(),
    password: login.passWord.trim(),
    slideCaptcha: login.slideCaptcha,
    deviceId: device.uniqueId,
  }
  await signIn(login, async (wanted) => {
    if (!login.isCountKnown) await readFailCount(login, wanted)
    if (!wanted() || needsCaptcha(login)) return
    logLine(`Sign-in of ${body.username}`)
    const reply = await ask<Ticket>(AuthApis.requestTicket, { body, seconds: await secondsToSignIn() })
    if (!wanted()) return
    if (reply.success) return enter(login, needed(reply.data), wanted)
    if (login.count < CAPTCHA_AFTER) warn(reply.message)
    login.set({ count: login.count + 1 })
  })
}

/** Opens the user's edition, or asks for it when there are several and none is the default. */
export const enter = async (login: LoginStore, ticket: Ticket, wanted: () => boolean) => {
  const { authCode, defaultScopeType } = ticket
  const scopeTypes = ticket.scopeTypes ?? []
  const scopeType = defaultScopeType || (scopeTypes.length === 1 ? scopeTypes[0] : undefined)
  login.set({ authCode, scopeTypes, defaultScopeType: scopeType, isShowModalSelectVersionLogin: !scopeType })
  if (scopeType) await enterEdition(login, scopeType, wanted)
}

/** Exchanges the held code for a session of an edition. */
export const exchangeTicket = ({ authCode }: LoginStore, scopeType: number) =>
  ask<SignInAnswer>(apisOf(scopeType).verifyTicket, { body: { authCode } })

/** The edition that the code was exchanged for is now the present one. */
export const takeEdition = async (login: LoginStore, scopeType: number, authCode = '') => {
  login.set({ currentScopeType: scopeType, authCode })
  if (scopeType === SCOPE_TYPES.TESSARO) await login.preferInternalLanguage()
}

const enterEdition = async (login: LoginStore, scopeType: number, wanted: () => boolean, remember = false) => {
  if (!login.authCode) return inform('common.systemError')
  const reply = await exchangeTicket(login, scopeType)
  if (!wanted()) return
  if (!reply.success) return afterModal(() => warn(reply.message))
  const answer = needed(reply.data)
  await takeEdition(login, scopeType, answer.authCode)
  await completeSignIn(login, answer, wanted)
  if (remember && wanted()) rememberEdition(login, scopeType)
}

/** Every way in ends here: with the session, or with a second step before it. */
export const completeSignIn = async (login: LoginStore, answer: SignInAnswer, wanted: () => boolean) => {
  await takeSession(login, answer)
  if (!wanted()) return
  if (answer.isTwoFactorAuthen && login.isLoginSSo !== 2) {
    // The form greets this user from now on, and signs nobody else in.
    login.set({ userName: answer.username })
    return findCertificate(login, wanted)
  }
  await letIn(login, wanted)
}

const rememberEdition = (login: LoginStore, scopeType: number) => {
  login.set({ defaultScopeType: scopeType })
  ask(apisOf(scopeType).setDefaultScope, { body: { scopeType } }).catch((error) => logError(error, 'Default edition'))
}

/** The choice in the edition picker: for this sign-in, or from the settings for all later ones. */
export const chooseEdition = async (login: LoginStore, scopeType: number, isForLater: boolean, remember: boolean) => {
  login.set({ isShowModalSelectVersion: false, isShowModalSelectVersionLogin: false })
  if (!login.scopeTypes.includes(scopeType)) return afterModal(refuseEdition)
  if (isForLater) return busy(() => saveDefaultEdition(login, scopeType))
  await signIn(login, (wanted) => enterEdition(login, scopeType, wanted, remember))
}

const saveDefaultEdition = async (login: LoginStore, scopeType: number) => {
  await afterDialog(300)
  try {
    const reply = await ask(apisOf(login.currentScopeType).setDefaultScope, { body: { scopeType } })
    if (!reply.success) return afterModal(refuseEdition)
    login.set({ defaultScopeType: scopeType })
    showToastSuccess(i18n.t('loginScreen.settingVersionDefaultSuccess'))
  } catch (error) {
    logError(error, 'Default edition')
    refuseEdition()
  }
}
