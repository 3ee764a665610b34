/*
 * Shows the statuses as chips in a frame and reports the one that is tapped. The layout follows
 * their number: none draws nothing, one gets a frame of its own width, two or three share the
 * width equally, and more go into `CentredTabs`. The same `tab` helper draws the chip in each
 * case, so selection and taps work alike.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { CentredTabs } from '@/screens/contractList/CentredTabs'

/** A status that the list can be narrowed to, with the number of its contracts. Some editions call all of them null. */
type Chip = { status: number | null; label: string; count: number; isMuted?: boolean }
type Props = { chips: Chip[]; status?: number | null; onSelect: (status: number | null) => void }

/** The statuses above a list. */
export const TabBarContractStatus = ({ chips, status, onSelect }: Props) => {
  // Without this an empty frame with its border would remain above the list.
  if (!chips.length) return null
  const tab = (chip: Chip) => {
    // Null and undefined are different here: a chip with status null is selected only if `status`
    // is null as well. A tap on the selected chip does nothing.
    const isSelected = chip.status === status
    return (
      <Tab key={chip.status} chip={chip} isSelected={isSelected} onPress={() => !isSelected && onSelect(chip.status)} />
    )
  }
  if (chips.length === 1) return <View style={[styles.frame, styles.single]}>{tab(chips[0])}</View>
  // Equal shares suit up to three labels; from the fourth on, the chips keep their own width.
  if (chips.length <= 3) {
    return (
      <View style={[styles.frame, styles.row]}>
        {chips.map((chip) => (
          <View key={chip.status} style={styles.equal}>
            {tab(chip)}
          </View>
        ))}
      </View>
    )
  }
  // `CentredTabs` takes string keys here, so both sides go through `String`: a null status becomes
  // "null" on the chip and on the selection and still matches. An undefined status matches no chip
  // with a number or null.
  return (
    <View style={styles.frame}>
      <CentredTabs tabs={chips.map((chip) => ({ key: String(chip.status), chip }))} selectedKey={String(status)}>
        {({ chip }) => tab(chip)}
      </CentredTabs>
    </View>
  )
}

type TabProps = { chip: Chip; isSelected: boolean; onPress: () => void }

/**
 * A count of 0 shows no badge. In the badge the selected colour comes last in the style list, so
 * it wins over the muted one. `HitArea` is placed inside the touchable, next to the label.
 */
const Tab = ({ chip, isSelected, onPress }: TabProps) => (
  <TouchableOpacity
    style={[styles.tab, isSelected && styles.selectedTab]}
    onPress={onPress}
    accessibilityRole="tab"
    aria-selected={isSelected}
    testID={`status-${chip.status}`}
  >
    <HitArea />
    <Text text={chip.label} numberOfLines={1} style={[styles.label, isSelected && styles.selectedText]} />
    {chip.count > 0 && (
      <View style={[styles.badge, isSelected && styles.selectedBadge]}>
        <Text
          text={String(chip.count)}
          style={[styles.count, chip.isMuted && styles.muted, isSelected && styles.selectedText]}
        />
      </View>
    )}
  </TouchableOpacity>
)

/**
 * `tab` has a transparent border of the same width as the selected one, so selecting changes the
 * colour and moves nothing. `label` may shrink, so a long name is cut before the count is pushed
 * out.
 */
const styles = StyleSheet.create({
  frame: {
    marginHorizontal: horizontalScale(16),
    marginTop: verticalScale(12),
    padding: 3,
    borderWidth: 1,
    borderRadius: horizontalScale(10),
    borderColor: AppColors.color_F0F1F2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  single: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row' },
  equal: { flex: 1 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: verticalScale(34),
    paddingHorizontal: horizontalScale(12),
    borderWidth: 1,
    borderRadius: horizontalScale(8),
    borderColor: 'transparent',
  },
  selectedTab: { borderColor: AppColors.color_FAB0C0, backgroundColor: AppColors.color_FFFFFF },
  label: {
    flexShrink: 1,
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textQuiet,
  },
  badge: {
    marginLeft: horizontalScale(6),
    paddingHorizontal: horizontalScale(6),
    borderWidth: 1,
    borderRadius: horizontalScale(10),
    borderColor: AppColors.color_E9EAEB,
    backgroundColor: AppColors.color_FAFAFA,
  },
  selectedBadge: { borderColor: AppColors.color_FAB0C0, backgroundColor: AppColors.color_FDE6EB },
  count: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.color_414651,
  },
  muted: { color: AppColors.textQuiet },
  selectedText: { color: AppColors.textRed },
})
