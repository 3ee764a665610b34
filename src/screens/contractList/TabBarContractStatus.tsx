import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { AppColors, ContractStatus, FontText, type StatusChip } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { CentredTabs } from '@/screens/contractList/CentredTabs'
import type { ContractStatusCount } from '@/stores/contract/contractList/types'

type Props = {
  listStatus: StatusChip[]
  status?: number
  contractStatusesCount: ContractStatusCount[]
  onSelect: (status: number) => void
}

/** The statuses that the list can be narrowed to, each with the number of its contracts. */
export const TabBarContractStatus = ({ listStatus, status, contractStatusesCount, onSelect }: Props) => {
  if (!listStatus.length) return null
  const countOf = (wanted: number) => contractStatusesCount.find((it) => (it.status ?? 0) === wanted)?.number ?? 0
  const tab = (chip: StatusChip) => {
    const isSelected = chip.status === status
    return (
      <Tab
        key={chip.status}
        chip={chip}
        count={countOf(chip.status)}
        isSelected={isSelected}
        onPress={() => !isSelected && onSelect(chip.status)}
      />
    )
  }
  if (listStatus.length === 1) return <View style={[styles.frame, styles.single]}>{tab(listStatus[0])}</View>
  if (listStatus.length <= 3) {
    return (
      <View style={[styles.frame, styles.row]}>
        {listStatus.map((chip) => (
          <View key={chip.status} style={styles.equal}>
            {tab(chip)}
          </View>
        ))}
      </View>
    )
  }
  return (
    <View style={styles.frame}>
      <CentredTabs tabs={listStatus.map((chip) => ({ key: chip.status, chip }))} selectedKey={status}>
        {({ chip }) => tab(chip)}
      </CentredTabs>
    </View>
  )
}

type TabProps = { chip: StatusChip; count: number; isSelected: boolean; onPress: () => void }

const Tab = ({ chip, count, isSelected, onPress }: TabProps) => (
  <TouchableOpacity
    style={[styles.tab, isSelected && styles.selectedTab]}
    onPress={onPress}
    accessibilityRole="tab"
    aria-selected={isSelected}
    testID={`status-${chip.status}`}
  >
    <HitArea />
    <Text text={chip.label} numberOfLines={1} style={[styles.label, isSelected && styles.selectedText]} />
    {count > 0 && (
      <View style={[styles.badge, isSelected && styles.selectedBadge]}>
        <Text
          text={String(count)}
          style={[
            styles.count,
            chip.status === ContractStatus.IN_LIQUIDATION && styles.muted,
            isSelected && styles.selectedText,
          ]}
        />
      </View>
    )}
  </TouchableOpacity>
)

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
