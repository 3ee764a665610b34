export type Links = {
  /** Leaves an address to the app that knows it; false when there is none. */
  openUrl: (url: string) => Promise<boolean>
  dial: (phone: string) => Promise<boolean>
}
