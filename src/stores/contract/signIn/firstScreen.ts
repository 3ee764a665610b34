import { isInternalSession } from '@/stores/contract/signIn/attempt'
import type { LoginStore } from '@/stores/contract/signIn/LoginStore'
import { firstDuty } from '@/stores/shared/firstDuty'

const EXPIRES_SOON = '9'

/** Tells the home screen about the user who has just come in, and where they go: home, or to prove who they are. */
export const firstScreenOf = (login: LoginStore): { stack: 'primaryStack' | 'internalStack'; isVerified: boolean } => {
  const { isVerify, passwordExpired, expiredDateLeft, store } = login
  const isInternal = isInternalSession(login)
  const stack = isInternal ? 'internalStack' : 'primaryStack'
  if (firstDuty(login) === 'identity') return { stack, isVerified: false }

  store.mainStore.setVerifySubject(isVerify === true)
  store.mainStore.setIsDisableBtn(passwordExpired)
  if (isInternal) store.mainContractStoreInternal.setIsDisableBtn(passwordExpired)
  if (expiredDateLeft >= 0) {
    store.mainStore.setDayToExpire(expiredDateLeft)
    if (expiredDateLeft <= login.numberDayShowWarningPassword) store.mainStore.setTypeWarning(EXPIRES_SOON)
  }
  return { stack, isVerified: true }
}
