/*
 * Draws the steps of a wizard as numbered circles joined by lines, each with its name below. The
 * screen around it owns the position: a tap only reports a step through `onPress`, and nothing
 * moves until a new `currentPosition` comes back. From that one number each step works out its
 * state, which picks the colours of its circle and number. The sizes and most colours come from
 * the shared `stepIndicator` styles.
 */
import { useLayoutEffect } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { stepIndicatorCustomStyles as look } from '@/components/styles/stepIndicator'
import { FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import { frontChanged } from '@/platform/layers'

/**
 * The names also serve as React keys, so no two steps may have the same one. Positions count from
 * 0, but what the user and the test ids see counts from 1: position 0 is drawn as 1 and found as
 * `step-1`.
 */
type Props = {
  /** The name of each step. */
  labels: string[]
  /** The step on the screen, counted from 0. */
  currentPosition: number
  /** With it the steps can be tapped. */
  onPress?: (position: number) => void
}

/** Shows how far a wizard has come. A second tap on a step's button doesn't press that of the next one in its place. */
export const StepIndicator = ({ labels, currentPosition, onPress }: Props) => {
  // Runs when the component is mounted and after each change of step, before the new step is
  // painted, so that no tap can come between the two. A redraw at the same position doesn't call
  // it.
  useLayoutEffect(frontChanged, [currentPosition])
  return (
    <View
      style={styles.row}
      accessibilityRole="progressbar"
      accessibilityLabel={`${currentPosition + 1}/${labels.length}: ${labels[currentPosition]}`}
      testID="steps"
    >
      {labels.map((label, position) => {
        // With `currentPosition` 1 and three labels, position 0 is finished, 1 is current and 2 is
        // still to come.
        const state = position < currentPosition ? 'finished' : position === currentPosition ? 'current' : 'toCome'
        // The line between two circles is made of two halves, one from each step. They change
        // together: the right half of position 0 asks for 0 < current, the left half of position 1
        // for 1 <= current, which is the same for whole numbers.
        return (
          <Pressable
            key={label}
            style={styles.step}
            onPress={() => onPress?.(position)}
            disabled={!onPress}
            testID={`step-${position + 1}`}
          >
            <View style={styles.track}>
              <View style={[styles.line, position === 0 && styles.none, position <= currentPosition && styles.done]} />
              <View style={[styles.circle, circles[state]]}>
                <Text text={String(position + 1)} style={[styles.number, numbers[state]]} />
              </View>
              <View
                style={[
                  styles.line,
                  position === labels.length - 1 && styles.none,
                  position < currentPosition && styles.done,
                ]}
              />
            </View>
            <Text text={label} numberOfLines={2} style={[styles.label, state === 'current' && styles.currentLabel]} />
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * Half the size as radius makes the square round.
 */
const circle = (size: number, border: number, borderColor: string, backgroundColor: string) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  borderWidth: border,
  borderColor,
  backgroundColor,
})

/**
 * The keys here and in `numbers` must be the three values of `state`, which looks them up.
 */
const circles = StyleSheet.create({
  finished: circle(
    look.stepIndicatorSize,
    look.stepStrokeWidth,
    look.stepStrokeFinishedColor,
    look.stepIndicatorFinishedColor,
  ),
  current: circle(
    look.currentStepIndicatorSize,
    look.currentStepStrokeWidth,
    look.stepStrokeCurrentColor,
    look.stepIndicatorCurrentColor,
  ),
  toCome: circle(look.stepIndicatorSize, 1, look.stepStrokeUnFinishedColor, look.stepIndicatorUnFinishedColor),
})

const numbers = StyleSheet.create({
  finished: { color: look.stepIndicatorLabelFinishedColor },
  current: { color: look.stepIndicatorLabelCurrentColor },
  toCome: { color: look.stepIndicatorLabelUnFinishedColor },
})

/**
 * The track is as high as the current step's circle, so the names stay level when the circles
 * differ in size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: verticalScale(12) },
  step: { flex: 1, alignItems: 'center' },
  track: { flexDirection: 'row', alignItems: 'center', height: look.currentStepIndicatorSize },
  line: { flex: 1, height: look.separatorStrokeWidth, backgroundColor: look.separatorUnFinishedColor },
  done: { backgroundColor: look.separatorFinishedColor },
  none: { backgroundColor: 'transparent' },
  circle: { alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: look.stepIndicatorLabelFontSize, fontFamily: FontText.ROBOTO_MEDIUM },
  label: {
    marginTop: verticalScale(6),
    paddingHorizontal: 4,
    textAlign: 'center',
    fontSize: responsiveFontSize(12),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: look.labelColor,
  },
  currentLabel: { fontFamily: FontText.ROBOTO_MEDIUM, color: look.currentStepLabelColor },
})
