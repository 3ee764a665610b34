/*
 * Runs a bar across a track over and over until the component unmounts. The track's measured width
 * sets how far the bar travels.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native'
import { AppColors } from '@/core/constants'
import { verticalScale } from '@/core/scaling'

/** Shows that something goes on whose end nobody knows. */
export const ProgressBar = () => {
  // Made once, so the render that follows a layout does not restart the movement.
  const [progress] = useState(() => new Animated.Value(0))
  const [width, setWidth] = useState(0)
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 1400,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: Platform.OS !== 'web',
      }),
    )
    run.start()
    return () => run.stop()
  }, [progress])
  // The bar is half as wide as the track. At a width of 200 it goes from -100 to 200, out of sight
  // at both ends, so the jump back is not seen.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width / 2, width] })
  return (
    <View
      style={styles.track}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      accessibilityRole="progressbar"
    >
      <Animated.View style={[styles.bar, { transform: [{ translateX }] }]} />
    </View>
  )
}

const HEIGHT = verticalScale(8)

const styles = StyleSheet.create({
  track: { height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden', backgroundColor: AppColors.color_F1F2F4 },
  bar: { width: '50%', height: HEIGHT, borderRadius: HEIGHT / 2, backgroundColor: AppColors.color_EE0033 },
})
