/*
 * Answers permission questions for the camera, the library and notifications by turning the
 * replies of the Expo modules into one status. Checking and requesting take the same path through
 * `ask`, which settles two cases without a module's permission call: a library that needs no
 * permission and a device without any camera.
 */
import { hasPlatformFeatureAsync, platformApiLevel } from 'expo-device'
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type PermissionResponse,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker'
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications'
import { Linking } from 'react-native'
import type { PermissionKind, Permissions, PermissionStatus } from '@/platform/permissions.types'

/** From here on the system's own picker shows the library and the app needs no permission for it. */
const PHOTO_PICKER_API_LEVEL = 33

const calls = {
  camera: { check: getCameraPermissionsAsync, request: requestCameraPermissionsAsync },
  library: { check: getMediaLibraryPermissionsAsync, request: requestMediaLibraryPermissionsAsync },
  notifications: { check: getPermissionsAsync, request: requestPermissionsAsync },
}

const ask = async (kind: PermissionKind, call: 'check' | 'request'): Promise<PermissionStatus> => {
  // An unknown API level counts as 0, so the library is then asked for: 33 returns here, 32 or
  // null goes on.
  if (kind === 'library' && (platformApiLevel ?? 0) >= PHOTO_PICKER_API_LEVEL) return 'granted'
  if (kind === 'camera' && !(await hasPlatformFeatureAsync('android.hardware.camera.any'))) return 'unavailable'
  const { granted, canAskAgain }: PermissionResponse = await calls[kind][call]()
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

export const permissions: Permissions = {
  check: (kind) => ask(kind, 'check'),
  request: (kind) => ask(kind, 'request'),
  openSettings: () =>
    Linking.openSettings().then(
      () => true,
      () => false,
    ),
}
