/** A short notice of the system: no host in the view tree, no result. */
export type NativeToastModule = {
  SHORT: number
  LONG: number
  TOP: number
  CENTER: number
  BOTTOM: number
  show: (text: string) => void
  showWithGravity: (text: string, duration: number, placement: number) => void
}
