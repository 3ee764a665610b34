export type Links = {
  /** Leaves an address to the app that knows it; false when there is none. */
  openUrl: (url: string) => Promise<boolean>
  dial: (phone: string) => Promise<boolean>
  /** The address that started the app; it is handed over once. */
  getLaunchLink: () => Promise<string | null>
  /** An address that arrives while the app runs. */
  onLink: (listener: (url: string) => void) => () => void
}
