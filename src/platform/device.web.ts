import { version } from '../../package.json'
import type { Device } from '@/platform/device.types'

export const device: Device = {
  manufacturer: 'web',
  model: 'browser',
  uniqueId: 'browser',
  systemVersion: '1',
  buildId: 'web',
  apiLevel: 34,
  appVersion: version,
  bundleId: 'com.orbanix.parvela',
}
