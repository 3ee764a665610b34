import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize } from '@/core/scaling'

/** A place on a page where somebody is to sign. */
export const PlannedSignature = ({ label }: { label: string }) => (
  <View style={styles.signature} testID="planned-signature">
    <Text text={label} numberOfLines={4} style={styles.signer} />
  </View>
)

const styles = StyleSheet.create({
  signature: {
    flex: 1,
    pointerEvents: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 0.7,
    borderStyle: 'dashed',
    borderRadius: 6,
    borderColor: AppColors.color_EE0033,
    backgroundColor: 'rgba(247, 248, 250, 0.5)',
  },
  signer: { textAlign: 'center', fontSize: responsiveFontSize(8), fontFamily: FontText.ROBOTO_REGULAR, color: '#00f' },
})
