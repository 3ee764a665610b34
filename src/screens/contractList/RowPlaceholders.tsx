/*
 * Fills the place of the rows with six skeletons while a list loads; those that don't fit are cut
 * off.
 */
import { StyleSheet, View } from 'react-native'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { ContractListItemSkeleton } from '@/screens/contractList/ContractListItemSkeleton'

/**
 * Serves only as a count and as React keys.
 */
const ROWS = [1, 2, 3, 4, 5, 6]

/** Stand there while a list loads. */
export const RowPlaceholders = () => (
  <View style={styles.rows}>
    {ROWS.map((key) => (
      <ContractListItemSkeleton key={key} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  rows: {
    flex: 1,
    overflow: 'hidden',
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(12),
    gap: verticalScale(12),
  },
})
