import type { ComponentType } from 'react'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { RouteName } from '@/core/constants'

/** A screen made by `later` can load its code before it is opened. */
type Screen = ComponentType & { load?: () => Promise<unknown> }
export type Route = { name: RouteName; screen: Screen; options?: NativeStackNavigationOptions }

/** The look of most routes. */
export const STANDARD: NativeStackNavigationOptions = { headerShown: false, animation: 'fade', orientation: 'portrait' }
/** The tabs. The floating bar shows what lies behind them. */
export const HOME: NativeStackNavigationOptions = {
  ...STANDARD,
  animation: 'flip',
  gestureEnabled: false,
  contentStyle: { backgroundColor: '#F4F5F7' },
}
/** A swipe must not lose what was typed. */
export const NO_SWIPE: NativeStackNavigationOptions = { ...STANDARD, gestureEnabled: false }
export const BARE: NativeStackNavigationOptions = { headerShown: false }
