import { useNavigation } from '@react-navigation/native'
import { reaction } from 'mobx'
import { useEffect } from 'react'
import { replace } from '@/core/navigationRef'
import { useStore } from '@/core/storeContext'
import { firstScreenOf } from '@/stores/contract/signIn/firstScreen'
import { followIncomingLink } from '@/stores/contract/signIn/followLink'

/** Moves on as soon as a sign-in is complete, to the document of a link if one was opened before. */
export const useFirstScreen = () => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  useEffect(() => {
    let deepLinkModel = ''
    const stopLinks = followIncomingLink((model) => {
      deepLinkModel = model
    })
    const enter = () => {
      loginStore.setIsLoginSuccess()
      const { stack, isVerified } = firstScreenOf(loginStore)
      if (isVerified) replace(stack, { screen: 'contract', params: { deepLinkModel } })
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
