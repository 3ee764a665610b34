/*
 * Draws a row of tabs and marks the one whose id it is given. It holds no selection itself: a tap
 * hands the tab's id to `onTabPress`, and the mark moves only when the parent passes a new
 * `activeTabIndex`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  /**
   * The ids must be unique, as they are the React keys and the end of the test ids.
   */
  tabs: { id: number; labelTx: string }[]
  /**
   * Compared with the `id` of a tab, not with its place in `tabs`. For ids 5 and 7, the value 7
   * marks the second tab and 1 marks none.
   */
  activeTabIndex: number
  onTabPress: (id: number) => void
}

/** Tabs of equal width at the top of a detail. */
export const TabBar = ({ tabs, activeTabIndex, onTabPress }: Props) => (
  <View style={styles.bar} accessibilityRole="tablist">
    {tabs.map(({ id, labelTx }) => {
      const isActive = id === activeTabIndex
      return (
        <TouchableOpacity
          key={id}
          style={[styles.tab, isActive && styles.active]}
          onPress={() => onTabPress(id)}
          accessibilityRole="tab"
          aria-selected={isActive}
          testID={`tab-${id}`}
        >
          <HitArea />
          <Text tx={labelTx} numberOfLines={1} style={[styles.label, isActive && styles.activeLabel]} />
        </TouchableOpacity>
      )
    })}
  </View>
)

/**
 * Each tab has a border, transparent while it isn't active, so that marking one changes colours
 * but no sizes.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    marginHorizontal: horizontalScale(16),
    marginTop: verticalScale(12),
    marginBottom: verticalScale(4),
    padding: 4,
    borderRadius: 10,
    backgroundColor: AppColors.color_F0F1F2,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(4),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'transparent',
  },
  active: {
    borderColor: AppColors.color_E5E7EB,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 1px 2px rgba(16, 24, 40, 0.08)',
  },
  label: { ...texts.heading, color: AppColors.textQuiet },
  activeLabel: { color: AppColors.textRed },
})
