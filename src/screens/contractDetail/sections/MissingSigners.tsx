/*
 * Draws a notice that can be tapped as a whole, and the tap calls comp() on the detail store. It
 * holds no condition of its own, so whoever renders it decides when the signers count as missing.
 */
import { StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** The contract came without its signers: says so, and reads it again. Without them the user's actions are missing. */
export const MissingSigners = () => {
  // No field of the detail store is read for display, so the component needs no observer wrapper.
  const { detail } = useStores()
  return (
    <TouchableOpacity
      style={styles.notice}
      onPress={() => void detail.comp()}
      accessibilityRole="button"
      testID="read-again"
    >
      <Text tx="detailContract.signersNotLoaded" style={styles.text} />
      <Text tx="listContract.reload" style={styles.action} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  notice: { paddingHorizontal: horizontalScale(12), paddingBottom: verticalScale(12), gap: verticalScale(4) },
  text: texts.body,
  action: { ...texts.heading, color: AppColors.textRed },
})
