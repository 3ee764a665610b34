import { Image, StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  /** Says what it adds, where that can't be seen. */
  label: string
  /** Without its word it leaves more of the rows to be seen. */
  isFolded: boolean
  onPress: () => void
  testID: string
}

/** Adds to the list that it floats over. */
export const AddButton = ({ label, isFolded, ...button }: Props) => (
  <TouchableOpacity
    style={[styles.button, isFolded && styles.folded]}
    accessibilityRole="button"
    accessibilityLabel={label}
    {...button}
  >
    <Image source={Pictures.itemAdd} tintColor={AppColors.color_FFFFFF} style={perfectSize(20, 20)} />
    {!isFolded && <Text tx="listSigningMethod.addNew" style={styles.word} />}
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: horizontalScale(16),
    bottom: verticalScale(24),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(6),
    width: horizontalScale(128),
    height: horizontalScale(48),
    borderRadius: horizontalScale(24),
    backgroundColor: AppColors.primaryColor,
    boxShadow: '0 2px 8px rgba(16, 24, 40, 0.25)',
    elevation: 5,
  },
  folded: { width: horizontalScale(48) },
  word: { ...texts.heading, color: AppColors.color_FFFFFF },
})
