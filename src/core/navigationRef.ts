import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  StackActions,
} from '@react-navigation/native'
import { action, observable } from 'mobx'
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

type State = { index?: number; routeNames?: string[]; routes: { name: string; state?: State }[] }

/** The screen that holds the tabs of either edition. */
const TABS = 'contract'

/** A tab is found only through the screen that holds it, while another one lies above. */
const isTab = (name: string) => {
  const { index = 0, routes } = navigationRef.getRootState() as State
  const tabs = routes[index].state?.routes.find((route) => route.name === TABS)
  return !!tabs?.state?.routeNames?.includes(name)
}

export const RootNavigation = {
  /** Moves to a route, back to it when it is already open. */
  globalNavigate: (name: string) => {
    if (!navigationRef.isReady()) return
    const [route, params] = isTab(name) ? [TABS, { screen: name }] : [name]
    navigationRef.dispatch(CommonActions.navigate(route, params, { pop: true }))
  },
}

const holds = (state: State | undefined, name: string): boolean =>
  !!state && (!!state.routeNames?.includes(name) || state.routes.some((route) => holds(route.state, name)))

/** Tells whether a navigator that is mounted now has the route. */
export const canOpen = (name: string) => navigationRef.isReady() && holds(navigationRef.getRootState(), name)

/** Closes the screens of the signed-in user above as many as `count` says. Those that stay are as they were. */
export const keepScreens = (count: (names: string[]) => number) => {
  if (!navigationRef.isReady()) return
  const { index, routes } = navigationRef.getRootState() as NavigationState
  const stack = routes[index].state as NavigationState | undefined
  if (!stack) return
  const kept = stack.routes.slice(0, Math.max(count(stack.routes.map(({ name }) => name)), 1))
  navigationRef.dispatch({
    ...CommonActions.reset({ ...stack, routes: kept, index: kept.length - 1 }),
    target: stack.key,
  })
}

const shown = observable.box<State | undefined>(undefined, { deep: false })

/** The navigation container tells every change. */
export const navigationChanged = action((state?: State) => shown.set(state))

/**
 * The screens of the user who is signed in, from the tabs to the one in front. There are none before the sign-in is
 * complete, and while a screen of the sign-in is in front. MobX sees the changes.
 */
export const openScreens = () => {
  const { index = 0, routes } = shown.get() ?? { routes: [] }
  return (routes[index]?.state?.routes ?? []).map(({ name }) => name)
}
