import { useNavigation, useRoute } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LoadingView } from '@/components/dialogs/Loading'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { CONFIGS } from '@/core/config'
import { AppColors, type RouteOf, RouterName } from '@/core/constants'
import { canOpen, RootNavigation } from '@/core/navigationRef'
import { storage } from '@/core/storage'
import { useBackKey } from '@/platform/backKey'
import { WebPage } from '@/platform/WebPage'
import { isPortalLogin } from '@/screens/signIn/portalLogin'

/** The portal shows its pages for phones to this one. */
const USER_AGENT = 'Mozilla/5.0 (iPhone; CPU iPhone OS 12_0 like Mac OS X)...'

const toLogin = () => RootNavigation.globalNavigate('login')

/** A page of the portal for somebody without an account. Its way to the portal's sign-in leads to the app's own. */
export const SignAnonymousScreen = () => {
  const { urlSign, title } = useRoute<RouteOf<'signAnonymousScreen'>>().params
  const { bottom } = useSafeAreaInsets()
  const [isLoading, setLoading] = useState(true)
  const navigation = useNavigation()
  const hasLeft = useRef(false)
  const leave = () => {
    // The page may tell more than once where it goes.
    if (hasLeft.current) return true
    hasLeft.current = true
    // A link may be read only after the sign-in: then the user's own screens lie below.
    if (canOpen(RouterName.DETAIL_CONTRACT)) navigation.goBack()
    else {
      void storage.remove(CONFIGS.QUILLON_TOKEN_KEY)
      toLogin()
    }
    return true
  }
  useBackKey(leave)

  const isAllowed = (url: string) => {
    if (!isPortalLogin(url)) return true
    leave()
    return false
  }
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]} testID="portal-page">
      <CommonAppbar title={title} onBackPress={leave} />
      <View style={styles.page}>
        <WebPage
          source={{ uri: urlSign }}
          userAgent={USER_AGENT}
          shouldLoad={isAllowed}
          onNavigation={({ url, loading }) => setLoading(isAllowed(url) && loading)}
        />
        {isLoading && <LoadingView />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_FFFFFF },
  page: { flex: 1 },
})
