/*
 * Shows a PDF as slides on one track, side by side or one below the other, and moves the track to
 * turn pages. Gestures and `turnTo` change the shared `current`, `drag` and `zoom`, which `place`
 * then writes into the CSS transforms. `show` keeps slides only for the current page and its
 * neighbours, and `draw` fills them with canvases. Pages arrive later than they are asked for, so
 * a drawing has to check after the wait that its slide is still in use.
 */
import type { PDFDocumentProxy, RenderTask } from 'pdfjs-dist'
import { FITTED, fit, inBounds, pagesToTurn, type Point, type Size, zoomAt } from '@/platform/pdfGeometry'
import { followGestures } from '@/platform/pdfGestures.web'
import { element } from '@/platform/systemLayer.web'

const DOUBLE_TAP_ZOOM = 2.5
/**
 * Caps the longer side of a canvas in pixels, as browsers cannot draw on one beyond their limit.
 */
const LONGEST_CANVAS_SIDE = 4096

type Options = {
  pdf: PDFDocumentProxy
  page: number
  horizontal: boolean
  maxZoom: number
  onPage: (page: number) => void
  onTap: () => void
  onError: (error: unknown) => void
}

/**
 * `size` is the view's until the page has been fetched, then the page's fitted size in CSS pixels.
 */
type Slide = { node: HTMLElement; size: Size; task?: RenderTask }

/** Draws one page at a time into a view, with its neighbours ready on both sides, and turns by finger or wheel. */
export const createPdfPager = (view: HTMLElement, { pdf, horizontal, maxZoom, ...options }: Options) => {
  const track = element('div', { position: 'absolute', inset: '0' })
  const slides = new Map<number, Slide>()
  // Rounds to a page that exists; NaN and 0 become 1.
  const within = (page: number) => Math.min(pdf.numPages, Math.max(1, Math.round(page) || 1))
  let current = within(options.page)
  let zoom = FITTED
  let drag = 0

  const viewSize = (): Size => ({ width: view.clientWidth, height: view.clientHeight })
  const along = ({ x, y }: Point) => (horizontal ? x : y)
  const length = () => (horizontal ? view.clientWidth : view.clientHeight)

  const place = (animated: boolean) => {
    // In a view 400 wide, page 3 puts the track at -800px, and a drag of -50 at -850px.
    const way = `${drag - (current - 1) * length()}px`
    track.style.transition = animated ? 'transform 250ms ease-out' : 'none'
    track.style.transform = horizontal ? `translateX(${way})` : `translateY(${way})`
    const canvas = slides.get(current)?.node.firstElementChild
    if (canvas instanceof HTMLElement) {
      canvas.style.transform = `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`
    }
  }

  const draw = async (number: number) => {
    const slide = slides.get(number)
    const space = viewSize()
    if (!slide || !space.width || !space.height) return
    // Compares the slide itself, since a page that was left and shown again has a new one under
    // the same number.
    const isWanted = () => slides.get(number) === slide
    try {
      const page = await pdf.getPage(number)
      if (!isWanted()) return
      // Of two that waited for the page, the later one knows how large it is now.
      slide.task?.cancel()
      const natural = page.getViewport({ scale: 1 })
      slide.size = fit(natural, space)
      // Zooming adds pixels while the CSS size stays fitted. At a pixel ratio of 2 and zoom 2.5, a
      // page of 400 by 600 gets a factor of 5 and a canvas 3000 high; the cap would set in at 4096
      // / 600, about 6.8.
      const sharpness = devicePixelRatio * (number === current ? zoom.scale : 1)
      const longest = Math.max(slide.size.width, slide.size.height)
      const scale = (slide.size.width / natural.width) * Math.min(sharpness, LONGEST_CANVAS_SIDE / longest)
      const viewport = page.getViewport({ scale })
      const { width, height } = slide.size
      const canvas = element('canvas', { width: `${width}px`, height: `${height}px`, flexShrink: '0' })
      canvas.width = viewport.width
      canvas.height = viewport.height
      slide.task = page.render({ canvas, viewport })
      await slide.task.promise
      // The old canvas stays in view until the new one is complete, so the page does not flash
      // empty.
      slide.node.replaceChildren(canvas)
      if (number === current) place(false)
    } catch (error) {
      // What has been left may be gone.
      const isCancelled = error instanceof Error && error.name === 'RenderingCancelledException'
      if (isWanted() && !isCancelled) options.onError(error)
    }
  }

  const addSlide = (number: number) => {
    const offset = `${(number - 1) * 100}%`
    const node = element('div', {
      position: 'absolute',
      left: horizontal ? offset : '0',
      top: horizontal ? '0' : offset,
      width: '100%',
      height: '100%',
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
    })
    node.dataset.testid = `pdf-page-${number}`
    track.append(node)
    slides.set(number, { node, size: viewSize() })
  }

  const drawInTurn = async (numbers: number[]) => {
    for (const number of numbers) await draw(number)
  }

  const show = (animated: boolean) => {
    const wanted = [current, current + 1, current - 1].filter((number) => within(number) === number)
    for (const [number, { node, task }] of slides) {
      if (wanted.includes(number)) continue
      task?.cancel()
      node.remove()
      slides.delete(number)
    }
    const added = wanted.filter((number) => !slides.has(number))
    added.forEach(addSlide)
    // The reader waits for the current page, which comes first.
    void drawInTurn(added)
    slides.forEach(({ node }, number) => node.setAttribute('aria-hidden', String(number !== current)))
    place(animated)
  }

  const turnTo = (page: number) => {
    const next = within(page)
    const steps = Math.abs(next - current)
    drag = 0
    if (!steps) return place(true)
    zoom = FITTED
    // Done while `current` is still the page being left, whose canvas would otherwise stay
    // enlarged.
    place(false)
    current = next
    // Only a step to a neighbour is animated; on a longer jump the slides in between do not exist.
    show(steps === 1)
    options.onPage(current)
  }

  const zoomTo = (scale: number, focus: Point) => {
    const allowed = Math.min(maxZoom, Math.max(1, scale))
    zoom = inBounds(zoomAt(zoom, allowed, focus), slides.get(current)?.size ?? viewSize(), viewSize())
    place(false)
  }

  const pan = ({ x, y }: Point) => {
    const moved = { scale: zoom.scale, x: zoom.x + x, y: zoom.y + y }
    zoom = inBounds(moved, slides.get(current)?.size ?? viewSize(), viewSize())
    place(false)
  }

  const stopGestures = followGestures(view, {
    onDrag(way) {
      if (zoom.scale > 1) return pan(way)
      const next = drag + along(way)
      // True at the first or last page when the drag leads outwards; the track then follows at a
      // third, 10 pixels for 30.
      const beyond = within(current - Math.sign(next)) === current
      drag += beyond ? along(way) / 3 : along(way)
      place(false)
    },
    onDragEnd(milliseconds) {
      // With no page to turn, `turnTo` still slides the track back into place.
      if (zoom.scale === 1) turnTo(current + pagesToTurn(drag, length(), milliseconds))
    },
    onPinch: (factor, focus) => zoomTo(zoom.scale * factor, focus),
    onPinchEnd: () => {
      // The pinch has only stretched the canvas; this draws it sharp at the new scale.
      if (maxZoom > 1) draw(current)
    },
    onWheel(way) {
      if (zoom.scale > 1) return pan({ x: -way.x, y: -way.y })
      turnTo(current + Math.sign(way.y || way.x))
    },
    onTap: options.onTap,
    onDoubleTap:
      maxZoom > 1
        ? (focus) => {
            zoomTo(zoom.scale > 1 ? 1 : DOUBLE_TAP_ZOOM, focus)
            draw(current)
          }
        : undefined,
  })

  let space = viewSize()
  // It also reports the size that there is at the start.
  const resized = new ResizeObserver(() => {
    const { width, height } = viewSize()
    if (width === space.width && height === space.height) return
    space = { width, height }
    zoom = FITTED
    place(false)
    slides.forEach((_slide, number) => draw(number))
  })

  view.append(track)
  show(false)
  resized.observe(view)
  // Told at the start too, because the page asked for may have been out of range and corrected.
  options.onPage(current)

  return {
    turnTo,
    close() {
      stopGestures()
      resized.disconnect()
      slides.forEach(({ task }) => task?.cancel())
      // With the map empty `isWanted` is false, so drawings that still wait end without reporting
      // an error.
      slides.clear()
      track.remove()
    },
  }
}
