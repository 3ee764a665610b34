import { useInsertionEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, PanResponder, StyleSheet, type PanResponderGestureState, type ViewStyle } from 'react-native'
import { boxIn, toView } from '@/core/pageGeometry'
import type { Point, Size } from '@/platform/pdfGeometry'

type Props = {
  /** The view that a page is fitted into. */
  view: Size
  /** The top left corner, in units of the page. */
  place: Point
  onGrab?: () => void
  /** Tells where in the view the corner was dropped. A box that gets no new place goes back to its last one. */
  onDrop: (corner: Point) => void
  children: ReactNode
  testID?: string
}

/** A signature's box that the finger drags over a page. `PdfPages` takes it as its `overlay`. */
export const DraggableBox = ({ view, place: { x, y }, onGrab, onDrop, children, testID }: Props) => {
  const { width, height } = view
  const [corner] = useState(() => new Animated.ValueXY(toView({ x, y }, view)))
  useLayoutEffect(() => corner.setValue(toView({ x, y }, { width, height })), [corner, x, y, width, height])

  const owner = useRef({ start: toView({ x, y }, view), onGrab, onDrop })
  useInsertionEffect(() => {
    owner.current = { start: toView({ x, y }, view), onGrab, onDrop }
  })
  const [responder] = useState(() => {
    let from: Point = { x: 0, y: 0 }
    const dragged = ({ dx, dy }: PanResponderGestureState) => ({ x: from.x + dx, y: from.y + dy })
    const goBack = () =>
      Animated.spring(corner, { toValue: owner.current.start, bounciness: 0, useNativeDriver: false }).start()
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        // It may be on its way back.
        corner.stopAnimation((at) => {
          from = at
        })
        owner.current.onGrab?.()
      },
      onPanResponderMove: (_, drag) => corner.setValue(dragged(drag)),
      onPanResponderRelease: (_, drag) => {
        goBack()
        owner.current.onDrop(dragged(drag))
      },
      onPanResponderTerminate: goBack,
    })
  })
  return (
    <Animated.View
      {...responder.panHandlers}
      style={[styles.box, boxIn(view), { transform: corner.getTranslateTransform() }]}
      testID={testID}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  // A browser would move its whole page instead.
  box: { position: 'absolute', left: 0, top: 0, touchAction: 'none' } as ViewStyle,
})
