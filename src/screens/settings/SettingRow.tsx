/*
 * Supplies three rows for the settings, one that leads on, one that shows a value and one with a
 * switch, all built on the same `row` and `label` styles. None keeps state. The `tx` key is both
 * the label's translation key and the test ID, so renaming a key also changes how tests find the
 * row.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { StateSwitch } from '@/components/basics/StateSwitch'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'

/**
 * Shared by the two rows that can be pressed. `onPress` carries no value: a switch does not report
 * its new state, and shows a change only once the owner passes another `isOn`. `isOutside` alters
 * just the role and the badge; opening the link is the work of `onPress`.
 */
type Props = { tx: string; onPress: () => void }

/** An entry of the settings that leads on; the arrow of one that leaves the app stands in a badge. */
export const SettingRow = ({ tx, onPress, isOutside }: Props & { isOutside?: boolean }) => (
  <TouchableOpacity style={styles.row} onPress={onPress} accessibilityRole={isOutside ? 'link' : 'button'} testID={tx}>
    <Text tx={tx} style={styles.label} />
    <View style={isOutside && styles.badge}>
      <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={perfectSize(16, 16)} />
    </View>
  </TouchableOpacity>
)

/** An entry that only tells something. */
export const SettingFact = ({ tx, value }: { tx: string; value: string }) => (
  <View style={styles.row}>
    <Text tx={tx} style={styles.label} />
    <Text text={value} style={texts.message} testID={tx} />
  </View>
)

/** An entry that is on or off. */
export const SettingSwitch = ({ tx, onPress, isOn }: Props & { isOn: boolean }) => (
  <View style={styles.row}>
    <Text tx={tx} style={styles.label} />
    <StateSwitch isOn={isOn} onPress={onPress} label={translate(tx)} testID={tx} />
  </View>
)

/**
 * `minHeight` lets a row grow when its label wraps. The badge is round because an arrow of 16 with
 * a padding of 4 on each side makes 24, twice the radius of 12.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(52),
    paddingHorizontal: horizontalScale(16),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  badge: { padding: 4, borderRadius: 12, backgroundColor: AppColors.color_E5E7EB },
  label: {
    flex: 1,
    marginRight: horizontalScale(8),
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
})
