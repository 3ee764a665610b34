import { useInsertionEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, PanResponder, StyleSheet, type PanResponderGestureState, type ViewStyle } from 'react-native'
import { type Sheet, sizeIn, toView } from '@/core/pageGeometry'
import type { Point, Size } from '@/platform/pdfGeometry'

type Props = {
  sheet: Sheet
  /** The top left corner, in units of the page. */
  place: Point
  /** In units of the page; without it a signature's. */
  size?: Size
  onGrab?: () => void
  /** Tells where in the view the corner was dropped. A box that gets no new place goes back to its last one. */
  onDrop: (corner: Point) => void
  children: ReactNode
  testID?: string
}

/** A signature's box that the finger drags over a page. `PdfPages` takes it as its `overlay`. */
export const DraggableBox = ({ sheet, place: { x, y }, size, onGrab, onDrop, children, testID }: Props) => {
  const start = toView({ x, y }, sheet)
  const [corner] = useState(() => new Animated.ValueXY(start))
  const { x: left, y: top } = start
  useLayoutEffect(() => corner.setValue({ x: left, y: top }), [corner, left, top])

  const owner = useRef({ start, onGrab, onDrop })
  useInsertionEffect(() => {
    owner.current = { start, onGrab, onDrop }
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
      style={[styles.box, sizeIn(sheet, size), { transform: corner.getTranslateTransform() }]}
      testID={testID}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  // A browser would move its whole page instead, or drag a text that a mouse has selected.
  box: { position: 'absolute', left: 0, top: 0, touchAction: 'none', userSelect: 'none' } as ViewStyle,
})
