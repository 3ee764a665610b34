import { reaction } from 'mobx'
import { useEffect } from 'react'
import { replace } from '@/core/navigationRef'
import { useStore } from '@/core/storeContext'
import { firstScreenOf } from '@/stores/signIn/firstScreen'
import { followLaunchLink } from '@/stores/signIn/followLink'

/** Moves on as soon as a sign-in is complete. */
export const useFirstScreen = () => {
  const { loginStore } = useStore()
  useEffect(() => {
    void followLaunchLink()
    const enter = () => {
      loginStore.setIsLoginSuccess()
      const { stack, isVerified } = firstScreenOf(loginStore)
      replace(stack, isVerified ? undefined : { screen: 'VerifySubject' })
    }
    return reaction(
      () => loginStore.isLoginSuccess && !loginStore.isShowTwoStepVeify,
      (isIn) => isIn && enter(),
      { fireImmediately: true },
    )
  }, [loginStore])
}
