import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize } from '@/core/scaling'

type Props = {
  /** The signer's name. */
  label: string
  /** Their signature, in Base64, once they have given it. */
  picture?: string
}

/** A place on a page where somebody is to sign, or has signed and waits for a confirmation. */
export const PlannedSignature = ({ label, picture }: Props) => (
  <View style={styles.signature} testID="planned-signature">
    {picture ? (
      <Image
        source={{ uri: `data:image/png;base64,${picture}` }}
        resizeMode="contain"
        accessibilityLabel={label}
        style={styles.picture}
      />
    ) : (
      <Text text={label} numberOfLines={4} style={styles.signer} />
    )}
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
  picture: { flex: 1, alignSelf: 'stretch' },
  signer: { textAlign: 'center', fontSize: responsiveFontSize(8), fontFamily: FontText.ROBOTO_REGULAR, color: '#00f' },
})
