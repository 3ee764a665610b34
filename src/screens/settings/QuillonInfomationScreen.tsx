/*
 * Shows the app's version, its maker and the hotline as plain facts, and a row that opens the user
 * guide outside the app; the only thing that varies with the edition is the title.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { DEVELOPMENT_UNIT, SUPPORT, USER_GUIDE_URL } from '@/core/config'
import { AppColors, type RouteOf, SCOPE_TYPES } from '@/core/constants'
import { translate } from '@/core/i18n'
import { device } from '@/platform/device'
import { openUrl } from '@/platform/links'
import { SettingFact, SettingRow } from '@/screens/settings/SettingRow'

/** Which app this is, and where its users find help. */
export const QuillonInfomationScreen = () => {
  const navigation = useNavigation()
  // The fallback lets the screen open without params. `currentScopeType` is then undefined and the
  // title becomes `aboutParvela`.
  const { currentScopeType } = useRoute<RouteOf<'QuillonInfomation'>>().params ?? {}
  // `SettingScreen` makes the same comparison for the label of the row that leads here, with the
  // value it passes along. Change both together, or the row and the title will name different
  // things.
  const title = currentScopeType === SCOPE_TYPES.QUILLON ? 'aboutQuillon' : 'aboutParvela'
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate(`quillonInfomation.${title}`)} onBackPress={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.rows}>
        <SettingFact tx="quillonInfomation.version" value={device.appVersion} />
        <SettingFact tx="quillonInfomation.developmentUnit" value={DEVELOPMENT_UNIT} />
        <SettingFact tx="quillonInfomation.hotline" value={SUPPORT.HOTLINE} />
        <SettingRow tx="quillonInfomation.userManual" isOutside onPress={() => void openUrl(USER_GUIDE_URL)} />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  rows: { gap: 8, padding: 16 },
})
