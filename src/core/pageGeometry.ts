import { fit, type Point, type Size } from '@/platform/pdfGeometry'

/**
 * Places on a page of a contract are counted on this one, from its top left corner, whatever size the page really has.
 */
export const PAGE: Size = { width: 793.92, height: 1122.24 }

/** A signature's box, as the service is told of it. */
export const SIGNATURE_BOX: Size = { width: 300, height: 136 }

/** The same box as it is drawn, and as it has to fit on its page. */
export const DRAWN_BOX: Size = { width: 300, height: 136.6 }

/** The page as a view shows it: whole and in the middle. This and all below is in the view's own units. */
export const pageIn = (view: Size): Point & Size => {
  const page = fit(PAGE, view)
  return { ...page, x: (view.width - page.width) / 2, y: (view.height - page.height) / 2 }
}

/** Where a place on the page stands in a view. */
export const toView = (place: Point, view: Size): Point => {
  const page = pageIn(view)
  const scale = page.width / PAGE.width
  return { x: page.x + place.x * scale, y: page.y + place.y * scale }
}

/** The place on the page under a point of the view. */
export const toPage = (point: Point, view: Size): Point => {
  const page = pageIn(view)
  const scale = page.width / PAGE.width
  return { x: (point.x - page.x) / scale, y: (point.y - page.y) / scale }
}

/** How large a signature's box is drawn in a view. */
export const boxIn = (view: Size): Size => {
  const scale = pageIn(view).width / PAGE.width
  return { width: DRAWN_BOX.width * scale, height: DRAWN_BOX.height * scale }
}

/** Tells whether a signature's box lies wholly on the page when its corner is at this point of the view. */
export const fitsOnPage = (corner: Point, view: Size) => {
  const { x, y } = toPage(corner, view)
  return x >= 0 && y >= 0 && x + DRAWN_BOX.width <= PAGE.width && y + DRAWN_BOX.height <= PAGE.height
}
