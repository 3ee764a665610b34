import {
  addNotificationReceivedListener,
  addPushTokenListener,
  dismissNotificationAsync,
  type FirebaseRemoteMessage,
  getDevicePushTokenAsync,
  getPresentedNotificationsAsync,
  type Notification,
  type NotificationTaskPayload,
  registerTaskAsync,
} from 'expo-notifications'
import { defineTask } from 'expo-task-manager'
import { AppState } from 'react-native'
import { logError } from '@/platform/monitoring'
import { openedNotifications, remoteTrigger } from '@/platform/openedNotifications'
import { permissions } from '@/platform/permissions'
import type { Push, PushData, PushMessage } from '@/platform/push.types'

const BACKGROUND_TASK = 'background-messages'

const opened = openedNotifications(true)

const fromRemote = ({ notification, data }: Pick<FirebaseRemoteMessage, 'notification' | 'data'>): PushMessage => ({
  notification: notification ? { title: notification.title ?? '', body: notification.body ?? '' } : undefined,
  data,
})

const toMessage = (notification: Notification): PushMessage => {
  const remote = remoteTrigger(notification)?.remoteMessage
  // Behind a notification that the system drew there is only the data.
  return remote
    ? fromRemote(remote)
    : { data: (notification.request.content.data ?? undefined) as PushData | undefined }
}

/**
 * Messages of data alone with a "title" or a "message" are also shown by expo-notifications itself, without the app's
 * texts. That notification appears at about the same time as the task runs, and gives way to the app's own.
 */
const removeDuplicate = async ({ data, messageId }: FirebaseRemoteMessage) => {
  const id = data.tag ?? messageId
  if (!id || !(data.title || data.message)) return
  for (let attempt = 0; attempt < 10; attempt++) {
    const shown = await getPresentedNotificationsAsync()
    if (shown.some(({ request }) => request.identifier === id)) return dismissNotificationAsync(id)
    await new Promise((resolve) => setTimeout(resolve, 100))
  }
}

export const push: Push = {
  hasPermission: async () => (await permissions.check('notifications')) === 'granted',
  requestPermission: async () => (await permissions.request('notifications')) === 'granted',
  getToken: async () => (await getDevicePushTokenAsync()).data,

  onTokenRefresh(listener) {
    const subscription = addPushTokenListener(({ data }) => listener(data))
    return () => subscription.remove()
  },

  onMessage(listener) {
    const subscription = addNotificationReceivedListener((notification) => {
      if (remoteTrigger(notification)) listener(toMessage(notification))
    })
    return () => subscription.remove()
  },

  onOpened: (listener) => opened.listen((notification) => listener(toMessage(notification))),

  async getLaunchMessage() {
    const notification = opened.fromLaunch()
    return notification && toMessage(notification)
  },

  setBackgroundHandler(handler) {
    defineTask<NotificationTaskPayload>(BACKGROUND_TASK, async ({ data: payload }) => {
      // The task also runs for messages in the foreground and for taps on buttons of a notification.
      if (AppState.currentState === 'active' || 'actionIdentifier' in payload) return
      const message = payload as unknown as FirebaseRemoteMessage
      await handler(fromRemote(message))
      if (!message.notification) await removeDuplicate(message)
    })
    registerTaskAsync(BACKGROUND_TASK).catch((error) => logError(error, 'push'))
  },
}
