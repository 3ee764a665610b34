/*
 * Floats a round button that can be dragged within the screen and tapped. `dragging` keeps the
 * place and the state of the touch in its closure and writes each move to `position`, which moves
 * the view without a new render of the component.
 */
import { useState, type ReactNode } from 'react'
import { Animated, PanResponder, StyleSheet, Text } from 'react-native'
import { screenHeight, screenWidth } from '@/core/scaling'

const BUTTON_SIZE = 48
const PADDING = 16
const DRAG_THRESHOLD = 5

/**
 * On a screen 400 wide, x stays between 16 and 400 - 48 - 16 = 336.
 */
const clamp = (value: number, extent: number) => Math.min(Math.max(value, PADDING), extent - BUTTON_SIZE - PADDING)

/** Follows the finger from the first move on; a touch that hardly moved is a tap. */
const dragging = (position: Animated.ValueXY, onTap: () => void) => {
  let place = { x: screenWidth - BUTTON_SIZE - PADDING, y: screenHeight / 2 }
  let start = place
  let isDrag = false
  const end = () => {
    if (!isDrag) onTap()
  }
  position.setValue(place)
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => {
      // `dx` and `dy` count from where the touch began, so each drag needs the place it started
      // from.
      start = place
      isDrag = false
    },
    onPanResponderMove: (_, { dx, dy }) => {
      // Once true it stays so for this touch: a drag that returns to its start is no tap. A move
      // of exactly 5 still is one.
      isDrag ||= Math.abs(dx) > DRAG_THRESHOLD || Math.abs(dy) > DRAG_THRESHOLD
      place = { x: clamp(start.x + dx, screenWidth), y: clamp(start.y + dy, screenHeight) }
      position.setValue(place)
    },
    onPanResponderRelease: end,
    onPanResponderTerminate: end,
  })
}

/** A round button that floats over every screen and can be dragged out of the way. */
export const FloatingButton = ({ onPress, children }: { onPress?: () => void; children?: ReactNode }) => {
  // Value and responder are made once, so the place and a running drag outlast a new render.
  const [position] = useState(() => new Animated.ValueXY())
  const [responder] = useState(() => dragging(position, () => onPress?.()))
  return (
    <Animated.View
      {...responder.panHandlers}
      style={[styles.button, { transform: position.getTranslateTransform() }]}
      testID="debug-button"
    >
      {children ?? <Text style={styles.bug}>🐞</Text>}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FF4D4F56',
    boxShadow: '0 3px 6px rgba(0, 0, 0, 0.3)',
    elevation: 8,
    userSelect: 'none',
  },
  bug: { fontSize: 24 },
})
