/*
 * Provides the scrolling container of the information tab and the card in which each of its
 * sections sits. The container keeps its lower edge clear of the keyboard and the action bar.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  /** The action bar covers the lower edge: keep its height free. */
  isShowBottomSpacer: boolean
  children: ReactNode
}

/** What is known of the open contract, in sections. */
export const InfoTab = observer(({ isShowBottomSpacer, children }: Props) => {
  const { bottomBarHeight } = useStores().detail
  const keyboard = useKeyboard()
  // Keyboard and action bar share the lower edge, so the larger height counts, not the sum:
  // keyboard 300 and bar 80 leave 300 free, a closed keyboard leaves 80, and without a bar 0.
  return (
    <View style={[styles.tab, { marginBottom: Math.max(keyboard, isShowBottomSpacer ? bottomBarHeight : 0) }]}>
      <RevealingScroll
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        bounces={false}
        testID="contract-info"
      >
        {children}
      </RevealingScroll>
    </View>
  )
})

/**
 * `title` is left out because it is looked up from `tx`.
 */
type SectionProps = { tx: string } & Omit<ComponentProps<typeof CollapsibleSection>, 'title'>

/**
 * The rest of the props is spread last, so a caller's `style` or `testID` replaces the one set
 * here.
 */
export const InfoSection = ({ tx, ...props }: SectionProps) => (
  <CollapsibleSection title={useEdition().text(tx)} style={styles.section} testID={tx} {...props} />
)

const styles = StyleSheet.create({
  tab: { flex: 1 },
  content: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(8),
    paddingBottom: verticalScale(16),
  },
  section: {
    borderRadius: 12,
    borderWidth: 1,
    borderColor: AppColors.color_F0F1F2,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
