/**
 * The frame of the local service: hosts, tokens, the wire form of replies, and the controls for tests.
 *
 * A feature is a file that exports a function with its routes, and one line in `features.ts`:
 *
 *   export const greetings: Feature = ({ both, contract, internal }) => {
 *     both.get('/greeting/:id', ({ params, user, world }) => world.greetings.find(it => it.id === params.id))
 *     contract.post('/greeting', ({ body, user }) => {
 *       if (!body.text) refuse('0x00400', 'Vui lòng nhập lời chào.')
 *       …
 *     })
 *     contract.open.get('/greeting-of-the-day', () => 'Xin chào')
 *   }
 *
 * - `contract` and `internal` are the hosts of the two edition families, `both` registers on either. `open` routes need
 *   no token. Paths stand below "/quillon-web-api/api". The first route that fits answers, "/a/new" before "/a/:id".
 * - What a handler returns becomes the reply's `data`. `refuse(code, message)` ends it with a refusal (the codes "401"
 *   and "404" are HTTP statuses too), `file(…)` sends a file as it is. `body` is the parsed JSON, the text, or the
 *   fields of a form with its files.
 * - `world` holds all records (`world.ts`) and may be changed: the next calls see it. On the internal host its
 *   `contracts` are that host's own documents, so routes of `both` act on them. A session is good at the host that
 *   opened it.
 * - `pages` is for web pages on the first port, `remoteSigning` holds the two services that answer in plain JSON.
 *
 * Tests and tools steer it by the addresses below "/_sandbox", which are at the end of this file and in `main.ts`.
 *
 * Each service keeps its own world. Browser tests that run side by side start one each, on ports of their own.
 */
import type { HttpBindings } from '@hono/node-server'
import { type Context, Hono, type Next } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { cors } from 'hono/cors'
import { streamSSE } from 'hono/streaming'

import { features } from './features'
import { keepMessage } from './notifications'
import { type Account, freshWorld, internalWorld, type World } from './world'

const API = '/quillon-web-api/api'
const MAX_BODY = 30 * 1024 * 1024
const KEPT_CALLS = 1000

export type HostName = 'contract' | 'internal'
const HOSTS: string[] = ['contract', 'internal'] satisfies HostName[]
// Each handler knows the few fields that it reads.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Body = any
export type Env = { Bindings: HttpBindings; Variables: { body: Body; world: World; forced?: Forced } }
type Call = {
  /** The host that was called. */
  host: HostName
  params: Record<string, string>
  query: Record<string, string>
  body: Body
  header: (name: string) => string | undefined
  world: World
}
export type UserCall = Call & { user: Account }
type Routes<C> = Record<'get' | 'post', (path: string, handler: (call: C) => unknown) => void>
type Host = Routes<UserCall> & { open: Routes<Call> }
export type Feature = (hosts: {
  contract: Host
  internal: Host
  both: Host
  pages: Hono<Env>
  remoteSigning: Hono<Env>[]
}) => void

class Refusal extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message)
  }
}

/** A refusal is an ordinary answer, except with one of these codes. */
const HTTP_STATUS: Record<string, 401 | 404> = { 401: 401, 404: 404 }

export const refuse = (code: string, message: string): never => {
  throw new Refusal(code, message)
}

export const file = (content: Uint8Array, type: string, name: string) =>
  new Response(Buffer.from(content), {
    headers: {
      'Content-Type': type,
      'Content-Length': String(content.length),
      'Content-Disposition': `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
    },
  })

type Envelope = { success: boolean; code: string | null; message: string | null; data: string | null }

const granted = (data: unknown): Envelope => ({
  success: true,
  code: null,
  message: null,
  data: data === undefined || data === null ? null : JSON.stringify(data),
})

const refused = (code: string, message: string): Envelope => ({ success: false, code, message, data: null })

const SESSION_OVER = 'Phiên đăng nhập đã hết hạn. Vui lòng đăng nhập lại.'

/** A session belongs to the host that opened it. */
const isForeign = (host: string, token: string) => HOSTS.includes(token.split('.')[0]) && !token.startsWith(`${host}.`)

/** The envelope in Base64, with the caller's token, in Base64 too, slipped into the text. */
const wrap = (envelope: Envelope, token: string) => {
  const text = Buffer.from(JSON.stringify(envelope)).toString('base64')
  const middle = text.length >> 1
  return text.slice(0, middle) + Buffer.from(token).toString('base64') + text.slice(middle)
}

/** An answer that a test chose. */
type Forced = {
  /** The calls whose path and query contain this text … */
  path: string
  /** … and whose body has these values … */
  body?: Record<string, unknown>
  /** … and how many of them; 1 when left out. */
  times?: number
  /** With a code or a message the answer is a refusal, with `data` a success; the feature isn't asked. */
  code?: string
  message?: string
  data?: unknown
  /** The HTTP status; alone it comes with a refusal that names it. */
  status?: number
  /** The whole body as it is, without wrapping. */
  raw?: string
  /** The answer comes late; a file comes in pieces spread over this time. */
  delayMs?: number
  /** The answer waits for "/_sandbox/release"; half of a file comes before. */
  held?: boolean
  /** The line drops without an answer, or, with a share between 0 and 1, after that much of it. */
  drop?: boolean | number
}

const isAnswer = (forced: Forced) =>
  (['code', 'message', 'data', 'status', 'raw'] as const).some((key) => forced[key] !== undefined)

const isMeant = ({ path, body: wanted = {} }: Forced, url: string, body: Record<string, unknown> | null) =>
  decodeURI(url).includes(path) && Object.entries(wanted).every(([name, value]) => body?.[name] === value)

type RecordedCall = { host: string; method: string; path: string; query: object; headers: object; body: unknown }
export type PushMessage = Record<'userId' | 'contractId' | 'route' | 'title' | 'subtitle' | 'body', string>

const sleep = (ms: number) => new Promise((done) => setTimeout(done, ms))

const readBody = async (c: Context<Env>) => {
  const type = c.req.header('Content-Type') ?? ''
  if (type.startsWith('multipart/form-data') || type.startsWith('application/x-www-form-urlencoded'))
    return c.req.parseBody({ all: true })
  const text = await c.req.text()
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Forms with their files are told by name, type and size. */
const describeBody = (body: unknown) =>
  JSON.parse(
    JSON.stringify(body ?? null, (_, value) =>
      value instanceof File ? { name: value.name, type: value.type, size: value.size } : value,
    ),
  )

/** Sends a body in pieces, spread over a time, and may stop or drop the line on the way. */
const sendSlowly = async (
  c: Context<Env>,
  response: Response,
  { delayMs = 0, drop }: Forced,
  release: Promise<void>,
) => {
  const content = new Uint8Array(await response.arrayBuffer())
  const pieces = 20
  const last = typeof drop === 'number' ? Math.floor(pieces * drop) : pieces
  let piece = 0
  const stream = new ReadableStream<Uint8Array>({
    async pull(controller) {
      await (piece === pieces / 2 ? release : sleep(delayMs / pieces))
      if (piece === last) {
        if (last < pieces) c.env.outgoing.destroy()
        return controller.close()
      }
      const at = (n: number) => Math.floor((content.length * n) / pieces)
      controller.enqueue(content.slice(at(piece), at(piece + 1)))
      piece++
    },
  })
  const headers = new Headers(response.headers)
  headers.set('Content-Length', String(content.length))
  return new Response(stream, { status: response.status, headers })
}

/**
 * The controls tell what users have typed. Any page in a browser on this machine could ask for that, also by a name of
 * its own for this address: only the app's pages get an answer, and tools, which say nothing of where they come from.
 */
const forOwnPages = async (c: Context<Env>, next: Next) => {
  const { hostname, origin } = new URL(c.req.url)
  const from = c.req.header('Origin') ?? origin
  // With hot reload the bundler serves the pages.
  const isOfBundler = from === process.env.APP_ORIGIN
  const isOwn = from === origin && ['same-origin', 'none'].includes(c.req.header('Sec-Fetch-Site') ?? 'none')
  const isHere = ['localhost', '127.0.0.1'].includes(hostname)
  return isHere && (isOwn || isOfBundler) ? next() : c.text("Only for the app's pages", 403)
}

export const createService = () => {
  let world = freshWorld()
  let forced: (Forced & { times: number })[] = []
  let calls: RecordedCall[] = []
  const pushListeners = new Set<(message: PushMessage) => void>()
  let held: (() => void)[] = []
  /** A sign-in to one host may still carry the token of the other one. */
  const openPaths = new Set<string>()
  const letGo = () => {
    held.forEach((release) => release())
    held = []
  }

  /** What every host does with a call: take it in, record it, and apply the outcome that a test chose. */
  const newHost = (name: string) => {
    const host = new Hono<Env>({ strict: false })
    host.use(cors({ origin: '*', maxAge: 3600, exposeHeaders: ['Content-Length', 'Content-Disposition'] }))
    host.use(bodyLimit({ maxSize: MAX_BODY }))
    host.use((c, next) => {
      c.set('world', world)
      return next()
    })
    return { host, takeIn: takeIn(name) }
  }

  const takeIn = (host: string) => async (c: Context<Env>, next: () => Promise<void>) => {
    const body = await readBody(c)
    c.set('body', body)
    const { method, path, url } = c.req
    calls.push({ host, method, path, query: c.req.query(), headers: c.req.header(), body: describeBody(body) })
    calls = calls.slice(-KEPT_CALLS)

    // No test's answer covers a call that went to the wrong host.
    if (isForeign(host, tokenOf(c)) && !openPaths.has(path))
      return c.text(wrap(refused('401', SESSION_OVER), tokenOf(c)), 401)

    const match = forced.find((it) => it.times > 0 && isMeant(it, url, body))
    if (!match) return next()
    match.times--
    c.set('forced', match)
    const release = match.held ? new Promise<void>((go) => held.push(go)) : Promise.resolve()
    const pause = () => Promise.all([release, sleep(match.delayMs ?? 0)])
    if (match.drop === true) {
      await pause()
      c.env.outgoing.destroy()
      return c.body(null)
    }
    if (isAnswer(match)) c.res = forcedAnswer(c, match)
    else await next()
    const spread = match.drop || c.res.headers.has('Content-Disposition')
    if (spread) c.res = await sendSlowly(c, c.res, match, release)
    else await pause()
  }

  const forcedAnswer = (c: Context<Env>, { status = 200, code, message, data, raw }: Forced) => {
    if (raw !== undefined) return new Response(raw, { status })
    const isRefusal = code !== undefined || message !== undefined || data === undefined
    const envelope = isRefusal ? refused(code ?? String(status), message ?? `Lỗi ${status}`) : granted(data)
    return new Response(wrap(envelope, tokenOf(c)), { status })
  }

  const tokenOf = (c: Context<Env>) => (c.req.header('Authorization') ?? '').replace(/^Bearer */, '')

  const answer = async (c: Context<Env>, work: () => unknown) => {
    const reply = (envelope: Envelope, status: 200 | 401 | 404 | 500 = 200) =>
      c.text(wrap(envelope, tokenOf(c)), status)
    try {
      const result = await work()
      return result instanceof Response ? result : reply(granted(result))
    } catch (error) {
      if (error instanceof Refusal) return reply(refused(error.code, error.message), HTTP_STATUS[error.code])
      console.error(c.req.method, c.req.path, error)
      return reply(refused('500', 'Hệ thống đang bận. Quý khách vui lòng thử lại sau.'), 500)
    }
  }

  const callOf = (c: Context<Env>, host: HostName): Call => ({
    host,
    params: c.req.param(),
    query: c.req.query(),
    body: c.get('body'),
    header: (name) => c.req.header(name),
    world: host === 'internal' ? internalWorld(world) : world,
  })

  const userOf = (c: Context<Env>) => world.accountOfToken(tokenOf(c)) ?? refuse('401', SESSION_OVER)

  const opened = (path: string) => {
    openPaths.add(API + path)
    return API + path
  }

  const newApiHost = (name: HostName) => {
    const { host, takeIn } = newHost(name)
    host.use(`${API}/*`, takeIn)
    const routes: Host = {
      get: (path, handler) =>
        host.get(API + path, (c) => answer(c, () => handler({ ...callOf(c, name), user: userOf(c) }))),
      post: (path, handler) =>
        host.post(API + path, (c) => answer(c, () => handler({ ...callOf(c, name), user: userOf(c) }))),
      open: {
        get: (path, handler) => host.get(opened(path), (c) => answer(c, () => handler(callOf(c, name)))),
        post: (path, handler) => host.post(opened(path), (c) => answer(c, () => handler(callOf(c, name)))),
      },
    }
    return { host, routes }
  }

  const contract = newApiHost('contract')
  const internal = newApiHost('internal')
  const onBoth = <C>(one: Routes<C>, other: Routes<C>): Routes<C> => ({
    get: (path, handler) => [one, other].forEach((it) => it.get(path, handler)),
    post: (path, handler) => [one, other].forEach((it) => it.post(path, handler)),
  })
  const both = {
    ...onBoth(contract.routes, internal.routes),
    open: onBoth(contract.routes.open, internal.routes.open),
  }
  const remoteSigning = ['veluna', 'tamiro'].map((name) => {
    const { host, takeIn } = newHost(name)
    return host.use(takeIn)
  })

  contract.host.use('/_sandbox/*', forOwnPages)
  for (const feature of features)
    feature({ contract: contract.routes, internal: internal.routes, both, pages: contract.host, remoteSigning })

  for (const { host } of [contract, internal])
    host.all(`${API}/*`, (c) => {
      console.warn(`Not served here: ${c.req.method} ${c.req.path}`)
      return c.text(wrap(refused('404', 'Chức năng này chưa có ở dịch vụ cục bộ.'), tokenOf(c)), 404)
    })

  contract.host.route(
    '/_sandbox',
    new Hono<Env>()
      .post('/next', async (c) => {
        const wanted: Forced = await c.req.json()
        forced.push({ ...wanted, times: wanted.times ?? 1 })
        return c.body(null, 204)
      })
      .post('/release', (c) => {
        letGo()
        return c.body(null, 204)
      })
      .get('/calls', (c) => c.json(calls))
      .post('/push', async (c) => {
        const message: PushMessage = await c.req.json()
        keepMessage(world, message)
        keepMessage(internalWorld(world), message)
        pushListeners.forEach((tell) => tell(message))
        return c.json({ pages: pushListeners.size })
      })
      .get('/push-stream', (c) =>
        streamSSE(c, async (stream) => {
          const tell = (message: PushMessage) => void stream.writeSSE({ data: JSON.stringify(message) })
          pushListeners.add(tell)
          // The browser takes the line for open once something has come.
          await stream.write(':\n\n')
          await new Promise<void>((closed) => stream.onAbort(closed))
          pushListeners.delete(tell)
        }),
      )
      .post('/reset', (c) => {
        world = freshWorld()
        forced = []
        calls = []
        letGo()
        return c.body(null, 204)
      })
      .post('/revoke', async (c) => {
        const { userName } = await c.req.json().catch(() => ({ userName: undefined }))
        world.endSessions(userName)
        return c.body(null, 204)
      }),
  )

  return { contract: contract.host, internal: internal.host, remoteSigning }
}
