/*
 * Shows the app's version, its development unit, the internal hotline and the user manual as a
 * plain list. The values come from the device and the configuration, and the labels from the
 * translations. A row becomes a link when it is given something to open: the hotline dials, the
 * manual opens its address.
 */
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { DEVELOPMENT_UNIT, SUPPORT, USER_GUIDE_URL } from '@/core/config'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { device } from '@/platform/device'
import { dial, openUrl } from '@/platform/links'

/**
 * The presence of open decides everything that sets a link apart: without it the touch is
 * disabled, there is no chevron and no link role is announced. The name serves twice, as the end
 * of the translation key and as the test ID, so renaming a row needs a matching text under
 * quillonInfomation.
 */
const Row = ({ name, value, open }: { name: string; value: string; open?: () => unknown }) => (
  <TouchableOpacity
    style={styles.row}
    disabled={!open}
    onPress={open}
    accessibilityRole={open ? 'link' : undefined}
    testID={name}
  >
    <View style={styles.line}>
      <Text tx={`quillonInfomation.${name}`} style={texts.detail} />
      {open && <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={perfectSize(16, 16)} />}
    </View>
    <Text text={value} style={texts.body} />
  </TouchableOpacity>
)

/** Which app this is, and where the company's own staff find help. */
export const QuillonInfomationScreen = () => (
  <View style={styles.screen}>
    <CommonAppbar title={translate('quillonInfomation.aboutTessaro')} />
    <ScrollView contentContainerStyle={styles.rows}>
      <Row name="version" value={device.appVersion} />
      <Row name="developmentUnit" value={DEVELOPMENT_UNIT} />
      <Row name="hotlineInternal" value={SUPPORT.INTERNAL_HOTLINE} open={() => dial(SUPPORT.INTERNAL_HOTLINE)} />
      <Row name="userManual" value={translate('quillonInfomation.viewDetail')} open={() => openUrl(USER_GUIDE_URL)} />
    </ScrollView>
  </View>
)

/**
 * The list's gap and padding are fixed points, while the spacing inside a row scales with the
 * screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  rows: { gap: 8, padding: 16 },
  row: {
    gap: verticalScale(4),
    paddingVertical: verticalScale(12),
    paddingHorizontal: horizontalScale(12),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: AppColors.color_E5E7EB,
    backgroundColor: AppColors.color_FFFFFF,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
