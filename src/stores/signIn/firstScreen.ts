import { firstDuty } from '@/stores/shared/firstDuty'
import { isInternalSession, sessionEdition } from '@/stores/signIn/attempt'
import type { LoginStore } from '@/stores/signIn/LoginStore'

const EXPIRES_SOON = '9'

/** Tells the home screen about the user who has just come in, and where they go: home, or to prove who they are. */
export const firstScreenOf = (login: LoginStore): { stack: 'primaryStack' | 'internalStack'; isVerified: boolean } => {
  const { isVerify, passwordExpired, expiredDateLeft, store } = login
  const stack = isInternalSession(login) ? 'internalStack' : 'primaryStack'
  if (firstDuty(login) === 'identity') return { stack, isVerified: false }

  store.mainStore.setVerifySubject(isVerify === true)
  const { home } = sessionEdition(login).stores(store)
  home.setIsDisableBtn(passwordExpired)
  if (expiredDateLeft >= 0) {
    home.setDayToExpire(expiredDateLeft)
    if (expiredDateLeft <= login.numberDayShowWarningPassword) home.setTypeWarning(EXPIRES_SOON)
  }
  return { stack, isVerified: true }
}
