/**
 * Fixed facts about the device, in one shape for phone and browser.
 */
export type Device = {
  manufacturer: string
  model: string
  uniqueId: string
  systemVersion: string
  buildId: string
  apiLevel: number
  appVersion: string
  bundleId: string
  isTablet: boolean
}
