import {
  authenticateWithOptions,
  createKeys,
  deleteKeys,
  isSensorAvailable,
  signWithOptions,
} from '@sbaiahmed1/react-native-biometrics'
import { type Biometrics, SENSOR_LOCKED } from '@/platform/biometrics.types'
import { device } from '@/platform/device'

/** From here on the phone's passcode can stand in for a finger when a key is used. */
const PASSCODE_KEY_LEVEL = 30

/** Ends of a prompt that are the user's choice or none at all, rather than a failure. */
const CANCELLED = ['USER_CANCELED', 'SYSTEM_CANCELED', 'BIOMETRIC_TIMEOUT']

const SENSOR_ERRORS: Record<string, string> = {
  BiometricErrorNoneEnrolled: 'BIOMETRIC_ERROR_NONE_ENROLLED',
  BiometricErrorHwUnavailable: 'BIOMETRIC_ERROR_HW_UNAVAILABLE',
}

const signingFailure = (code = '', text = '') => {
  if (code.startsWith('BIOMETRIC_LOCKOUT')) return SENSOR_LOCKED
  if (code === 'KEY_NOT_FOUND') return 'Key not found: error item not found'
  if (/permanently invalidated/i.test(text)) return 'Error generating signature: Key permanently invalidated'
  return text
}

export const biometrics: Biometrics = {
  async availability() {
    const {
      available,
      biometryType: type,
      error,
      errorCode = '',
      isDeviceSecure,
      fallbackUsed,
    } = await isSensorAvailable()
    const hasPasscode = !!isDeviceSecure
    // A face that a picture might pass for opens the phone, but no key.
    if (fallbackUsed) return { available: false, error: SENSOR_ERRORS.BiometricErrorNoneEnrolled, hasPasscode }
    return { available, type, error: SENSOR_ERRORS[errorCode] ?? error, hasPasscode }
  },

  confirmOwner: ({ title, cancelText, passcodeText }) =>
    authenticateWithOptions({
      title,
      subtitle: '',
      cancelLabel: cancelText,
      fallbackLabel: passcodeText,
      allowDeviceCredentials: true,
    }).then(
      ({ success }) => success,
      () => false,
    ),

  createKeys: (name) =>
    createKeys(name, 'rsa2048', undefined, !!name && device.apiLevel >= PASSCODE_KEY_LEVEL).catch(() => {
      throw new Error('Error generating public private keys')
    }),

  async deleteKeys() {
    await deleteKeys()
  },

  async sign(payload, { title, cancelText }, name) {
    const answer = await signWithOptions({
      keyAlias: name,
      data: payload,
      promptTitle: title,
      promptSubtitle: '',
      cancelButtonText: cancelText,
    })
    if (answer.success && answer.signature) return { success: true, signature: answer.signature }
    if (CANCELLED.includes(answer.errorCode ?? '')) return { success: false }
    throw new Error(signingFailure(answer.errorCode, answer.error))
  },
}
