/*
 * Follows touches and page changes to decide when something may lie over the pages again. A real
 * movement clears the flag at once, and a timer sets it after the last finger has gone. One timer
 * is shared, so a newer event replaces the wait of an older one.
 */
import { useEffect, useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** A finger that lies still trembles this much. */
const SLIP = 2
const REST_AFTER_TURN = 140
const REST_AFTER_DRAG = 260

/** Tells whether the pages lie still. `touches` goes to the view around them, `turned` follows each change of page. */
export const usePagesAtRest = (horizontal = false) => {
  const [isAtRest, setAtRest] = useState(true)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const start = useRef<number>(undefined)
  useEffect(() => () => clearTimeout(rest.current), [])

  // Needs at least one finger on the screen, which is why the lift handler doesn't call it.
  const along = ({ nativeEvent: { touches } }: GestureResponderEvent) => touches[0][horizontal ? 'pageX' : 'pageY']
  const move = () => {
    clearTimeout(rest.current)
    setAtRest(false)
  }
  const restIn = (milliseconds: number) => {
    clearTimeout(rest.current)
    rest.current = setTimeout(() => setAtRest(true), milliseconds)
  }
  const lift = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    // Other fingers are still down, so the movement goes on.
    if (touches.length) return
    start.current = undefined
    restIn(REST_AFTER_DRAG)
  }

  return {
    isAtRest,
    touches: {
      onTouchStart: (event: GestureResponderEvent) => {
        // Keeps the first finger's position when a second one lands.
        start.current ??= along(event)
        if (event.nativeEvent.touches.length > 1) move()
      },
      onTouchMove: (event: GestureResponderEvent) => {
        // A shift of exactly 2 still counts as still.
        const slip = Math.abs(along(event) - (start.current ?? along(event)))
        if (event.nativeEvent.touches.length > 1 || slip > SLIP) move()
      },
      onTouchEnd: lift,
      onTouchCancel: lift,
    },
    turned: () => {
      // A turn under a finger waits for the lift. After a lift it restarts the timer: a turn 200
      // ms later means rest at 340 ms, not 260.
      if (start.current === undefined) restIn(REST_AFTER_TURN)
    },
  }
}
