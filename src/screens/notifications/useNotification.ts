import { useStores } from '@/core/edition'

/** Whether the notification tab has something new. Call it in an observer. */
export const useNotification = () => {
  const { home, notifications } = useStores()
  const { totalNotiUnread: count } = home
  const hasCounted = typeof count === 'string' ? count !== '' : count > 0
  return { hasUnread: hasCounted || notifications.notificationListUnread.dataSearch.length > 0 }
}
