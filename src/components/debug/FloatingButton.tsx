import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { screenHeight, screenWidth } from '@/core/scaling'

const BUTTON_SIZE = 48
const PADDING = 16
const DRAG_THRESHOLD = 5

const clamp = (value: number, extent: number) => {
  'worklet'
  return Math.min(Math.max(value, PADDING), extent - BUTTON_SIZE - PADDING)
}

/** A round button that floats over every screen and can be dragged out of the way. */
export const FloatingButton = ({ onPress, children }: { onPress?: () => void; children?: ReactNode }) => {
  const translateX = useSharedValue(screenWidth - BUTTON_SIZE - PADDING)
  const translateY = useSharedValue(screenHeight / 2)
  const startX = useSharedValue(0)
  const startY = useSharedValue(0)
  const isDragging = useSharedValue(false)

  const drag = Gesture.Pan()
    .minDistance(0)
    .onBegin(() => {
      startX.value = translateX.value
      startY.value = translateY.value
      isDragging.value = false
    })
    .onUpdate(({ translationX, translationY }) => {
      if (Math.abs(translationX) > DRAG_THRESHOLD || Math.abs(translationY) > DRAG_THRESHOLD) isDragging.value = true
      translateX.value = clamp(startX.value + translationX, screenWidth)
      translateY.value = clamp(startY.value + translationY, screenHeight)
    })
    .onFinalize(() => {
      if (!isDragging.value && onPress) scheduleOnRN(onPress)
    })
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: translateX.value }, { translateY: translateY.value }],
  }))

  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.button, place]} testID="debug-button">
        {children ?? <Text style={styles.bug}>🐞</Text>}
      </Animated.View>
    </GestureDetector>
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
  },
  bug: { fontSize: 24 },
})
