import { useEffect, useState } from 'react'
import { Animated, Platform } from 'react-native'

type Options = { /** Milliseconds in each direction. */ duration?: number; outputRange?: [number, number] }

/** The pulse of placeholders: an opacity style for each of their shapes. */
export const useShimmerAnimation = ({ duration = 900, outputRange = [0.3, 0.9] }: Options = {}) => {
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const towards = (toValue: number) =>
      Animated.timing(progress, { toValue, duration, useNativeDriver: Platform.OS !== 'web' })
    const pulse = Animated.loop(Animated.sequence([towards(1), towards(0)]))
    pulse.start()
    return () => pulse.stop()
  }, [progress, duration])
  return { shimmerStyle: { opacity: progress.interpolate({ inputRange: [0, 1], outputRange }) } }
}
