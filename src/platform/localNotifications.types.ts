import type { PushData } from '@/platform/push.types'

export type LocalNotification = { id: string; channelId: string; title: string; body: string; data: PushData }

export type LocalNotifications = {
  /** A channel of the highest importance, with badge, vibration and lights. */
  createChannel: (channel: { id: string; name: string; description: string }) => Promise<void>
  post: (notification: LocalNotification) => Promise<void>
  /** The user tapped a notification that `post` showed. */
  onOpened: (listener: (data: PushData) => void) => () => void
  removeAllDelivered: () => Promise<void>
}
