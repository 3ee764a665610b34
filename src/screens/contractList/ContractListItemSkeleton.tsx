/*
 * Draws shimmering blocks in roughly the arrangement of a contract row, on the outline taken from
 * `rowCard`, so that a change of the real card's padding or border carries over. It takes no props
 * and reads no contract.
 */
import { Animated, StyleSheet, View, type DimensionValue } from 'react-native'
import { useShimmerAnimation } from '@/components/basics/useShimmerAnimation'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { rowCard } from '@/screens/contractList/ContractCard'

/** Stands for a row while the list loads. */
export const ContractListItemSkeleton = () => {
  const { shimmerStyle } = useShimmerAnimation()
  // Only the height is scaled in here. The width is used as given, because it may be a percentage,
  // so callers scale fixed widths themselves.
  const block = (width: DimensionValue, height: number) => (
    <Animated.View style={[styles.block, { width, height: verticalScale(height) }, shimmerStyle]} />
  )
  return (
    <View style={styles.card} testID="contract-skeleton">
      <View style={styles.row}>
        {block(horizontalScale(120), 24)}
        {block(horizontalScale(70), 16)}
      </View>
      {block('100%', 18)}
      {block('70%', 16)}
      <View style={styles.row}>
        {block('45%', 14)}
        {block('45%', 14)}
      </View>
      <View style={[styles.row, styles.chips]}>
        {block(horizontalScale(100), 20)}
        {block(horizontalScale(60), 20)}
      </View>
    </View>
  )
}

/**
 * `chips` comes after `row` in the style array, so its `flex-start` overrides `space-between` and
 * keeps the last two blocks together on the left.
 */
const styles = StyleSheet.create({
  card: { ...rowCard, gap: verticalScale(10) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chips: { justifyContent: 'flex-start', gap: horizontalScale(8) },
  block: { borderRadius: horizontalScale(6), backgroundColor: AppColors.color_F0F1F2 },
})
