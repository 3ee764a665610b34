import { CommonActions, createNavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native'

/** The app's one navigation container, for code that runs outside any screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()

/**
 * Puts a screen in the place of the one now shown. The innermost navigator that has the route does it, so "login"
 * replaces the whole stack of a signed-in user.
 */
export const replace = (name: string, params: object = {}) => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params))
}

export const RootNavigation = {
  /** Moves to a route, back to it when it is already open. */
  globalNavigate: (name: string) => {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate({ name, pop: true }))
  },
}
