import { APPLICATION_IDS } from '@/core/config'
import { device } from '@/platform/device'

/** The internal edition's own app; the other one works in all editions. */
export const isInternalApp = () => device.bundleId === APPLICATION_IDS.INTERNAL

export const getStoreUrl = () => {
  const id = isInternalApp() ? APPLICATION_IDS.INTERNAL : APPLICATION_IDS.CONTRACT
  return `https://play.google.com/store/apps/details?id=${id}`
}
