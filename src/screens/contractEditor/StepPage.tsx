/*
 * Lays out an editor step as content that fills the free height above a footer with a back and a
 * next button, and supplies the cards that such a step can be divided into. A card wraps the
 * caller's toggle handler: it first notes the opening in its own state, which `Revealed` receives
 * as `call`, and then passes the event on.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { Revealed } from '@/components/layout/RevealingScroll'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  backTx: string
  onBack: () => void
  nextTx: string
  onNext: () => void
  /**
   * Left out, it reaches the button as undefined, so the button's own default decides.
   */
  isNextEnabled?: boolean
  children: ReactNode
}

/** A step of the editor over its two buttons. */
export const StepPage = ({ backTx, onBack, nextTx, onNext, isNextEnabled, children }: Props) => {
  // The inset of the device's bottom edge is added to the footer's padding: with an inset of 34 it
  // is 34 plus the scaled 12. Without it the buttons could lie under the system's gesture bar.
  const { bottom } = useSafeAreaInsets()
  return (
    <>
      <View style={styles.content}>{children}</View>
      <View style={[styles.footer, { paddingBottom: bottom + verticalScale(12) }]}>
        <OutlinedButton label={translate(backTx)} onPressed={onBack} testID="step-back" />
        <FilledButton label={translate(nextTx)} onPressed={onNext} isEnabled={isNextEnabled} testID="step-next" />
      </View>
    </>
  )
}

type SectionProps = {
  title: string
  openAtStart?: boolean
  isOpen?: boolean
  onToggle?: (isOpen: boolean) => void
  testID?: string
  children: ReactNode
}

/** A part of a step on a card of its own, which comes into view when it is opened. */
export const Section = ({ onToggle, children, ...section }: SectionProps) => {
  // Starts undefined whatever `openAtStart` says, so a card that is open from the beginning
  // doesn't ask to be revealed by its initial state.
  const [opening, setOpening] = useState<object>()
  const toggle = (isOpen: boolean) => {
    // A fresh object makes each opening a value different from the one before, which `true` would
    // not be. Closing takes the call back.
    setOpening(isOpen ? {} : undefined)
    onToggle?.(isOpen)
  }
  return (
    <Revealed call={opening} style={styles.card}>
      <CollapsibleSection {...section} onToggle={toggle}>
        <View style={styles.body}>{children}</View>
      </CollapsibleSection>
    </Revealed>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  footer: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  card: {
    marginHorizontal: horizontalScale(12),
    marginBottom: verticalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  body: { gap: verticalScale(14), paddingHorizontal: horizontalScale(12), paddingBottom: verticalScale(14) },
})
