import { useIsFocused } from '@react-navigation/native'
import { useInsertionEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { AppColors } from '@/core/constants'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  isVisible: boolean
  title: string
  onClose: () => void
  testID?: string
  children: ReactNode
}

/** How far the head is pulled down before the sheet closes, and how fast when it is only flicked. */
const FAR = 80
const FAST = 0.5

/**
 * A page of its own over the lower part of the screen: it fills its height and scrolls what it holds by itself. What it
 * shows is there while it is open only. It makes way for a screen that is opened from it, and comes back with its own.
 */
export const Sheet = ({ isVisible, onClose, testID, ...panel }: Props) => (
  <Dialog
    isVisible={useIsFocused() && isVisible}
    place="bottom"
    onBackdropPress={onClose}
    onBackButtonPress={onClose}
    style={styles.frame}
    testID={testID}
  >
    <Panel onClose={onClose} {...panel} />
  </Dialog>
)

const Panel = ({ title, onClose, children }: Pick<Props, 'title' | 'onClose' | 'children'>) => {
  const [offset] = useState(() => new Animated.Value(0))
  const close = useRef(onClose)
  useInsertionEffect(() => {
    close.current = onClose
  })
  const [responder] = useState(() => {
    const goBack = () => Animated.spring(offset, { toValue: 0, bounciness: 0, useNativeDriver: false }).start()
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) => (dy > FAR || (dy > 0 && vy > FAST) ? close.current() : goBack()),
      onPanResponderTerminate: goBack,
    })
  })
  return (
    <Animated.View style={[styles.panel, { transform: [{ translateY: offset }] }]}>
      <View {...responder.panHandlers} style={styles.head} testID="sheet-head">
        <View style={styles.grip} />
        <DialogHeader title={title} onClose={onClose} />
      </View>
      <View style={styles.content}>{children}</View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  frame: { height: '88%', padding: 0, paddingBottom: 0, backgroundColor: 'transparent' },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: horizontalScale(16),
    borderTopRightRadius: horizontalScale(16),
    backgroundColor: AppColors.color_F4F4F4,
  },
  // A browser would move its whole page instead.
  head: {
    gap: verticalScale(8),
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(8),
    touchAction: 'none',
  } as ViewStyle,
  grip: {
    ...perfectSize(48, 4),
    alignSelf: 'center',
    borderRadius: horizontalScale(2),
    backgroundColor: AppColors.color_D1D3D8,
  },
  content: { flex: 1 },
})
