/*
 * Shows a linked contract as its code and name joined by a dash, and hands it to the detail store
 * on a tap. Empty parts are dropped before joining, so a contract without a name shows its code
 * with no trailing dash.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { verticalScale } from '@/core/scaling'
import type { LinkedContract } from '@/stores/contractList/types'

/** A document that ends the contract, or the contract that this document ends. A tap opens its files. */
export const TerminationItem = ({ item }: { item: LinkedContract }) => {
  const { detail } = useStores()
  // Hooks work only while a component renders, so the navigation object is fetched here and passed
  // to the store.
  const navigation = useNavigation()
  return (
    <TouchableOpacity
      style={styles.row}
      onPress={() => void detail.getDetailContractLinked(item, navigation, true)}
      accessibilityRole="link"
      testID="termination"
    >
      <Text text={[item.code, item.name].filter(Boolean).join('-')} style={styles.text} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { paddingVertical: verticalScale(10) },
  text: { ...texts.heading, color: AppColors.textBlue },
})
