/*
 * Shows a tappable header and, while open, the content below it. It works in two ways: left alone
 * it remembers by itself whether it is open, and with isOpen the owner decides. A tap reports the
 * wanted state through onToggle in both cases.
 */
import { useState, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { perfectSize, responsiveFontSize } from '@/core/scaling'

type Props = {
  /**
   * Plain text, not a translation key.
   */
  title: string
  /** Shown behind the title in a badge. */
  count?: number | string
  required?: boolean
  /**
   * Read only when the section first appears; a later change has no effect.
   */
  openAtStart?: boolean
  /** With it the owner says when the section is open. */
  isOpen?: boolean
  /**
   * Gets the state that the tap asks for. An owner that passes isOpen has to store it, or the
   * section stays as it was.
   */
  onToggle?: (isOpen: boolean) => void
  headerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  testID?: string
  children?: ReactNode
}

/** A header that opens and closes what stands below it. */
export const CollapsibleSection = ({
  title,
  count,
  required,
  openAtStart = false,
  onToggle,
  children,
  ...rest
}: Props) => {
  const [isOpenByTap, setOpen] = useState(openAtStart)
  // The ?? takes an isOpen of false as the owner's word too; only a missing one falls back on the
  // section's own state.
  const isOpen = rest.isOpen ?? isOpenByTap
  // Reckons from the state shown, not from the remembered one, so a tap always asks for the
  // opposite of what the user sees, even where the owner has overruled an earlier tap.
  const toggle = () => {
    setOpen(!isOpen)
    onToggle?.(!isOpen)
  }
  // Closed content is removed, not hidden, so state held inside the children is lost on closing. A
  // count of 0 still gets its badge; only undefined leaves it out.
  return (
    <View style={rest.style} testID={rest.testID}>
      <TouchableOpacity
        style={[styles.header, rest.headerStyle]}
        onPress={toggle}
        activeOpacity={0.8}
        accessibilityRole="button"
        aria-expanded={isOpen}
      >
        <Text style={styles.title}>
          {title}
          {required && <RequiredMark />}
        </Text>
        {count !== undefined && (
          <View style={styles.badge}>
            <Text text={String(count)} style={styles.count} />
          </View>
        )}
        <Image
          source={Icons.CHEVRON_DOWN}
          tintColor={AppColors.color_6B7280}
          style={[styles.chevron, isOpen && styles.turned]}
        />
      </TouchableOpacity>
      {isOpen && children}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 50, paddingHorizontal: 12 },
  title: {
    flex: 1,
    fontSize: responsiveFontSize(15),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  badge: {
    minWidth: 24,
    paddingHorizontal: 6,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: AppColors.color_F2F4F7,
  },
  count: {
    fontSize: responsiveFontSize(12),
    lineHeight: 20,
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textSoft,
  },
  chevron: { ...perfectSize(20, 20), marginLeft: 8 },
  turned: { transform: [{ rotate: '180deg' }] },
})
