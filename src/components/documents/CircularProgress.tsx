/*
 * Draws a ring that fills with the percentage of a transfer, the number in its middle, and a retry
 * button when a handler for it is given. `useFill` turns each new `progress` into a short
 * animation and hands back whole percents as state. The arc, the text and the accessibility value
 * are all drawn from that one number, so they agree at every step.
 */
import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = {
  /** In percent. */
  progress?: number
  size?: number
  width?: number
  color?: string
  shadowColor?: string
  /** The time to reach a new value. */
  animationDuration?: number
  /** Given once the transfer has failed: tells so, and offers to start it again. */
  onRetry?: () => void
}

/** Follows `progress` in whole percents, without jumps. */
const useFill = (progress: number, duration: number) => {
  // Made once by the state initializer, so that every render and both effects work on the same
  // animated value.
  const [value] = useState(() => new Animated.Value(0))
  const [fill, setFill] = useState(0)
  // The target of the latest run. It sits in a ref because changing it needs no new drawing.
  const reached = useRef(0)
  // Keeps the arc within one turn: 130 becomes 100, and -5 becomes 0.
  const target = Math.min(100, Math.max(0, progress))

  // This effect stands before the one that animates, because effects run in order: the listener is
  // in place before the first value is set. Rounding gives 42 for both 41.6 and 42.3, so small
  // steps leave the state as it is.
  useEffect(() => {
    const listener = value.addListener((moving) => setFill(Math.round(moving.value)))
    return () => value.removeListener(listener)
  }, [value])

  useEffect(() => {
    // Each run starts at the previous target, even if the move towards it was cut short: after 30,
    // a new target of 60 runs from 30 to 60.
    value.setValue(reached.current)
    reached.current = target
    // The value feeds a JavaScript listener and no view style, so the animation is driven from
    // JavaScript. The easing starts fast and slows down towards the target.
    const move = Animated.timing(value, {
      toValue: target,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    })
    move.start()
    // Ends the move before one to a newer target starts, and when the ring leaves the screen.
    return () => move.stop()
  }, [value, target, duration])

  return fill
}

/** How far a file has come. */
export const CircularProgress = ({
  progress = 0,
  size = horizontalScale(76),
  width = horizontalScale(4),
  color = AppColors.color_EE0033,
  shadowColor = AppColors.color_F0F1F2,
  animationDuration = 200,
  onRetry,
}: Props) => {
  const fill = useFill(progress, animationDuration)
  // A stroke lies half on each side of its circle. With a size of 76 and a width of 4 the radius
  // is 36, and the outer edge at 38 just fits the box.
  const radius = (size - width) / 2
  // The way once around, which the dash pattern is measured in. At a radius of 36 it is about 226,
  // so 25 percent draws a dash of about 56.5; the gap, a whole round long, keeps a second dash
  // from showing.
  const length = 2 * Math.PI * radius
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: width }
  return (
    <View style={styles.container} testID="file-progress">
      <View
        style={{ width: size, height: size }}
        accessibilityRole="progressbar"
        accessibilityValue={{ min: 0, max: 100, now: fill }}
      >
        <Svg width={size} height={size} style={styles.ring}>
          <Circle {...circle} stroke={shadowColor} />
          {fill > 0 && (
            <Circle
              {...circle}
              stroke={color}
              strokeLinecap="round"
              strokeDasharray={`${(length * fill) / 100} ${length}`}
            />
          )}
        </Svg>
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <Text text={`${fill}%`} style={styles.percent} />
        </View>
      </View>
      <Text tx={onRetry ? 'viewFile.downloadFileFail' : 'viewFile.loadingFile'} style={styles.text} />
      {onRetry && (
        <TouchableOpacity style={styles.retry} onPress={onRetry} accessibilityRole="button" testID="retry">
          <Image source={Icons.REFRESH} tintColor={AppColors.primaryColor} style={perfectSize(16, 16)} />
          <Text tx="viewFile.downloadAgain" style={styles.retryText} />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * An SVG circle begins its stroke at the right; the quarter turn back lets the arc begin at the
 * top.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { transform: [{ rotate: '-90deg' }] },
  middle: { alignItems: 'center', justifyContent: 'center' },
  percent: texts.title,
  text: {
    marginTop: verticalScale(12),
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  retry: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: verticalScale(8),
    padding: horizontalScale(12),
    gap: horizontalScale(8),
  },
  retryText: {
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textRed,
  },
})
