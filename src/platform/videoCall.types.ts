export type VideoCall = {
  /** Opens a call over the app. Done when it has ended; fails when it can't be held. */
  start: (callId: string, credential: string) => Promise<void>
}
