import { useEffect, useMemo, useState, type ReactNode } from 'react'
import { Animated, PanResponder, StyleSheet, View } from 'react-native'

type Props = {
  isOpen: boolean
  onChange: (isOpen: boolean) => void
  /** Lies behind the row's right end. */
  action: ReactNode
  width: number
  children: ReactNode
}

/** A row that is swiped to the left to show what else can be done with it. */
export const SwipeRow = ({ isOpen, onChange, action, width, children }: Props) => {
  const [offset] = useState(() => new Animated.Value(0))
  const [isMoving, setMoving] = useState(false)
  const rest = isOpen ? -width : 0
  const responder = useMemo(() => {
    const settle = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: 150, useNativeDriver: false }).start()
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setMoving(true),
      onPanResponderMove: (_, { dx }) => offset.setValue(Math.min(0, Math.max(-2 * width, rest + dx))),
      onPanResponderRelease: (_, { dx }) => {
        const opens = rest + dx < -width / 2
        settle(opens ? -width : 0)
        if (opens !== isOpen) onChange(opens)
      },
      onPanResponderTerminate: () => settle(rest),
      onPanResponderEnd: () => setTimeout(() => setMoving(false)),
    })
  }, [offset, rest, width, isOpen, onChange])
  useEffect(() => {
    Animated.timing(offset, { toValue: rest, duration: 150, useNativeDriver: false }).start()
  }, [offset, rest])
  return (
    <View>
      <View style={[styles.action, { width }]}>{action}</View>
      <Animated.View style={{ transform: [{ translateX: offset }] }} {...responder.panHandlers}>
        {/* A browser takes the end of a swipe by mouse for a click on the row. */}
        <View pointerEvents={isMoving ? 'none' : 'auto'}>{children}</View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  // A little smaller than the row, or it would shine through at the corners.
  action: { position: 'absolute', top: 1, right: 1, bottom: 1 },
})
