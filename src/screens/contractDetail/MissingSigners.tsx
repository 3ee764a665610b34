/*
 * Shows a notice that can be tapped to read the signers again, with a spinner while that runs. It
 * does not hide itself: the detail frame draws it as long as the store's `signersMissing` is set.
 */
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** The contract came without its signers: says so, and reads them again. Without them the user's actions are missing. */
export const MissingSigners = () => {
  const { detail } = useStores()
  const [isReading, setReading] = useState(false)
  // The user may leave meanwhile: nothing covers the screen.
  const readAgain = () => {
    // Set before the request starts, so that the notice is disabled and further taps don't start a
    // second read.
    setReading(true)
    // `finally` runs on success and failure alike: if the read fails, the notice can be tapped
    // again.
    void detail.getListEntepriseUserSign().finally(() => setReading(false))
  }
  return (
    <TouchableOpacity
      style={styles.notice}
      onPress={readAgain}
      disabled={isReading}
      accessibilityRole="button"
      testID="read-again"
    >
      <Text tx="detailContract.signersNotLoaded" style={styles.text} />
      {isReading ? (
        <ActivityIndicator color={AppColors.textRed} />
      ) : (
        <Text tx="listContract.reload" style={styles.action} />
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    marginHorizontal: horizontalScale(16),
    marginTop: verticalScale(12),
    paddingHorizontal: horizontalScale(12),
    paddingVertical: verticalScale(10),
    borderRadius: 12,
    backgroundColor: AppColors.color_FDE6EB,
  },
  text: { ...texts.body, flex: 1 },
  action: { ...texts.heading, color: AppColors.textRed },
})
