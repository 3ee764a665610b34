/*
 * Plays the part of push messages in a browser, sorting each incoming message by the state of the
 * app. In the foreground it goes to the listeners; otherwise one with a notification is shown, and
 * one of data alone goes to the background handler. Opening a shown notification calls the opened
 * listeners or, for a launch, reloads the page with the message kept for `getLaunchMessage`. The
 * first `onMessage` makes the connection, so nothing arrives before it.
 */
import { showNotification } from '@/platform/notificationShade.web'
import { permissions } from '@/platform/permissions'
import type { Push, PushData, PushListener, PushMessage } from '@/platform/push.types'

type AppState = 'foreground' | 'background' | 'launch'

const LAUNCH_MESSAGE = 'launchMessage'

const foregroundListeners = new Set<PushListener>()
const openedListeners = new Set<PushListener>()
let backgroundHandler: ((message: PushMessage) => Promise<void>) | undefined

const add = (listeners: Set<PushListener>, listener: PushListener) => {
  // A set holds the same function once, so registering it twice still means one call per message.
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

const open = (message: PushMessage, state: AppState) => {
  if (state !== 'launch') return openedListeners.forEach((listener) => listener(message))
  // Session storage outlives the reload, while the listeners and other module state do not, so the
  // message must be written first.
  sessionStorage.setItem(LAUNCH_MESSAGE, JSON.stringify(message))
  location.reload()
}

const receive = (message: PushMessage, state: AppState) => {
  if (state === 'foreground') return foregroundListeners.forEach((listener) => listener(message))
  if (!message.notification) return backgroundHandler?.(message)
  const { title = '', body = '' } = message.notification
  showNotification({ title, body, onOpen: () => open(message, state) })
}

/** The local service sends the data part alone; a test can also send a whole message. */
const toMessage = (sent: PushMessage | PushData): PushMessage => {
  // Values of plain data are strings, so an object under `data` marks a whole message.
  if (typeof sent.data === 'object') return sent as PushMessage
  const data = sent as PushData
  return { notification: { title: data.title, body: data.body }, data }
}

/**
 * Only the origin is kept; a path in the setting is dropped.
 */
const serviceOrigin = () => new URL(process.env.EXPO_PUBLIC_CONTRACT_API || location.origin).origin

let connected = false

/** Messages come from the local service, or from a test by the event `parvela:push`. */
const connect = () => {
  // Each further `onMessage` comes through here too, and a second stream would deliver every
  // message twice.
  if (connected) return
  connected = true
  new EventSource(`${serviceOrigin()}/_sandbox/push-stream`).onmessage = ({ data }) =>
    receive(toMessage(JSON.parse(data)), document.visibilityState === 'visible' ? 'foreground' : 'background')
  window.addEventListener('parvela:push', (event) => {
    const { message, state } = (event as CustomEvent<{ message: PushMessage | PushData; state: AppState }>).detail
    receive(toMessage(message), state)
  })
}

export const push: Push = {
  hasPermission: async () => (await permissions.check('notifications')) === 'granted',
  requestPermission: async () => (await permissions.request('notifications')) === 'granted',
  getToken: async () => 'browser',
  onTokenRefresh: () => () => undefined,

  onMessage(listener) {
    connect()
    return add(foregroundListeners, listener)
  },

  onOpened: (listener) => add(openedListeners, listener),

  async getLaunchMessage() {
    const message = sessionStorage.getItem(LAUNCH_MESSAGE)
    // Without this, another reload would hand over the same message again.
    sessionStorage.removeItem(LAUNCH_MESSAGE)
    return message && JSON.parse(message)
  },

  setBackgroundHandler(handler) {
    backgroundHandler = handler
  },
}
