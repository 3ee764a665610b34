/*
 * Presents the browser as a phone with fixed facts and an id that stays the same between visits.
 */
import type { Device } from '@/platform/device.types'
import { newUuid } from '@/platform/uuid'
import { version } from '../../package.json'

const ID_KEY = 'deviceId'

const keptId = () => {
  const id = localStorage.getItem(ID_KEY) ?? newUuid()
  // Written back even when it was found, which also stores a new id on the first visit. Once the
  // site's storage is cleared, the next load makes another.
  localStorage.setItem(ID_KEY, id)
  return id
}

/** An invented phone: the service wants to know one. */
export const device: Device = {
  manufacturer: 'orbanix',
  model: 'Browser Phone',
  uniqueId: keptId(),
  systemVersion: '14',
  buildId: 'WEB.240101.001',
  apiLevel: 34,
  appVersion: version,
  bundleId: process.env.EXPO_PUBLIC_APP_ID || 'com.orbanix.parvela',
  isTablet: false,
}
