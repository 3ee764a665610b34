import { fit, type Point, type Size } from '@/platform/pdfGeometry'

/**
 * Places on a page of a contract are counted on this one, from its top left corner, whatever size the page really has:
 * the real page lies on it whole and in the middle.
 */
export const PAGE: Size = { width: 793.92, height: 1122.24 }

/** A signature's box, as the service is told of it. */
export const SIGNATURE_BOX: Size = { width: 300, height: 136 }

/** The same box as it is drawn, and as it has to fit on its page. */
export const DRAWN_BOX: Size = { width: 300, height: 136.6 }

const inMiddle = (page: Size, of: Size): Point & Size => {
  const { width, height } = fit(page, of)
  return { width, height, x: (of.width - width) / 2, y: (of.height - height) / 2 }
}

/** The part of `PAGE` that a page of this size really has. */
export const paperOf = (size: Size) => inMiddle(size, PAGE)

/**
 * A page as a view shows it: the corner of `PAGE`, the lengths of its unit and of a point of the real page there, and
 * what of it is paper.
 */
export type Sheet = Point & { view: Size; unit: number; point: number; paper: Point & Size }

/** The view shows the page whole and in the middle. */
export const sheetIn = (view: Size, pageSize = PAGE): Sheet => {
  const paper = paperOf(pageSize)
  const shown = inMiddle(pageSize, view)
  const unit = shown.width / paper.width
  const point = shown.width / pageSize.width
  return { view, unit, point, paper, x: shown.x - paper.x * unit, y: shown.y - paper.y * unit }
}

/** Where a place on the page stands in the view. */
export const toView = (place: Point, { x, y, unit }: Sheet): Point => ({ x: x + place.x * unit, y: y + place.y * unit })

/** The place on the page under a point of the view. */
export const toPage = (point: Point, { x, y, unit }: Sheet): Point => ({
  x: (point.x - x) / unit,
  y: (point.y - y) / unit,
})

/** How large a box of the page is in the view. */
export const sizeIn = ({ unit }: Sheet, box = DRAWN_BOX): Size => ({
  width: box.width * unit,
  height: box.height * unit,
})

/**
 * The place on the page of a box whose corner was dropped at this point of the view. One that reaches over the upper or
 * lower edge moves onto the page, one beside it has no place.
 */
export const placeAt = (corner: Point, sheet: Sheet, box = SIGNATURE_BOX): Point | undefined => {
  const { view, paper } = sheet
  const { x, y } = toPage(corner, sheet)
  const isInView = corner.y >= 0 && corner.y + sizeIn(sheet, box).height <= view.height
  const isBeside = x < paper.x || x + box.width > paper.x + paper.width
  const isPast = y + box.height <= paper.y || y >= paper.y + paper.height
  if (!isInView || isBeside || isPast) return undefined
  return { x, y: Math.min(Math.max(y, paper.y), paper.y + paper.height - box.height) }
}
