/*
 * Shows a header line that opens and closes a body below it. Opening also hands the card to the
 * surrounding scroll helper, so the reveal works with the card's own outer view. The body exists
 * only while the card is open, so its inner state doesn't outlast a closing.
 */
import { useRef, useState, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useReveal } from '@/components/layout/RevealingScroll'
import { AppColors } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  header: ReactNode
  /** Stands beside the header, for a button of its own. */
  aside?: ReactNode
  /**
   * Read once, on the first render. A card that starts open isn't revealed, since that happens
   * only on a tap.
   */
  openAtStart?: boolean
  children?: ReactNode
}

/** A person or party of a contract; a tap on the header shows more of them. */
export const ExpandableCard = ({ header, aside, openAtStart = false, children }: Props) => {
  const [isOpen, setOpen] = useState(openAtStart)
  const card = useRef<View>(null)
  const reveal = useReveal()
  const toggle = () => {
    // Only opening asks for it. The call comes before the state changes, when the card still has
    // its closed height.
    if (!isOpen) reveal(card.current)
    setOpen(!isOpen)
  }
  // The aside stands outside the touchable header, so pressing it doesn't open or close the card.
  return (
    <View ref={card} testID="person-card">
      <View style={styles.line}>
        <TouchableOpacity
          style={styles.header}
          onPress={toggle}
          activeOpacity={0.7}
          accessibilityRole="button"
          aria-expanded={isOpen}
        >
          {header}
          <Image source={isOpen ? Pictures.icMinus : Pictures.icAdd} style={perfectSize(16, 16)} />
        </TouchableOpacity>
        {aside}
      </View>
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(16) },
  header: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingVertical: verticalScale(12),
  },
  body: {
    paddingVertical: verticalScale(8),
    borderTopWidth: 1,
    borderTopColor: AppColors.color_F0F1F2,
  },
})
