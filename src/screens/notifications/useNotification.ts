import { useStore } from '@/core/storeContext'

/** Whether the notification tab has something new. Call it in an observer. */
export const useNotification = () => {
  const { mainStore, notificationStore } = useStore()
  const { totalNotiUnread } = mainStore
  const hasCounted = typeof totalNotiUnread === 'string' || totalNotiUnread > 0
  return { hasUnread: hasCounted || notificationStore.notificationListUnread.dataSearch.length > 0 }
}
