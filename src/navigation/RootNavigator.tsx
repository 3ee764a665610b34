/*
 * Sets up the outermost stack and the container around it. Every reported change of the navigation
 * state goes through one handler, which saves it, passes it on, allows the code of other screens
 * to load ahead, and tells when another screen has come to the front. The back key and this
 * handler both reach the container through the shared `navigationRef`.
 */
import { NavigationContainer, type NavigationState } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { later } from '@/components/layout/later'
import { RouterName } from '@/core/constants'
import { navigationChanged, navigationRef } from '@/core/navigationRef'
import { storage } from '@/core/storage'
import { BARE, NO_SWIPE, type Route } from '@/navigation/screens'
import { StackOf } from '@/navigation/StackOf'
import { useNavigationPersistence } from '@/navigation/useNavigationPersistence'
import { useBackKey } from '@/platform/backKey'
import { frontChanged } from '@/platform/layers'
import { LoginNewScreen } from '@/screens/signIn/LoginNewScreen'
import { SplashScreen } from '@/screens/signIn/SplashScreen'

/**
 * Kept outside the component so that it stays the same array: `StackOf` starts loading ahead again
 * whenever `routes` changes. The first two screens are imported directly and need no wait.
 */
const routes: Route[] = [
  { name: 'splash', screen: SplashScreen },
  { name: 'login', screen: LoginNewScreen },
  { name: 'forgot', screen: later(() => import('@/screens/signIn/ForgotPassWord'), 'ForgotPassWord') },
  { name: RouterName.QUESTIONS, screen: later(() => import('@/screens/signIn/QuestionScreen'), 'QuestionScreen') },
  { name: RouterName.CONTACT, screen: later(() => import('@/screens/signIn/ContactScreen'), 'ContactScreen') },
  {
    name: 'signAnonymousScreen',
    screen: later(() => import('@/screens/signIn/SignAnonymousScreen'), 'SignAnonymousScreen'),
    options: NO_SWIPE,
  },
  { name: 'ListItemCTS', screen: later(() => import('@/screens/signingMethods/ListItemCTS'), 'ListItemCTS') },
  {
    name: 'primaryStack',
    screen: later(() => import('@/navigation/PrimaryNavigator'), 'PrimaryNavigator'),
    options: BARE,
  },
  {
    name: 'internalStack',
    screen: later(() => import('@/navigation/InternalNavigator'), 'InternalNavigator'),
    options: BARE,
  },
]

const goBack = () => {
  // Readiness is asked first, because the ref can answer nothing before its container is there.
  // False tells the caller that nothing was done with the key.
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
  navigationRef.goBack()
  return true
}

export const RootNavigator = () => {
  const { initialNavigationState, onNavigationStateChange } = useNavigationPersistence(storage, 'NAVIGATION_STATE')
  useBackKey(goBack)
  const inFront = useRef<string>(undefined)
  // Turns true at the first change of state and never back, so the first screen does not share its
  // start with the loading of the others.
  const [isPastSplash, setPastSplash] = useState(false)
  const tellChange = (state?: NavigationState) => {
    onNavigationStateChange(state)
    navigationChanged(state)
    setPastSplash(true)
    // The key belongs to one opened route, not to its name. New parameters for the same route
    // leave it as it was and tell nothing, while a second opening of the same screen counts as a
    // change.
    const screen = navigationRef.getCurrentRoute()?.key
    if (screen !== inFront.current) frontChanged()
    inFront.current = screen
  }
  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={initialNavigationState}
      onStateChange={tellChange}
      documentTitle={{ formatter: () => 'Parvela' }}
    >
      <StackOf routes={routes} initialRouteName="splash" mayLoadAhead={isPastSplash} />
    </NavigationContainer>
  )
}
