/*
 * Answers as the signing services and takes the phone's approvals, keeping tokens and devices in
 * the call's world. A client gets an app token, trades a one-time code for user tokens, registers
 * a device key, and then lists, approves or deletes what is pending. The waiting signatures are
 * read from the same world and are told of an approval through `onApproval`. Handlers and their
 * helpers end a call by throwing through `fail`, which `onError` turns into the JSON error.
 */
import { randomUUID, verify } from 'node:crypto'
import type { Context } from 'hono'

import type { Env, Feature } from './service'
import { OTP } from './signIn'
import type { World } from './world'

/** The two remote-signing services: plain JSON, tokens that expire soon, and phones that approve what is signed. */

const API = '/oxss/service/ras/v1'
const APP_TOKEN_FOR = 5 * 60_000
const USER_TOKEN_FOR = 60_000

class Failure extends Error {
  constructor(
    readonly code: string,
    readonly description: string,
    readonly status: 400 | 401 | 404 = 400,
  ) {
    super(description)
  }
}

/**
 * Returns `never`, so it can stand after `??` and the found value keeps its type without
 * `undefined`.
 */
const fail = (...failure: ConstructorParameters<typeof Failure>): never => {
  throw new Failure(...failure)
}

/**
 * Without a `userId` this makes an app token, good for 5 minutes; with one, a user token, good for
 * 60 seconds.
 */
const newToken = ({ remoteSigning }: World, userId?: string) => {
  const token = randomUUID()
  remoteSigning.tokens.set(token, { userId, validUntil: Date.now() + (userId ? USER_TOKEN_FOR : APP_TOKEN_FOR) })
  return token
}

const newUserTokens = (world: World, userId: string) => {
  const refreshToken = randomUUID()
  world.remoteSigning.refreshTokens.set(refreshToken, userId)
  return { access_token: newToken(world, userId), refresh_token: refreshToken }
}

/**
 * Missing, unknown and expired tokens all get the same 58038 with 401. App tokens pass here too;
 * routes that need a user go through `userOf`.
 */
const caller = (c: Context<Env>) => {
  const token = c.req.header('Authorization')?.replace('Bearer ', '') ?? ''
  const found = c.var.world.remoteSigning.tokens.get(token)
  return found && found.validUntil > Date.now() ? found : fail('58038', 'Access token đã hết hạn', 401)
}

/** The user whose own token the call carries. */
const userOf = (c: Context<Env>) => caller(c).userId ?? fail('58038', 'Access token không hợp lệ', 401)

/**
 * The part before the underscore has to be a whole user name: `contract_0123456789` fits
 * `contract`, but not `contr`. A missing id fits no account and ends in 59009.
 */
const accountOf = (world: World, userId = '') =>
  world.accounts.find(({ userName }) => userId.startsWith(`${userName}_`)) ?? fail('59009', 'Không tìm thấy người dùng')

/**
 * For a user without devices the array is new and not in the map, so changes have to be written
 * back with `set`.
 */
const devicesOf = ({ remoteSigning }: World, userId: string) => remoteSigning.devices.get(userId) ?? []

const base64 = (text: string) => Buffer.from(text).toString('base64')

/** Signatures that wait for the user's approval, as the phone gets to see them. */
const pending = (world: World, userId: string) => {
  // `userId` is the id at the signing service, while a signing holds the id of the app's account,
  // hence this step between them.
  const account = accountOf(world, userId)
  return [...world.signings]
    .filter(([, it]) => it.userId === account.userId && it.isWaiting)
    .map(([code, signing]) => {
      const xml = `<?xml version="1.0"?><SignRequest><DisplayText>${base64(code)}</DisplayText></SignRequest>`
      return { transaction_id: `${signing.contractId}-${code.slice(0, 8)}`, request: base64(xml), code, signing }
    })
}

/**
 * Searches only the user's own waiting signatures, so another user's request, an approved one and
 * a deleted one all give the same 404.
 */
const findPending = (world: World, userId: string, transactionId: string) =>
  pending(world, userId).find((it) => it.transaction_id === transactionId) ??
  fail('59013', 'Yêu cầu ký không còn hiệu lực', 404)

const isSignedBy = (publicKey: string, text: string, signature: string) => {
  const key = { key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' } as const
  return verify('sha256', Buffer.from(text), key, Buffer.from(signature, 'base64'))
}

const grant = (world: World, body: Record<string, string>) => {
  if (body.grant_type === 'client_credentials') return { access_token: newToken(world) }
  const userId = world.remoteSigning.refreshTokens.get(body.refresh_token) ?? fail('58039', 'Refresh token đã hết hạn')
  // A refresh token works once: it goes before the new pair is made, and a second use gets 58039.
  world.remoteSigning.refreshTokens.delete(body.refresh_token)
  return newUserTokens(world, userId)
}

export const remoteSigning: Feature = ({ both, remoteSigning: hosts }) => {
  both.get('/digital-certificate/cloud-ca-info/:id', () => ({ clientId: 'minhan-mobile', clientSecret: 'sandbox' }))

  for (const host of hosts) {
    host.onError((error, c) => {
      if (error instanceof Failure)
        return c.json({ error: error.code, error_description: error.description }, error.status)
      console.error(c.req.method, c.req.path, error)
      return c.json({ error: '50000', error_description: 'Lỗi hệ thống' }, 500)
    })

    host.post(`${API}/authenticate`, (c) => c.json(grant(c.var.world, c.var.body)))

    host.post(`${API}/user/enrol`, (c) => {
      caller(c)
      const { phone } = accountOf(c.var.world, c.var.body.user_id)
      // Hides the four digits before the last three: `0912345678` becomes `091****678`.
      return c.json({
        auth_type: 'OTP',
        otp_info: [{ otp_type: 'SMS_OTP', sent_to: phone.replace(/\d{4}(?=...$)/, '****') }],
      })
    })

    host.post(`${API}/authentication/otp/verify`, (c) => {
      // An app token is enough, since the user's own token is only given out below, once the code
      // is right.
      caller(c)
      const { user_id: userId, otp_info: otps } = c.var.body
      accountOf(c.var.world, userId)
      if (otps[0].otp !== OTP) fail('59080', 'Mã OTP không đúng hoặc đã hết hạn')
      return c.json(newUserTokens(c.var.world, userId))
    })

    host.get(`${API}/authorization/devices`, (c) => {
      caller(c)
      const userId = c.req.query('user_id') ?? ''
      accountOf(c.var.world, userId)
      return c.json(devicesOf(c.var.world, userId).map(({ device_id }) => ({ device_id })))
    })

    host.delete(`${API}/authorization/devices/:id`, (c) => {
      const userId = userOf(c)
      const others = devicesOf(c.var.world, userId).filter((it) => it.device_id !== c.req.param('id'))
      c.var.world.remoteSigning.devices.set(userId, others)
      return c.body(null, 204)
    })

    host.get(`${API}/authorization/request/list`, (c) =>
      c.json(pending(c.var.world, userOf(c)).map(({ transaction_id, request }) => ({ transaction_id, request }))),
    )

    host.delete(`${API}/authorization/request/:id`, (c) => {
      // `signings` is keyed by the full code, of which the transaction id holds only the first
      // eight characters. An approved signing is no longer pending, so it can't be called back.
      c.var.world.signings.delete(findPending(c.var.world, userOf(c), c.req.param('id')).code)
      return c.body(null, 204)
    })

    // What the app's component on the phone calls.

    host.post('/device/register', (c) => {
      const userId = userOf(c)
      const { device_id, public_key: publicKey, signature } = c.var.body
      // The phone signs the text of its own public key, which shows that it holds the private key
      // as well.
      if (!isSignedBy(publicKey, publicKey, signature)) fail('59011', 'Khoá của thiết bị không hợp lệ')
      const devices = devicesOf(c.var.world, userId)
      if (devices.some((it) => it.device_id === device_id)) fail('70001', 'Thiết bị đã được đăng ký')
      c.var.world.remoteSigning.devices.set(userId, [...devices, { device_id, publicKey }])
      return c.body(null, 204)
    })

    host.post('/device/approve', (c) => {
      const userId = userOf(c)
      const { device_id, transaction_id, signature } = c.var.body
      const device =
        devicesOf(c.var.world, userId).find((it) => it.device_id === device_id) ??
        fail('59012', 'Thiết bị chưa được đăng ký')
      const { request, signing } = findPending(c.var.world, userId, transaction_id)
      // The signature covers the Base64 text of `request` just as the list gave it, not the
      // decoded XML. A wrong one leaves the signing pending.
      if (!isSignedBy(device.publicKey, request, signature)) fail('59011', 'Chữ ký của thiết bị không hợp lệ')
      // The flags change before the callback runs, so it finds the signing approved. From here on
      // a second approval gets 59013.
      Object.assign(signing, { isWaiting: false, wasApproved: true })
      signing.onApproval?.()
      return c.body(null, 204)
    })
  }
}
