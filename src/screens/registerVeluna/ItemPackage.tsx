/*
 * Draws one selectable package card and holds no state: the caller says whether it is chosen and
 * enabled, and gets a call when it is pressed. Price and duration aren't plain fields of the
 * package. Two helpers look them up by code in its lists of characteristics, and the card joins
 * them into one line of text.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import type { VelunaPackage } from '@/stores/registerVeluna/types'

/**
 * With isEnabled false the card ignores presses but still shows whether it is chosen, so a settled
 * choice stays visible.
 */
type Props = { item: VelunaPackage; isChosen: boolean; isEnabled: boolean; onChoose: () => void }

/**
 * Takes the first entry with this code. A missing list, entry or value ends in 0, so the card
 * shows 0đ and doesn't fail. The value is printed as it comes, without digit grouping: 550000 with
 * a duration of 12 reads "550000đ · 12" and then the translated word for months.
 */
const priceOf = ({ lstProductSpecCharDTOs }: VelunaPackage) =>
  lstProductSpecCharDTOs?.find(({ code }) => code === 'VAS_GTT')?.productSpecCharValueDTO?.value ?? 0

/**
 * Works like priceOf on the other list, but here the value lies directly on the entry as lstValue.
 * It falls back to 0 in the same way.
 */
const monthsOf = ({ lstValidateCharacteristic }: VelunaPackage) =>
  lstValidateCharacteristic?.find(({ code }) => code === 'PREPAID_DURATION')?.lstValue ?? 0

/** A service package with its price and how long that is paid for. */
export const ItemPackage = ({ item, isChosen, isEnabled, onChoose }: Props) => (
  <TouchableOpacity
    style={[styles.card, isChosen && styles.chosen]}
    onPress={onChoose}
    disabled={!isEnabled}
    accessibilityRole="radio"
    aria-checked={isChosen}
    testID="package"
  >
    <View style={styles.logo}>
      <Image source={Icons.ICON_VELUNA} style={perfectSize(24, 24)} />
    </View>
    <View style={styles.texts}>
      <Text text={item.name} numberOfLines={2} style={styles.name} />
      <Text text={item.code} style={texts.detail} />
      <View style={styles.priceRow}>
        <Image source={Pictures.icon_tag} tintColor={AppColors.primaryColor} style={perfectSize(17, 17)} />
        <Text
          text={`${priceOf(item)}đ · ${monthsOf(item)} ${translate('addSignature.monthVeluna')}`}
          style={styles.price}
        />
      </View>
    </View>
    <Image source={isChosen ? Icons.ICON_CHECKED : Icons.ICON_UNCHECKED} style={perfectSize(18, 18)} />
  </TouchableOpacity>
)

/**
 * The chosen style changes the border colour and nothing else. The width is 1 in both states, so
 * cards don't shift when the choice moves.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: horizontalScale(10),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 10,
    borderColor: AppColors.color_E5E7EB,
  },
  chosen: { borderColor: AppColors.primaryColor },
  logo: {
    ...perfectSize(40, 40),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderBottomLeftRadius: 0,
    borderColor: AppColors.color_D1D3D8,
  },
  texts: { flex: 1, gap: verticalScale(2) },
  name: { fontSize: responsiveFontSize(16), fontFamily: FontText.ROBOTO_BOLD, color: AppColors.text },
  priceRow: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4), marginTop: verticalScale(6) },
  price: { fontSize: responsiveFontSize(13), fontFamily: FontText.ROBOTO_BOLD, color: AppColors.textRed },
})
