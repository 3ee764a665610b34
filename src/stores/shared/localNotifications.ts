import { localNotifications } from '@/platform/localNotifications'
import type { PushData } from '@/platform/push.types'

/** Also named in `app.json`, for the messages that the system shows while the app is closed. */
export const CHANNEL = 'parvela'

/** The notifications that the app posts itself. */
export const LocalNotificationService = {
  configure(onOpenNotification: (data: PushData) => void) {
    localNotifications.onOpened(onOpenNotification)
    const name = 'Parvela_notify_channel'
    void localNotifications.createChannel({ id: CHANNEL, name, description: name })
  },

  removeAllNotification: () => localNotifications.removeAllDelivered(),
}
