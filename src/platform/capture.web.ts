/*
 * Renders the view's DOM element as a PNG with three pixels to a point, and fails when the view
 * isn't mounted.
 */
import type { Capture } from '@/platform/capture.types'

const PIXELS_PER_POINT = 3

export const capture: Capture = async ({ current }) => {
  if (!current) throw new Error('There is no view to draw')
  // Few visits draw a signature.
  const { toPng } = await import('html-to-image')
  const address = await toPng(current as unknown as HTMLElement, { pixelRatio: PIXELS_PER_POINT })
  // Cuts off the head of the data URL: `data:image/png;base64,iVBO` becomes `iVBO`.
  return address.slice(address.indexOf(',') + 1)
}
