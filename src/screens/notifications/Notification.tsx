/*
 * Shows all notifications and the unread ones as two tabs, with their totals from the edition's
 * store. Selecting the screen in the surrounding navigator loads the store, and unmounting resets
 * it. A tapped row comes back to `open`, which marks it as read and then asks the store where it
 * leads.
 */
import { useNavigation, useNavigationState } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState, type ComponentType } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { DialogService, DialogType } from '@/core/dialogs'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { NotificationItemProps } from '@/screens/notifications/NotificationItem'
import { NotificationListPage } from '@/screens/notifications/NotificationListPage'
import type { NotificationRecord } from '@/stores/notifications/NotificationList'
import { openWhenFree } from '@/stores/shared/gate'

/**
 * Lets an edition draw its rows in its own way; it is handed on to both lists as it is.
 */
type Props = { Item?: ComponentType<NotificationItemProps> }

/** The notification tab. */
export const Notification = observer(({ Item }: Props) => {
  const { notifications: store } = useStores()
  const navigation = useNavigation()
  // This is an index into `tabs`, so 0 is the list of all and 1 the unread one.
  const [activeTab, setActiveTab] = useState(0)
  const tabs = [
    { labelTx: 'notification.all', count: store.notificationListAll.total },
    { labelTx: 'notification.unread', count: store.notificationListUnread.total },
  ]

  // Unlike the focus, this stays as it is while a contract is open above the tabs.
  const isSelected = useNavigationState(({ routes, index }) => routes[index].name === 'notification')
  // Runs on mount if the tab is selected and again whenever it becomes so. Coming back from a
  // contract does not change `isSelected`, so the lists are not loaded anew then.
  useEffect(() => {
    if (isSelected) void store.comp()
  }, [isSelected, store])
  // The effect only returns the reset and does not call it: React runs it as the cleanup, on
  // unmount or when the store is replaced.
  useEffect(() => store.resetNotificationState, [store])

  // The callback stays the same between redraws, which the memoised rows depend on to skip theirs.
  const open = useCallback(
    (notification: NotificationRecord) => {
      // A falsy status means unread. The update is not awaited, so opening the target does not
      // wait for it, and a row already read sends none.
      if (!notification.status) void store.updateStatusNotification(notification.id)
      const target = store.targetOf(notification)
      // The contract waits its turn in `openWhenFree`. The check after it ends every case but
      // `webSite`, so only that target goes on to the message, and an unknown one does nothing
      // more.
      if (target === 'contract') openWhenFree(() => store.openContract(notification, navigation))
      if (target !== 'webSite') return
      DialogService.show({
        type: DialogType.none,
        title: translate('alert.alert'),
        message: translate('notification.messageNotification'),
      })
    },
    [store, navigation],
  )

  // Both lists stay mounted and the inactive one is merely hidden, so switching tabs keeps its
  // state. The unread list is recognised by index 1, so the order of `tabs` must not change
  // without this check.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('notification.notification')} isShowLeading={false} />
      <SecondaryTabBar tabs={tabs} activeTab={activeTab} onTabPress={setActiveTab} />
      {tabs.map((_, tab) => (
        <View key={tab} style={[styles.page, tab !== activeTab && styles.hidden]}>
          <NotificationListPage isUnread={tab === 1} onItemPress={open} Item={Item} />
        </View>
      ))}
    </View>
  )
})

/**
 * The bar holds no state: the parent owns the active index and changes it in `onTabPress`.
 */
type TabBarProps = {
  /**
   * `labelTx` is a translation key and also the React key, so two tabs must not share one.
   */
  tabs: { labelTx: string; count: number }[]
  activeTab: number
  onTabPress: (tab: number) => void
}

/** Tabs of equal width, each with how many rows it has. */
export const SecondaryTabBar = ({ tabs, activeTab, onTabPress }: TabBarProps) => (
  <View style={styles.tabs} accessibilityRole="tablist">
    {tabs.map(({ labelTx, count }, tab) => {
      // The one flag drives the underline, the bold label, the badge colours and what a screen
      // reader is told. A badge appears only above zero, so an empty list shows its label alone.
      const isActive = tab === activeTab
      return (
        <TouchableOpacity
          key={labelTx}
          style={[styles.tab, isActive && styles.activeTab]}
          onPress={() => onTabPress(tab)}
          accessibilityRole="tab"
          aria-selected={isActive}
          testID={`notification-tab-${tab}`}
        >
          <Text tx={labelTx} style={[styles.label, isActive && styles.activeLabel]} />
          {count > 0 && (
            <View style={[styles.badge, isActive && styles.activeBadge]}>
              <Text text={String(count)} style={[styles.count, isActive && styles.activeCount]} />
            </View>
          )}
        </TouchableOpacity>
      )
    })}
  </View>
)

/**
 * Each tab has a transparent border of the same width as the active one, so selecting it changes a
 * colour and moves nothing.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  page: { flex: 1 },
  hidden: { display: 'none' },
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: AppColors.color_EAECF0 },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(8),
    height: verticalScale(48),
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  activeTab: { borderColor: AppColors.primaryColor },
  label: texts.body,
  activeLabel: { fontFamily: FontText.ROBOTO_BOLD },
  badge: {
    minWidth: 24,
    height: 24,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_EAECF0,
    backgroundColor: AppColors.color_F0F1F2,
  },
  activeBadge: { borderColor: AppColors.primaryColor, backgroundColor: AppColors.color_FFF7F9 },
  count: { ...texts.detail, color: AppColors.text },
  activeCount: { color: AppColors.textRed },
})
