import type { ReactNode, Ref } from 'react'
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { ToastHost } from '@/components/dialogs/ToastHost'
import { AboveKeyboard } from '@/components/layout/AboveKeyboard'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { hideToastNotify, toasts } from '@/core/toasts'
import { Overlay } from '@/platform/Overlay'

type Props = {
  isVisible: boolean
  /** A tap outside. Without it the dialog stays. */
  onBackdropPress?: () => void
  /** The hardware back key. Without it the dialog stays. */
  onBackButtonPress?: () => void
  onModalShow?: () => void
  backdropOpacity?: number
  /** A card in the middle, a sheet at the bottom, or the bare content over the whole screen. */
  place?: 'center' | 'bottom' | 'full'
  style?: StyleProp<ViewStyle>
  testID?: string
  children: ReactNode
}

/** Whoever reads what failed takes that away first, and keeps what they have typed. */
const leave = (close?: () => void) => (toasts.current?.type === 'error' ? hideToastNotify() : close?.())

/** The frame of every dialog and bottom sheet. */
export const Dialog = ({
  isVisible,
  onBackdropPress,
  onBackButtonPress,
  onModalShow,
  backdropOpacity = 0.4,
  place = 'center',
  style,
  testID,
  children,
}: Props) => (
  <Overlay visible={isVisible} onBack={() => leave(onBackButtonPress)} onShow={onModalShow} testID={testID}>
    <AboveKeyboard style={[styles.screen, styles[place]]}>
      <Pressable
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${backdropOpacity})` }]}
        onPress={onBackdropPress}
        accessible={false}
        tabIndex={-1}
        testID={testID && `${testID}-backdrop`}
      />
      <View style={[place !== 'full' && styles.card, place === 'bottom' && styles.sheet, style]}>{children}</View>
    </AboveKeyboard>
    <ToastHost />
  </Overlay>
)

/** What stands between a dialog's title and its buttons. It scrolls when the keyboard leaves too little room. */
export const DialogBody = ({ style, contentContainerStyle, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    style={[styles.body, style]}
    contentContainerStyle={[styles.content, contentContainerStyle]}
    {...props}
  />
)

/** A dialog's buttons, side by side. */
export const DialogFooter = ({ style, ...props }: ViewProps) => <View style={[styles.footer, style]} {...props} />

const HANGING = 6

const styles = StyleSheet.create({
  screen: { flex: 1 },
  center: { justifyContent: 'center', paddingHorizontal: horizontalScale(16) },
  bottom: { justifyContent: 'flex-end' },
  full: {},
  card: {
    maxHeight: '90%',
    padding: horizontalScale(16),
    borderRadius: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
  },
  // A low field can be hit a little below itself. A browser counts that in, and would scroll the label away.
  body: { flexGrow: 0, flexShrink: 1, marginBottom: -HANGING },
  content: { marginBottom: HANGING },
  footer: { flexDirection: 'row', gap: horizontalScale(8), marginTop: verticalScale(16) },
  sheet: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, paddingBottom: verticalScale(24) },
})
