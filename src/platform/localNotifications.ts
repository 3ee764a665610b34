/*
 * Shows the app's own notifications through expo-notifications and reports the taps on them. The
 * data given to `post` travels inside the notification and comes back to the listener of
 * `onOpened`.
 */
import {
  AndroidImportance,
  dismissAllNotificationsAsync,
  type Notification,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
} from 'expo-notifications'
import type { LocalNotifications } from '@/platform/localNotifications.types'
import { openedNotifications } from '@/platform/openedNotifications'
import type { PushData } from '@/platform/push.types'

/**
 * False picks the taps on notifications without a push trigger.
 */
const opened = openedNotifications(false)

const dataOf = ({ request }: Notification) => request.content.data as PushData

export const localNotifications: LocalNotifications = {
  async createChannel({ id, name, description }) {
    await setNotificationChannelAsync(id, {
      name,
      description,
      importance: AndroidImportance.MAX,
      showBadge: true,
      enableVibrate: true,
      enableLights: true,
    })
  },

  async post({ id, channelId, title, body, data }) {
    await scheduleNotificationAsync({ identifier: id, content: { title, body, data }, trigger: { channelId } })
  },

  onOpened(listener) {
    // The tap that started the app came before any listener, so it has to be asked for.
    const launch = opened.fromLaunch()
    if (launch) listener(dataOf(launch))
    return opened.listen((notification) => listener(dataOf(notification)))
  },

  removeAllDelivered: dismissAllNotificationsAsync,
}
