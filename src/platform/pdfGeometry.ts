export type Point = { x: number; y: number }
export type Size = { width: number; height: number }

/** How a page lies in its view: the scale, and the way of its centre from the view's centre. */
export type Zoom = Point & { scale: number }

export const FITTED: Zoom = { scale: 1, x: 0, y: 0 }

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value))

/** The largest size of a page's shape that fits into the view. */
export const fit = (page: Size, view: Size): Size => {
  const scale = Math.min(view.width / page.width, view.height / page.height)
  return { width: page.width * scale, height: page.height * scale }
}

/** Keeps the page's edges from coming inside the view while the page is larger. */
export const inBounds = ({ scale, x, y }: Zoom, page: Size, view: Size): Zoom => ({
  scale,
  x: clamp(x, Math.max(0, (page.width * scale - view.width) / 2)),
  y: clamp(y, Math.max(0, (page.height * scale - view.height) / 2)),
})

/** Changes the scale and leaves what lies under `focus` (counted from the view's centre) where it is. */
export const zoomAt = (zoom: Zoom, scale: number, focus: Point): Zoom => ({
  scale,
  x: focus.x - ((focus.x - zoom.x) * scale) / zoom.scale,
  y: focus.y - ((focus.y - zoom.y) * scale) / zoom.scale,
})

/** Pages to turn after a drag: a fifth of the view, or a quick flick. */
export const pagesToTurn = (drag: number, length: number, milliseconds: number) => {
  const flick = Math.abs(drag) > 24 && milliseconds < 250
  return flick || Math.abs(drag) > length / 5 ? -Math.sign(drag) : 0
}
