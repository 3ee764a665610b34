/*
 * Draws the four tabs of the internal edition, with the dialogs for an expired password and a new
 * release beside them. The home store and the file cache go to the signed-in duties, and the same
 * home store then drives the unread mark and the expiry dialog. The Back key asks about leaving
 * the app.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { observer } from 'mobx-react-lite'
import { UpdateNotice } from '@/components/dialogs/StoreNotices'
import { askToLeave } from '@/core/alerts'
import { RouterName } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { ExpiredPassword } from '@/navigation/ExpiredPassword'
import { tab, tabNavigatorProps } from '@/navigation/tabs'
import { useSignedInDuties } from '@/navigation/useSignedInDuties'
import { useBackKey } from '@/platform/backKey'
import { ListContractInternal } from '@/screens/internal/contractList/ListContractInternal'
import { HomeScreen } from '@/screens/internal/home/HomeScreen'
import { NotificationInternal } from '@/screens/internal/notifications/NotificationInternal'
import { EnterpriseInformationManagement } from '@/screens/internal/settings/EnterpriseInformationManagement'

/**
 * Created once, so that the navigator keeps its type and its state between renders.
 */
const Tabs = createBottomTabNavigator()

/** The home frame of the internal edition. */
export const MainTabsInternal = observer(() => {
  const { mainContractStoreInternal: home, cacheFileStoreInternal: cache, loginStore } = useStore()
  useSignedInDuties(home, cache)
  // Returning true marks the key press as handled, as in React Native's BackHandler, so that the
  // question isn't followed by the default step back.
  useBackKey(() => {
    askToLeave()
    return true
  })
  // The expiry dialog gets no `isVerifySubject` here, so ChangePassword receives that parameter as
  // undefined.
  return (
    <>
      <Tabs.Navigator initialRouteName={RouterName.MY_DOCUMENT} {...tabNavigatorProps}>
        <Tabs.Screen
          name={RouterName.MY_DOCUMENT}
          component={ListContractInternal}
          options={tab('tabNavigation.documents', RouterName.MY_DOCUMENT)}
        />
        <Tabs.Screen
          name={RouterName.STATISTICAL}
          component={HomeScreen}
          options={tab('bottomNav.statistical', 'statistical')}
        />
        <Tabs.Screen
          name={RouterName.NOTIFICATION}
          component={NotificationInternal}
          options={tab('bottomNav.notification', 'notification', !!home.totalNotiUnread)}
        />
        <Tabs.Screen
          name={RouterName.COMMON_CONFIGURATION}
          component={EnterpriseInformationManagement}
          options={tab('tabNavigation.setting', 'setting')}
        />
      </Tabs.Navigator>
      <ExpiredPassword isExpired={home.isDisableBtn} />
      <UpdateNotice released={loginStore.releaseVersion} />
    </>
  )
})
