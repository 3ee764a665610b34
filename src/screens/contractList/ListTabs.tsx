/*
 * Draws a row of underlined text tabs and reports the one that is tapped. Placing them is left to
 * `CentredTabs`, and the caller owns the selection.
 */
import { StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { CentredTabs } from '@/screens/contractList/CentredTabs'

type ListTab = { key: string | number; tx: string }
/**
 * `Tab` stands for the caller's own type, so `onSelect` hands back the whole entry with any
 * further fields.
 */
type Props<Tab> = { tabs: Tab[]; selectedKey?: string | number; onSelect: (tab: Tab) => void }

/** The lists that a user can switch between. */
export const ListTabs = <Tab extends ListTab>({ tabs, selectedKey, onSelect }: Props<Tab>) => (
  <CentredTabs tabs={tabs} selectedKey={selectedKey} contentStyle={styles.bar}>
    {(tab) => {
      // Compared strictly, so the number 3 does not match the string "3". A tap on the selected
      // tab is swallowed and causes no reload.
      const isSelected = tab.key === selectedKey
      return (
        <TouchableOpacity
          style={[styles.tab, isSelected && styles.selectedTab]}
          onPress={() => !isSelected && onSelect(tab)}
          accessibilityRole="tab"
          aria-selected={isSelected}
          testID={`list-type-${tab.key}`}
        >
          <Text tx={tab.tx} numberOfLines={1} style={[styles.label, isSelected && styles.selectedLabel]} />
        </TouchableOpacity>
      )
    }}
  </CentredTabs>
)

/**
 * Each tab has the 2 point border, transparent until selected, so that a label does not move when
 * its line appears.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: horizontalScale(8) },
  tab: {
    height: verticalScale(44),
    justifyContent: 'center',
    marginHorizontal: horizontalScale(8),
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: AppColors.primaryColor },
  label: { ...texts.heading, color: AppColors.textQuiet },
  selectedLabel: { color: AppColors.textRed },
})
