import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import type { Destination, RouteParams } from '@/core/constants/routes'

/** The app's one navigation container, for code that runs outside any screen. */
export const navigationRef = createNavigationContainerRef<RouteParams>()

/** Whatever can open a route. */
export type Navigation = { navigate: (...destination: Destination) => void }

/**
 * Puts a screen in the place of the one now shown. The innermost navigator that has the route does it, so "login"
 * replaces the whole stack of a signed-in user.
 */
export const replace = (...[name, params]: Destination) => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params))
}

export const RootNavigation = {
  /** Moves to a route, back to it when it is already open. */
  globalNavigate: (name: string) => {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate({ name, pop: true }))
  },
}

type State = { routeNames?: string[]; routes: { state?: State }[] }

const holds = (state: State | undefined, name: string): boolean =>
  !!state && (!!state.routeNames?.includes(name) || state.routes.some((route) => holds(route.state, name)))

/** Tells whether a navigator that is mounted now has the route. */
export const canOpen = (name: string) => navigationRef.isReady() && holds(navigationRef.getRootState(), name)

/** Waits until a navigator has the route: an edition's stack mounts a little after the sign-in. False when none comes. */
export const untilRouteExists = (name: string, longest = 10_000) =>
  new Promise<boolean>((settle) => {
    const end = (found: boolean) => {
      clearTimeout(timer)
      stop()
      settle(found)
    }
    const timer = setTimeout(() => end(false), longest)
    const stop = navigationRef.addListener('state', () => canOpen(name) && end(true))
    if (canOpen(name)) end(true)
  })
