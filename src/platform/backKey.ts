/*
 * Ties the back key to React Native's `BackHandler`, which asks the latest handler first and stops
 * at one that answers true.
 */
import { BackHandler } from 'react-native'
import type { OnBackKey } from '@/platform/backKey.types'
import { backKeyHook } from '@/platform/backKeyHook'

export const onBackKey: OnBackKey = (handler) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const useBackKey = backKeyHook(onBackKey)

export const leaveApp = () => BackHandler.exitApp()
