import { showAlert } from '@/platform/alert'
import { toBase64 } from '@/platform/base64'
import type { BiometricPrompt, Biometrics } from '@/platform/biometrics.types'
import { indexedStore } from '@/platform/indexedStore'

const SIGNING_KEY = 'biometrics'
const ALGORITHM = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }
const keys = indexedStore<CryptoKey>('parvela-keys')

/** Stands for the sensor: "OK" is a known finger. */
const touchSensor = ({ title, cancelText }: BiometricPrompt) =>
  new Promise<boolean>((resolve) =>
    showAlert(title, '', [
      { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
      { text: 'OK', onPress: () => resolve(true) },
    ]),
  )

export const biometrics: Biometrics = {
  availability: async () => ({ available: 'subtle' in crypto, type: 'Biometrics', hasPasscode: true }),

  confirmOwner: touchSensor,

  async createKeys() {
    const size = { modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) }
    const { publicKey, privateKey } = await crypto.subtle.generateKey({ ...ALGORITHM, ...size }, false, ['sign'])
    await keys.set(SIGNING_KEY, privateKey)
    return { publicKey: toBase64(await crypto.subtle.exportKey('spki', publicKey)) }
  },

  async deleteKeys() {
    await keys.remove(SIGNING_KEY)
  },

  async sign(payload, prompt) {
    const key = await keys.get(SIGNING_KEY)
    if (!key) throw new Error('Key not found: error item not found')
    if (!(await touchSensor(prompt))) return { success: false }
    const signature = await crypto.subtle.sign(ALGORITHM, key, new TextEncoder().encode(payload))
    return { success: true, signature: toBase64(signature) }
  },
}
