/*
 * Turns pointer and wheel events on an element into drags, pinches, taps and turns of the wheel.
 * The pointer handlers share the last place of each finger and one current gesture: a first finger
 * starts as a tap and becomes a drag once it slips far enough, and a second finger makes it a
 * pinch. The wheel has no event for its end, so a timer that each wheel event restarts decides
 * when it rests.
 */
import type { Point } from '@/platform/pdfGeometry'

const TAP_SLIP = 8
const SECOND_TAP_WAIT = 250
const WHEEL_REST = 150

export type Gestures = {
  /** The way since the last call. */
  onDrag: (way: Point) => void
  /**
   * Gets Infinity when a second finger ends the drag, so that this cannot count as a flick.
   */
  onDragEnd: (milliseconds: number) => void
  /** The factor since the last call, around a point counted from the element's centre. */
  onPinch: (factor: number, focus: Point) => void
  onPinchEnd: () => void
  /** Once for each turn of the wheel, however long it runs on. */
  onWheel: (way: Point) => void
  onTap: () => void
  /** Without it a tap waits for no second one. */
  onDoubleTap?: (focus: Point) => void
}

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)

/** Tells what fingers, mouse and wheel do on an element, until the returned function is called. */
export const followGestures = (element: HTMLElement, gestures: Gestures) => {
  const fingers = new Map<number, Point>()
  // `over` also holds after one finger of a pinch is lifted: the finger that is left does nothing
  // until another comes down.
  let gesture: 'tap' | 'drag' | 'pinch' | 'over' = 'over'
  let start = { x: 0, y: 0, time: 0 }
  let secondTap: ReturnType<typeof setTimeout> | undefined
  let wheelRest: ReturnType<typeof setTimeout> | undefined

  const fromCentre = ({ x, y }: Point) => {
    const { left, top, width, height } = element.getBoundingClientRect()
    return { x: x - left - width / 2, y: y - top - height / 2 }
  }

  const tap = (at: Point) => {
    if (!gestures.onDoubleTap) return gestures.onTap()
    if (secondTap) {
      clearTimeout(secondTap)
      secondTap = undefined
      return gestures.onDoubleTap(fromCentre(at))
    }
    secondTap = setTimeout(() => {
      secondTap = undefined
      gestures.onTap()
    }, SECOND_TAP_WAIT)
  }

  const down = ({ pointerId, clientX: x, clientY: y, timeStamp: time }: PointerEvent) => {
    fingers.set(pointerId, { x, y })
    if (gesture === 'drag') gestures.onDragEnd(Infinity)
    gesture = fingers.size === 1 ? 'tap' : 'pinch'
    start = { x, y, time }
  }

  const move = ({ pointerId, clientX: x, clientY: y }: PointerEvent) => {
    const before = fingers.get(pointerId)
    if (!before) return
    const now = { x, y }
    if (gesture === 'tap') {
      // The finger's kept place stays as it was, so the first drag report includes the way of the
      // slip.
      if (distance(start, now) < TAP_SLIP) return
      gesture = 'drag'
      element.setPointerCapture(pointerId)
    }
    fingers.set(pointerId, now)
    if (gesture === 'drag') return gestures.onDrag({ x: x - before.x, y: y - before.y })
    const other = [...fingers].find(([id]) => id !== pointerId)?.[1]
    if (gesture !== 'pinch' || !other) return
    const focus = fromCentre({ x: (x + other.x) / 2, y: (y + other.y) / 2 })
    // Fingers that go from 100 to 150 pixels apart give 1.5; the floor of 1 prevents a division by
    // zero.
    gestures.onPinch(distance(now, other) / Math.max(1, distance(before, other)), focus)
  }

  const up = ({ type, pointerId, clientX: x, clientY: y, timeStamp }: PointerEvent) => {
    if (!fingers.delete(pointerId)) return
    const ended = gesture
    gesture = 'over'
    if (ended === 'pinch') gestures.onPinchEnd()
    if (ended === 'drag') gestures.onDragEnd(timeStamp - start.time)
    // A cancelled pointer ends a drag or pinch like a lifted one, but is no tap.
    if (ended === 'tap' && type === 'pointerup') tap({ x, y })
  }

  const wheel = (event: WheelEvent) => {
    event.preventDefault()
    // True within 150 ms of the last wheel event, so a long run calls `onWheel` only at its start.
    const running = wheelRest !== undefined
    clearTimeout(wheelRest)
    wheelRest = setTimeout(() => {
      wheelRest = undefined
      if (event.ctrlKey) gestures.onPinchEnd()
    }, WHEEL_REST)
    // A pinch on a touch pad arrives as a wheel with the control key.
    if (event.ctrlKey)
      gestures.onPinch(Math.exp(-event.deltaY / 100), fromCentre({ x: event.clientX, y: event.clientY }))
    else if (!running) gestures.onWheel({ x: event.deltaX, y: event.deltaY })
  }

  const stop = new AbortController()
  const { signal } = stop
  element.addEventListener('pointerdown', down, { signal })
  element.addEventListener('pointermove', move, { signal })
  element.addEventListener('pointerup', up, { signal })
  element.addEventListener('pointercancel', up, { signal })
  // With a passive listener `preventDefault` would have no effect, and the browser would scroll or
  // zoom the page itself.
  element.addEventListener('wheel', wheel, { signal, passive: false })
  return () => {
    stop.abort()
    clearTimeout(secondTap)
    clearTimeout(wheelRest)
  }
}
