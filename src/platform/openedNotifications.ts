import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type Notification,
  type NotificationResponse,
} from 'expo-notifications'

export const remoteTrigger = ({ request: { trigger } }: Notification) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined

/**
 * Taps on the notifications that came by push, or on those that the app posted itself. A tap that started the app is
 * kept for the first who asks and may also arrive as an event: each is handed over once.
 */
export const openedNotifications = (pushed: boolean) => {
  let last: string | undefined

  const take = ({ notification }: NotificationResponse) => {
    const id = `${notification.request.identifier} ${notification.date}`
    if (Boolean(remoteTrigger(notification)) !== pushed || id === last) return null
    last = id
    clearLastNotificationResponse()
    return notification
  }

  return {
    fromLaunch: () => {
      const response = getLastNotificationResponse()
      return response && take(response)
    },
    listen: (listener: (notification: Notification) => void) => {
      const subscription = addNotificationResponseReceivedListener((response) => {
        const notification = take(response)
        if (notification) listener(notification)
      })
      return () => subscription.remove()
    },
  }
}
