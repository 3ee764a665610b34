import { isInternalSession } from '@/stores/signIn/attempt'
import type { LoginStore } from '@/stores/signIn/LoginStore'

type Session = Pick<
  LoginStore,
  | 'userId'
  | 'isShowTwoStepVeify'
  | 'passwordExpired'
  | 'isVerify'
  | 'lastChangePassword'
  | 'isLoginSSo'
  | 'currentScopeType'
>

/** What a user who is signing in, or signed in, has to do before anything else. */
export const firstDuty = (session: Session): 'secondStep' | 'newPassword' | 'identity' | undefined => {
  if (!session.userId) return undefined
  if (session.isShowTwoStepVeify) return 'secondStep'
  if (session.passwordExpired) return 'newPassword'
  if (session.isVerify === false) return 'identity'
  // A contract edition asks a new user for a password of their own.
  if (!session.lastChangePassword && !isInternalSession(session)) return 'newPassword'
  return undefined
}
