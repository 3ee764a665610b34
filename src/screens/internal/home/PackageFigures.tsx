/*
 * Draws a sideways scrolling row of four cards with what remains of contracts, documents, SMS and
 * storage. The amounts come in through one optional prop and are turned into texts first, then the
 * list of figures is mapped to cards, so a card's layout is written once. Without packages the
 * cards still stand, with a dash in place of a number.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { readable } from '@/core/contrast'
import { convertBytesToDisplay, formatNumber } from '@/core/format'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenWidth, verticalScale } from '@/core/scaling'
import type { Packages } from '@/stores/home/quota'

/** What is left of the enterprise's packages, for those who look after them. */
export const PackageFigures = ({ packages }: { packages?: Packages }) => {
  // Nothing known is not nothing left.
  const shown = (amount?: number) => (packages ? formatNumber(amount) : '–')
  // Storage carries its own unit, which goes into the label, so value and unit must come from the
  // same conversion. Known packages without a storage amount count as 0 bytes, while unknown
  // packages show a dash with GB.
  const storage = packages ? convertBytesToDisplay(packages.storageDigitalContract ?? 0) : { value: '–', unit: 'GB' }
  // The translated label is also the React key of its card, so the four labels must differ from
  // one another.
  const figures = [
    [Icons.DASHBOARD_CONTRACT, translate('home.contract'), shown(packages?.contractQuantity), '#0086C9'],
    [Icons.DASHBOARD_DOCUMENT, translate('home.document'), shown(packages?.documentQuantity), '#039855'],
    [Icons.DASHBOARD_SMS, translate('home.sms'), shown(packages?.smsTotalMoney), '#EB2F96'],
    [Icons.DASHBOARD_STORAGE, `${translate('home.storage')} (${storage.unit})`, storage.value, '#FA541C'],
  ] as const
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {figures.map(([icon, label, value, color]) => (
        <View key={label} style={styles.card}>
          <Image source={icon} style={perfectSize(28, 28)} />
          <Text text={label} numberOfLines={2} style={texts.detail} />
          <Text text={String(value)} numberOfLines={1} style={[styles.value, { color: readable(color) }]} />
        </View>
      ))}
    </ScrollView>
  )
}

/**
 * A card takes two fifths of the screen, so on a width of 390 it is 156 wide and the third card is
 * cut off, which shows that the row scrolls.
 */
const styles = StyleSheet.create({
  cards: { gap: horizontalScale(12), paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(16) },
  card: {
    gap: verticalScale(4),
    width: (screenWidth * 2) / 5,
    padding: horizontalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  value: { fontSize: responsiveFontSize(18), fontFamily: FontText.ROBOTO_BOLD },
})
