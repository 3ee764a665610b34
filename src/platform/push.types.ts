export type PushData = Record<string, string>

export type PushMessage = {
  /** What the system shows by itself; missing in a message that carries data alone. */
  notification?: { title?: string; body?: string }
  data?: PushData
}

export type PushListener = (message: PushMessage) => void

export type Push = {
  hasPermission: () => Promise<boolean>
  requestPermission: () => Promise<boolean>
  /** The address of this phone for the service that sends the messages. */
  getToken: () => Promise<string>
  onTokenRefresh: (listener: (token: string) => void) => () => void
  /** A message that arrives while the app is in front. */
  onMessage: (listener: PushListener) => () => void
  /** The user tapped a message's notification while the app was in the background. */
  onOpened: (listener: PushListener) => () => void
  /** The message whose notification started the app; it is handed over once. */
  getLaunchMessage: () => Promise<PushMessage | null>
  /** Runs for messages that arrive while the app is not in front, also without any screen. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void
}
