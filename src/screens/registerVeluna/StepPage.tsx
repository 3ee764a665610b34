/*
 * Gives the wizard's steps their common frame: scrolling content above a footer with one button,
 * and the collapsible cards that go into it. StepPage knows nothing of the order, so each step
 * decides what the button says, when it is enabled and what it does.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton } from '@/components/basics/buttonKit'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

/**
 * Where a step leaves isEnabled out, as StepOne and StepTwo do, FilledButton receives undefined
 * and its own default applies.
 */
type Props = {
  buttonText: string
  isEnabled?: boolean
  onNext: () => void
  children: ReactNode
}

/** A page of the wizard over its one button. */
export const StepPage = ({ buttonText, isEnabled, onNext, children }: Props) => {
  // The keyboard's value replaces the bottom inset and isn't added to it: with 300 and an inset of
  // 34 the padding is 300, and with 0 it is 34. This keeps the footer above whichever is there.
  const keyboard = useKeyboard()
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.page, { paddingBottom: keyboard || bottom }]}>
      <RevealingScroll
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {children}
      </RevealingScroll>
      <View style={styles.footer}>
        <FilledButton label={buttonText} isEnabled={isEnabled} onPressed={onNext} testID="next-step" />
      </View>
    </View>
  )
}

/** A white card under a grey heading that closes it. */
export const Section = ({
  tx,
  children,
  ...props
}: { tx: string } & Omit<ComponentProps<typeof CollapsibleSection>, 'title'>) => (
  <CollapsibleSection title={translate(tx)} openAtStart headerStyle={styles.header} style={styles.card} {...props}>
    <View style={styles.body}>{children}</View>
  </CollapsibleSection>
)

/**
 * Clipping with overflow hidden is needed for the card's rounded corners, because the grey header
 * would otherwise paint over them.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: verticalScale(12), padding: horizontalScale(12) },
  footer: {
    flexDirection: 'row',
    paddingVertical: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
  },
  card: { borderRadius: 10, overflow: 'hidden', backgroundColor: AppColors.color_FFFFFF },
  header: { backgroundColor: AppColors.color_EFEFEF },
  body: { gap: verticalScale(14), padding: horizontalScale(12) },
})
