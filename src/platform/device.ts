/*
 * Reads the phone's facts once, when the module loads, and puts an empty string or 0 where the
 * system gives none. An `apiLevel` of 0 lies below the level from which a passcode can unlock a
 * key.
 */
import { applicationId, getAndroidId, nativeApplicationVersion } from 'expo-application'
import { deviceType, DeviceType, manufacturer, modelName, osBuildId, osVersion, platformApiLevel } from 'expo-device'
import type { Device } from '@/platform/device.types'

export const device: Device = {
  manufacturer: manufacturer ?? '',
  model: modelName ?? '',
  uniqueId: getAndroidId(),
  systemVersion: osVersion ?? '',
  buildId: osBuildId ?? '',
  apiLevel: platformApiLevel ?? 0,
  appVersion: nativeApplicationVersion ?? '',
  bundleId: applicationId ?? '',
  isTablet: deviceType === DeviceType.TABLET,
}
