/*
 * Opens addresses through React Native's Linking and passes on those that reach the app, at launch
 * or while it runs.
 */
import { Linking } from 'react-native'
import type { Links } from '@/platform/links.types'

export const openUrl: Links['openUrl'] = async (url) => {
  try {
    await Linking.openURL(url)
    return true
  } catch {
    return false
  }
}

export const dial: Links['dial'] = (phone) => openUrl(`tel:${encodeURIComponent(phone)}`)

let isTaken = false

export const getLaunchLink: Links['getLaunchLink'] = async () => {
  if (isTaken) return null
  // Set before the address is asked for, so an overlapping second call gets null.
  isTaken = true
  return Linking.getInitialURL()
}

export const onLink: Links['onLink'] = (listener) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
