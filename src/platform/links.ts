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
