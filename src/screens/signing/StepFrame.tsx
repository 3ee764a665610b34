/*
 * Lays out a form step as a title bar, a scrolling body and a fixed row of buttons, with the last
 * two kept above the keyboard. It holds no state of the step: the caller passes the content, the
 * buttons and whether it is busy.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LoadingView } from '@/components/dialogs/Loading'
import { AboveKeyboard } from '@/components/layout/AboveKeyboard'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  title: string
  /**
   * Draws the loading view in addition to the form and not in its place, so the children stay
   * mounted and keep their state.
   */
  isBusy: boolean
  /** Drawn behind the content. */
  background?: ReactNode
  /**
   * Laid out in a row with a gap; several buttons can be passed in one fragment.
   */
  buttons: ReactNode
  children: ReactNode
}

/** A step that is a form: it scrolls between the bar and its buttons. */
export const StepFrame = ({ title, isBusy, background, buttons, children }: Props) => {
  // With the keyboard up, the button bar no longer touches the screen's lower edge and needs no
  // safe-area inset. An inset of 34 gives a padding of 34 while the keyboard is closed; while
  // typing, or with an inset of 0, the value falls through to the scaled 12.
  const isTyping = useKeyboard() > 0
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.screen}>
      <CommonAppbar title={title} />
      <AboveKeyboard style={styles.page}>
        {background}
        <RevealingScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {children}
        </RevealingScroll>
        <View style={[styles.bar, { paddingBottom: (!isTyping && bottom) || verticalScale(12) }]}>{buttons}</View>
      </AboveKeyboard>
      {isBusy && <LoadingView />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  page: { flex: 1 },
  content: { gap: verticalScale(20), padding: horizontalScale(16), paddingBottom: verticalScale(32) },
  bar: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingTop: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    borderTopWidth: 1,
    borderTopColor: AppColors.color_EAECF0,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
