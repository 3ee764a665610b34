import { VelunaSDKErrorAndroid } from '@/core/constants'
import { say } from '@/stores/signing/remote/service'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const E = VelunaSDKErrorAndroid

/** What the user can do something about; everything else is a lost connection to them. */
const WORDS: Record<string, string> = {
  [E.CANCELED]: 'sdkError.authenticationFailed',
  [E.SENSOR_FAILED]: 'sdkError.authenticationFailed',
  [E.TIMEOUT]: 'sdkError.authenticationFailed',
  [E.AUTHENTICATION_FAILED]: 'sdkError.authenticationFailed',
  [E.HARDWARE_NON_SUPPORT]: 'sdkError.notEnrolled',
  [E.NO_ENROLLED]: 'sdkError.notEnrolled',
  [E.BIOMETRIC_SENSOR_TEMPORARY_LOCKED]: 'sdkError.lockOut',
  [E.BIOMETRIC_SENSOR_PERMANENTLY_LOCKED]: 'sdkError.lockOut',
  [E.NO_BIOMETRICS_REGISTERED]: 'sdkError.notPermission',
  [E.MISSING_PERMISSIONS_ERROR]: 'sdkError.notPermission',
}

const IN_SETTINGS = ['sdkError.notEnrolled', 'sdkError.notPermission']

type Failure = { error?: string; errorMessage?: string }

/** The component on the phone says in JSON what has failed. */
export const phoneFailureOf = (error: unknown): Failure => {
  try {
    return JSON.parse((error as Error).message)
  } catch {
    return {}
  }
}

/** The same for the user, who may have to go to the phone's settings. */
export const tellPhoneFailure = (store: ViewFile_Store, { errorMessage = '' }: Failure) => {
  const key = WORDS[errorMessage] ?? 'sdkError.velunaConnectionFailed'
  if (IN_SETTINGS.includes(key)) store.set({ isOpenAppSetting: true })
  return say(store, key)
}
