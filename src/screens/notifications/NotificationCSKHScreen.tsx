/*
 * Shows the notices from the route's params one below another, with the shared footer at the end
 * of the scrolled content. The user thus meets the close button after the last notice. The app bar
 * has no leading button and the back key is held, so the footer's `goBack` is the way out.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HtmlText } from '@/components/basics/HtmlText'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors, type RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useBackKey } from '@/platform/backKey'
import { CareNoticesFooter } from '@/screens/notifications/CareNotices'

/** Several notices of the customer care. Only the button leaves them. */
export const NotificationCSKHScreen = () => {
  const navigation = useNavigation()
  const { dataInfo } = useRoute<RouteOf<'notification-cskh'>>().params
  // By React Native's convention `true` marks the back press as handled, so the navigator does not
  // act on it.
  useBackKey(() => true)
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('notification.notification')} isShowLeading={false} />
      <ScrollView contentContainerStyle={styles.content}>
        {dataInfo.map((notice) => (
          <View key={notice.idDetail ?? notice.id} style={styles.notice}>
            <HtmlText html={notice.content} />
          </View>
        ))}
        <CareNoticesFooter notices={dataInfo} onClose={navigation.goBack} />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  content: { padding: 16, gap: 14 },
  notice: { padding: 12, borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
})
