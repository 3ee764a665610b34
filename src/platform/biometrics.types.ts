export type BiometricPrompt = {
  title: string
  cancelText: string
  /** Names the way round the sensor, where the system leaves its name to the app. */
  passcodeText?: string
}

/** In the failure of whatever needs the sensor after too many wrong tries. */
export const SENSOR_LOCKED = 'Biometry is locked out.'

export type Biometrics = {
  /**
   * Whether a sensor can be used that is safe enough to guard a key. `error` says why not; it is
   * "BIOMETRIC_ERROR_NONE_ENROLLED" when the user has registered neither finger nor face for it. `hasPasscode` tells
   * whether `confirmOwner` has anything to ask for.
   */
  availability: () => Promise<{ available: boolean; type?: string; error?: string; hasPasscode: boolean }>
  /** The finger, face or passcode of the phone's owner. */
  confirmOwner: (prompt: BiometricPrompt) => Promise<boolean>
  /**
   * A new key pair in place of the last one of that name; without a name, the one for the sign-in, which takes no
   * passcode. The public key is Base64 of its SPKI form. Fails with "Error generating public private keys".
   */
  createKeys: (name?: string) => Promise<{ publicKey: string }>
  deleteKeys: () => Promise<void>
  /**
   * Signs a text with RSA and SHA-256 once the sensor knows the user; no success when they cancel or don't come. Fails
   * with "Key not found: error item not found", with "Error generating signature: Key permanently invalidated" after a
   * change of the registered fingers or faces, with `SENSOR_LOCKED`, or with what the phone says.
   */
  sign: (
    payload: string,
    prompt: BiometricPrompt,
    name?: string,
  ) => Promise<{ success: true; signature: string } | { success: false }>
}
