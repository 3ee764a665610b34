/*
 * Frames a form with an app bar, a scrolling body and a row with a cancel and a confirm button.
 * Each way out and the confirm button pass through one guard that ignores taps while the global
 * loading overlay is shown. useLeaving builds a handler suited to onLeave, which asks first if
 * there is something to lose. The form's content and the decision whether it can be confirmed stay
 * with the caller.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { globalLoading } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useBackKey } from '@/platform/backKey'
import { useMethodQuestion } from '@/screens/signingMethods/useMethodQuestion'

type Props = {
  title: string
  confirmText: string
  isEnabled: boolean
  onConfirm: () => void
  /** The arrow, the back key and the button to cancel. */
  onLeave: () => void
  children: ReactNode
}

/** A form over the whole screen, with its two buttons below. */
export const FormPage = ({ title, confirmText, isEnabled, onConfirm, onLeave, children }: Props) => {
  const { bottom } = useSafeAreaInsets()
  // The keyboard's height pads the whole screen, which lifts the buttons above it. The bottom
  // inset is added to the button row only while the height is 0: with an inset of 34 the row gets
  // verticalScale(12) + 34, and with the keyboard up just verticalScale(12).
  const keyboard = useKeyboard()
  /** What was just sent is answered here: the overlay takes a moment to catch a second tap or the back key. */
  const once = (act: () => void) => () => {
    // The flag is read at the moment of the tap, not when the handler is made, so an overlay
    // raised after the last render counts too.
    if (!globalLoading.isShown) act()
    // By React Native's convention for the back key, true means the press was handled. It is
    // returned for an ignored press as well, so that the key doesn't leave the screen behind the
    // overlay.
    return true
  }
  const leave = once(onLeave)
  useBackKey(leave)
  return (
    <View style={[styles.screen, { paddingBottom: keyboard }]}>
      <CommonAppbar title={title} onBackPress={leave} />
      <RevealingScroll
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {children}
      </RevealingScroll>
      <View style={[styles.buttons, { paddingBottom: verticalScale(12) + (keyboard ? 0 : bottom) }]}>
        <OutlinedButton label={translate('shortenFunc.cancel2')} onPressed={leave} testID="cancel" />
        <FilledButton label={confirmText} isEnabled={isEnabled} onPressed={once(onConfirm)} testID="confirm" />
      </View>
    </View>
  )
}

/** Asks before something typed or chosen is lost. */
export const useLeaving = (isChanged: boolean, leave: () => void, forget: () => void) => {
  const ask = useMethodQuestion()
  return () => {
    // With nothing changed it leaves at once and does not call forget, so what was kept from
    // before survives.
    if (!isChanged) return leave()
    ask({ title: translate('certificate_default.confirm'), message: translate('alert.clearInfo') }, () => {
      // Both steps wait for the answer to the question; until then the entries stay untouched and
      // the form stays open.
      forget()
      leave()
    })
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { padding: horizontalScale(16), gap: verticalScale(16) },
  buttons: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingTop: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 -2px 8px rgba(16, 24, 40, 0.06)',
  },
})
