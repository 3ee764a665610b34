/*
 * Lists the ways to reach the support as rows that can be tapped, inside the common help frame.
 * The rows come from a constant table: its name picks the texts and its function opens the dialer,
 * the mail app or the map through the platform's link helpers. No store is read, so the screen
 * doesn't depend on a signed-in user.
 */
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { SUPPORT } from '@/core/config'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { dial, openUrl } from '@/platform/links'
import { HelpScreen } from '@/screens/signIn/HelpScreen'

/**
 * Built on the tap rather than when the module loads, so the label is in the language of that
 * moment. In a `geo:` link with 0,0 the place is taken from `q`, and the text in parentheses names
 * the pin. The label alone is encoded, 'Main office' becoming 'Main%20office'; `SUPPORT.OFFICE`
 * goes in as it is and must already fit a link.
 */
const officeOnMap = () => `geo:0,0?q=${SUPPORT.OFFICE}(${encodeURIComponent(translate('contact.officeLocationLabel'))})`

/**
 * `name` is the list key and the test ID, and also forms the translation keys: 'email' reads
 * `contact.emailTitle` and `contact.emailValue`. A new entry needs both texts.
 */
const WAYS = [
  { name: 'hotline', icon: Icons.CALL, open: () => dial(SUPPORT.HOTLINE) },
  { name: 'email', icon: Icons.LETTER, open: () => openUrl(`mailto:${SUPPORT.EMAIL}`) },
  { name: 'office', icon: Icons.LOCATED, open: () => openUrl(officeOnMap()) },
]

/** How to reach the support, before any sign-in. */
export const ContactScreen = () => (
  <HelpScreen title="contact.title">
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {WAYS.map(({ name, icon, open }) => (
        <TouchableOpacity key={name} style={styles.row} onPress={open} accessibilityRole="link" testID={name}>
          <View style={styles.badge}>
            <Image source={icon} resizeMode="contain" tintColor={AppColors.primaryColor} style={styles.icon} />
          </View>
          <View style={styles.texts}>
            <Text tx={`contact.${name}Title`} style={styles.title} />
            <Text tx={`contact.${name}Value`} style={styles.value} />
          </View>
        </TouchableOpacity>
      ))}
    </ScrollView>
  </HelpScreen>
)

/**
 * The badge is a circle because its radius is half its side, and the 24-point icon in 40 points
 * leaves 8 around it.
 */
const styles = StyleSheet.create({
  list: { padding: horizontalScale(16), gap: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.color_FAE7E7,
  },
  icon: { width: 24, height: 24 },
  texts: { flex: 1, gap: verticalScale(2) },
  title: {
    fontSize: responsiveFontSize(15),
    lineHeight: verticalScale(22),
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
    color: AppColors.text,
  },
  value: {
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.FS_PF_BeauSans_Pro,
    color: AppColors.textRed,
  },
})
