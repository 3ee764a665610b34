/*
 * Plays the phone's sensor in a browser: an alert stands for the prompt, while the RSA keys are
 * real ones from Web Crypto, kept in an indexed store. Signing looks up the key, then asks for the
 * owner, then signs. `lockedUntil` ties the methods together: misses while signing set it,
 * `availability` reports it, and a confirmed owner clears it.
 */
import { openAlert } from '@/platform/alert.web'
import { toBase64 } from '@/platform/base64'
import { type BiometricPrompt, type Biometrics, SENSOR_LOCKED } from '@/platform/biometrics.types'
import { indexedStore } from '@/platform/indexedStore'

const SIGN_IN_KEY = 'biometrics'
const ALGORITHM = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }
const keys = indexedStore<CryptoKey>('parvela-keys')

const TRIES = 5
const LOCKED_FOR = 30_000
const PATIENCE = 60_000
/**
 * Held in memory alone, so loading the page again ends the lock.
 */
let lockedUntil = 0
const isLocked = () => Date.now() < lockedUntil

type Touch = 'known' | 'unknown' | 'none'

/** Stands for the sensor: "OK" is a known finger. */
const touch = ({ title, cancelText, passcodeText }: BiometricPrompt, message = '', canMiss = false) =>
  new Promise<Touch>((resolve) => {
    const button = (text: string, result: Touch) => ({ text, onPress: () => end(result) })
    const close = openAlert(title, message, [
      button(cancelText, 'none'),
      ...(passcodeText ? [button(passcodeText, 'known')] : []),
      ...(canMiss ? [button('Ngón tay khác', 'unknown')] : []),
      button('OK', 'known'),
    ])
    const timer = setTimeout(() => {
      close()
      end('none')
    }, PATIENCE)
    const end = (result: Touch) => {
      clearTimeout(timer)
      resolve(result)
    }
  })

/** Tells whether the owner has come; after too many others the sensor rests. */
const findOwner = async (prompt: BiometricPrompt) => {
  // A lock that is already on skips the loop, so the failure comes without a prompt.
  for (let misses = 0; misses < TRIES && !isLocked(); misses++) {
    const found = await touch(prompt, misses ? 'Không nhận ra vân tay' : '', true)
    if (found !== 'unknown') return found === 'known'
    // On the fifth miss `misses` is 4: the lock starts, the loop ends, and that same call fails as
    // locked.
    if (misses === TRIES - 1) lockedUntil = Date.now() + LOCKED_FOR
  }
  throw new Error(SENSOR_LOCKED)
}

export const biometrics: Biometrics = {
  availability: async () => ({
    available: 'subtle' in crypto && !isLocked(),
    type: 'Biometrics',
    error: isLocked() ? SENSOR_LOCKED : undefined,
    hasPasscode: true,
  }),

  /** The passcode helps when the sensor rests, and wakes it. */
  async confirmOwner(prompt) {
    const isOwner = (await touch(prompt)) === 'known'
    if (isOwner) lockedUntil = 0
    return isOwner
  },

  async createKeys(name = SIGN_IN_KEY) {
    const size = { modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) }
    // `false` keeps the private key from being exported: it can be stored and used, but not read
    // out. The public key can be exported regardless.
    const { publicKey, privateKey } = await crypto.subtle.generateKey({ ...ALGORITHM, ...size }, false, ['sign'])
    await keys.set(name, privateKey)
    return { publicKey: toBase64(await crypto.subtle.exportKey('spki', publicKey)) }
  },

  async deleteKeys() {
    await keys.remove(SIGN_IN_KEY)
  },

  async sign(payload, prompt, name = SIGN_IN_KEY) {
    const key = await keys.get(name)
    // Checked before the prompt, so nobody is asked for a finger when there is nothing to sign
    // with.
    if (!key) throw new Error('Key not found: error item not found')
    if (!(await findOwner(prompt))) return { success: false }
    const signature = await crypto.subtle.sign(ALGORITHM, key, new TextEncoder().encode(payload))
    return { success: true, signature: toBase64(signature) }
  },
}
