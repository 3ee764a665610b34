import { biometrics } from '@/platform/biometrics'
import { type BiometricPrompt, SENSOR_LOCKED } from '@/platform/biometrics.types'

/**
 * Binds this phone to a user of a remote-signing service and approves their signatures on it: the service knows the
 * phone by a key that never leaves it and is used only when its owner is there.
 *
 * A call fails with an error whose message is JSON: `error`, a code, and `errorMessage`, a name of
 * `VelunaSDKErrorAndroid`.
 */

type Setup = {
  userId: string
  deviceId: string
  /** The service, without a path. */
  baseUrl: string
}

/** The registration of the phone has to be renewed. */
export const REGISTRATION_LOST = '70001'
/** Nobody knows whether the service has taken what was sent. */
export const NO_ANSWER = '-1'
const SECONDS = 60

let setup: Setup | undefined

const failure = (errorMessage: string, error = '0') => new Error(JSON.stringify({ error, errorMessage }))

const ready = (userId = setup?.userId) => {
  if (!setup || setup.userId !== userId) throw failure('NOT_INITIALIZED_ERROR')
  return setup
}

const post = async (path: string, accessToken: string, body: object) => {
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), SECONDS * 1000)
  const reply = await fetch(ready().baseUrl.replace(/\/+$/, '') + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${accessToken}` },
    body: JSON.stringify(body),
    signal: limit.signal,
  })
    .catch(() => {
      throw failure('BAD_SERVER_RESPONSE', NO_ANSWER)
    })
    .finally(() => clearTimeout(timer))
  if (reply.ok) return
  const { error } = await reply.json().catch(() => ({}))
  // A page of something in between is no answer of the service.
  throw failure('BAD_SERVER_RESPONSE', reply.status === 401 ? '401' : String(error ?? NO_ANSWER))
}

const keyOf = ({ userId }: Setup) => `remoteSigning_${userId}`

/** The owner's signature under a text. */
const sign = async (text: string, prompt: BiometricPrompt) => {
  const answer = await biometrics.sign(text, prompt, keyOf(ready())).catch((error) => {
    const reason = String(error)
    if (reason.includes(SENSOR_LOCKED)) throw failure('BIOMETRIC_SENSOR_TEMPORARY_LOCKED')
    if (/Key not found|permanently invalidated/.test(reason)) throw failure('AUTHENTICATE_FAILURE', REGISTRATION_LOST)
    throw failure('SENSOR_FAILED')
  })
  if (!answer.success) throw failure('CANCELED')
  return answer.signature
}

export const velunaNativeSdk = {
  init: (values: Setup) => {
    setup = values
  },

  async registerDevice(accessToken: string, prompt: BiometricPrompt) {
    const { deviceId } = ready()
    const { publicKey } = await biometrics.createKeys(keyOf(ready())).catch(() => {
      throw failure('NO_ENROLLED')
    })
    const signature = await sign(publicKey, prompt)
    const body = { device_id: deviceId, public_key: publicKey, signature }
    await post('/device/register', accessToken, body)
  },

  /** Approves a pending request, as the service lists it, unless nobody wants it any more. */
  async requestSign(
    accessToken: string,
    item: { transaction_id: string; request: string },
    prompt: BiometricPrompt,
    wanted: AbortSignal,
  ) {
    const { deviceId } = ready()
    const signature = await sign(item.request, prompt)
    if (wanted.aborted) throw failure('CANCELED')
    await post('/device/approve', accessToken, { device_id: deviceId, transaction_id: item.transaction_id, signature })
  },

  /** By this the service lists the phone among the user's devices. */
  getDeviceID: async (userId: string) => ready(userId).deviceId,
}
