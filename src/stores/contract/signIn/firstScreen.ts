import { SCOPE_TYPES } from '@/core/constants'
import type { LoginStore } from '@/stores/contract/signIn/LoginStore'

const EXPIRES_SOON = '9'

/** Tells the home screen about the user who has just come in, and where they go: home, or to prove who they are. */
export const firstScreenOf = (login: LoginStore): { stack: 'primaryStack' | 'internalStack'; isVerified: boolean } => {
  const { isVerify, passwordExpired, expiredDateLeft, isLoginSSo, currentScopeType, store } = login
  const isInternal = isLoginSSo === 2 || currentScopeType === SCOPE_TYPES.TESSARO
  const stack = isInternal ? 'internalStack' : 'primaryStack'
  if (isVerify === false && !passwordExpired) return { stack, isVerified: false }

  store.mainStore.setVerifySubject(isVerify === true)
  store.mainStore.setIsDisableBtn(passwordExpired)
  if (isInternal) store.mainContractStoreInternal.setIsDisableBtn(passwordExpired)
  if (expiredDateLeft >= 0) {
    store.mainStore.setDayToExpire(expiredDateLeft)
    if (expiredDateLeft <= login.numberDayShowWarningPassword) store.mainStore.setTypeWarning(EXPIRES_SOON)
  }
  return { stack, isVerified: true }
}
