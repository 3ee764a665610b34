import { needed } from '@/core/api/answers'
import { AVAILABLE_SCOPE_TYPES, MESSAGE_CHANGE_SCOPE_SUCCESS, SCOPE_TYPES } from '@/core/constants'
import { afterDialog } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { closeDialogs } from '@/core/session'
import { showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { afterModal, failureKey, inform, refuseEdition } from '@/stores/signIn/attempt'
import { awaitAccount, selectAccount, syncAccount, takeAccount } from '@/stores/signIn/editionAccount'
import { firstScreenOf } from '@/stores/signIn/firstScreen'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import { receiveMessages, resetContractList, takeSession } from '@/stores/signIn/session'
import { exchangeTicket, takeEdition } from '@/stores/signIn/ticket'

/** Moves a signed-in user to another edition. */
export const switchEdition = async (login: LoginStore, scopeType: number) => {
  if (scopeType === login.currentScopeType) return
  if (!login.scopeTypes.includes(scopeType)) return afterModal(refuseEdition)
  const wanted = login.attempts.begin()
  login.set({ isShowModalSelectVersion: false, isShowModalSelectVersionLogin: false })
  await afterDialog(300)
  if (!wanted()) return
  const needsTicket = AVAILABLE_SCOPE_TYPES[login.currentScopeType ?? 0]?.includes(scopeType)
  try {
    await (needsTicket ? byTicket(login, scopeType, wanted) : byMode(login, scopeType, wanted))
  } catch (error) {
    logError(error, 'Switch of editions')
    if (!wanted()) return
    if (needsTicket) return inform(failureKey(error))
    // The service may have changed the account all the same, and would show documents of the other edition.
    void syncAccount(login, wanted)
    refuseEdition()
  }
}

const open = (login: LoginStore, scopeType: number, toastAfter: number, first?: { screen: 'VerifySubject' }) => {
  resetContractList(login)
  // They act on contracts of the edition that is left.
  closeDialogs()
  if (scopeType === SCOPE_TYPES.TESSARO) replace('internalStack', first)
  else replace('primaryStack', first)
  setTimeout(() => showToastSuccess(i18n.t(MESSAGE_CHANGE_SCOPE_SUCCESS[scopeType]), false), toastAfter)
}

/** Without a code that still works, only a sign-in leads to another host. */
const askToSignIn = () => inform('loginScreen.signInToSwitch', 'alert.alert')

/** The internal edition has a host of its own. Its first screens ask with the new token, so that is stored first. */
const byTicket = async (login: LoginStore, scopeType: number, wanted: () => boolean) => {
  const { authCode } = login
  if (!authCode) return afterModal(askToSignIn)
  const isUsed = authCode === login.usedCode
  login.set({ usedCode: authCode })
  const reply = await exchangeTicket(login, scopeType)
  // A refusal leaves the code as it was.
  if (!reply.success && !isUsed) login.set({ usedCode: '' })
  if (!wanted()) return
  if (!reply.success) return afterModal(isUsed ? askToSignIn : refuseEdition)
  const answer = needed(reply.data)
  await takeEdition(login, scopeType, answer.authCode)
  await takeSession(login, answer)
  await awaitAccount(login, wanted)
  if (!wanted()) return
  // The account of this edition can have duties that the last one had not.
  const { isVerified } = firstScreenOf(login)
  open(login, scopeType, 1000, isVerified ? undefined : { screen: 'VerifySubject' })
  void receiveMessages(login)
}

/** The contract editions share one session, in which the service changes the account. */
const byMode = async (login: LoginStore, scopeType: number, wanted: () => boolean) => {
  const reply = await selectAccount(login, scopeType, wanted)
  if (!wanted()) return
  if (!reply?.success) return afterModal(refuseEdition)
  const account = reply.data ?? {}
  const { entType: enterpriseType = scopeType, entType: enterpriseIdType = login.enterpriseIdType } = account
  login.set({ currentScopeType: scopeType, enterpriseType, enterpriseIdType })
  login.setClearInfo()
  await takeAccount(login, account)
  open(login, scopeType, 500)
}
