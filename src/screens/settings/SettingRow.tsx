import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { StateSwitch } from '@/components/basics/StateSwitch'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = { tx: string; onPress: () => void }

/** An entry of the settings that leads on. */
export const SettingRow = ({ tx, onPress }: Props) => (
  <TouchableOpacity style={styles.row} onPress={onPress} accessibilityRole="button" testID={tx}>
    <Text tx={tx} style={styles.label} />
    <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={perfectSize(16, 16)} />
  </TouchableOpacity>
)

/** An entry that is on or off. */
export const SettingSwitch = ({ tx, onPress, isOn }: Props & { isOn: boolean }) => (
  <View style={styles.row}>
    <Text tx={tx} style={styles.label} />
    <StateSwitch isOn={isOn} onPress={onPress} label={translate(tx)} testID={tx} />
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(52),
    paddingHorizontal: horizontalScale(16),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  label: {
    flex: 1,
    marginRight: horizontalScale(8),
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
})
