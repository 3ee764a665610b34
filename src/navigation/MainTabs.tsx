/*
 * Draws the five tabs of the contract editions and, beside them, the dialogs that may cover them.
 * The stores feed everything: the component observes them, starts the signed-in duties, and loads
 * the enterprise's data once its id is known. Customer care notices take their own path, from a
 * request on mounting, through the store's list and flag, to either a dialog or a screen.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { RouterName } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { ExpiredPassword } from '@/navigation/ExpiredPassword'
import { tab, tabNavigatorProps } from '@/navigation/tabs'
import { useSignedInDuties } from '@/navigation/useSignedInDuties'
import { ListContract } from '@/screens/contractList/ListContract'
import { MainContract } from '@/screens/home/MainContract'
import { ModalCSKH } from '@/screens/notifications/ModalCSKH'
import { Notification } from '@/screens/notifications/Notification'
import { useNotification } from '@/screens/notifications/useNotification'
import { EnterpriseManagement } from '@/screens/settings/EnterpriseManagement'
import { SettingScreen } from '@/screens/settings/SettingScreen'
import { ModalChangePasswordFirstTime } from '@/screens/signIn/ModalChangePasswordFirstTime'
import { whenFree } from '@/stores/shared/gate'

/**
 * Has to stay outside the component: a navigator created on each render would be a new type and
 * lose the selected tab.
 */
const Tabs = createBottomTabNavigator()

/** The home frame of the contract editions. */
export const RootScreen = observer(() => {
  const { mainStore, loginStore, cacheFileStore, enterpriseStore } = useStore()
  const { enterpriseId } = loginStore
  const { hasUnread } = useNotification()
  useSignedInDuties(mainStore, cacheFileStore)
  // Runs again when the id changes, for instance after it arrives late, and asks for nothing while
  // it is empty.
  useEffect(() => {
    if (enterpriseId) void enterpriseStore.fetchEnterpriseData()
  }, [enterpriseId, enterpriseStore])
  // Without `lastChangePassword` the first-time dialog takes the place of the expiry dialog,
  // whatever `isDisableBtn` says.
  return (
    <>
      <Tabs.Navigator initialRouteName={RouterName.HOME} {...tabNavigatorProps}>
        <Tabs.Screen
          name={RouterName.HOME}
          component={ListContract}
          options={tab('tabNavigation.documents', RouterName.HOME)}
        />
        <Tabs.Screen
          name="statistical"
          component={MainContract}
          options={tab('tabNavigation.statistics', 'statistical')}
        />
        <Tabs.Screen
          name="signInfo"
          component={EnterpriseManagement}
          options={tab('tabNavigation.management', 'signInfo')}
        />
        <Tabs.Screen
          name="notification"
          component={Notification}
          options={tab('tabNavigation.notification', 'notification', hasUnread)}
        />
        <Tabs.Screen name="setting" component={SettingScreen} options={tab('tabNavigation.setting', 'setting')} />
      </Tabs.Navigator>
      <CustomerCareNotices />
      {loginStore.lastChangePassword ? (
        <ExpiredPassword isExpired={mainStore.isDisableBtn} isVerifySubject={mainStore.isVerifySubject} />
      ) : (
        <ModalChangePasswordFirstTime />
      )}
    </>
  )
})

/** One notice opens over the tabs, several open a screen of their own. */
const CustomerCareNotices = observer(() => {
  const { mainStore } = useStore()
  const navigation = useNavigation()
  const [isOpen, setOpen] = useState(false)
  const { isShowNotificationCSKH, listDataCSKH } = mainStore

  useEffect(() => {
    void mainStore.getShowNotification()
    // Empties the shared list on leaving, so that old notices aren't waiting there at the next
    // mount.
    return () => mainStore.setListDataCSKH([])
  }, [mainStore])
  useEffect(() => {
    if (!isShowNotificationCSKH || !listDataCSKH.length) return
    // What `whenFree` returns serves as the effect's cleanup, so the `return` must stay.
    return whenFree(() => {
      if (listDataCSKH.length > 1) navigation.navigate('notification-cskh', { dataInfo: listDataCSKH })
      else setOpen(true)
      // Lowering the flag runs the effect again, which then stops at its first line, so the same
      // notices don't open twice. An open dialog stays, because `isOpen` is separate.
      mainStore.setShowNotificationCSKH(false)
    })
  }, [isShowNotificationCSKH, listDataCSKH, mainStore, navigation])

  // The length is checked again because the store's list can change while the dialog is open, and
  // `listDataCSKH[0]` needs an entry.
  return isOpen && listDataCSKH.length === 1 ? (
    <ModalCSKH notice={listDataCSKH[0]} onClose={() => setOpen(false)} />
  ) : null
})
