import { useNavigation } from '@react-navigation/native'
import { reaction } from 'mobx'
import { useEffect } from 'react'
import { replace } from '@/core/navigationRef'
import { useStore } from '@/core/storeContext'
import { firstScreenOf } from '@/stores/contract/signIn/firstScreen'
import { followIncomingLink } from '@/stores/contract/signIn/followLink'

/** Moves on as soon as a sign-in is complete. */
export const useFirstScreen = () => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  useEffect(() => {
    const stopLinks = followIncomingLink()
    const enter = () => {
      loginStore.setIsLoginSuccess()
      const { stack, isVerified } = firstScreenOf(loginStore)
      if (isVerified) replace(stack)
      else navigation.navigate(stack, { screen: 'VerifySubject' })
    }
    const stopEntries = reaction(
      () => loginStore.isLoginSuccess && !loginStore.isShowTwoStepVeify,
      (isIn) => isIn && enter(),
      { fireImmediately: true },
    )
    return () => {
      stopLinks()
      stopEntries()
    }
  }, [loginStore, navigation])
}
