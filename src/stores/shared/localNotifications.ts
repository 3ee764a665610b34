import { localNotifications } from '@/platform/localNotifications'
import type { PushData } from '@/platform/push.types'

export const CHANNEL = 'parvela'

/** The notifications that the app posts itself. */
class LocalNotificationServiceImpl {
  onOpenNotification: ((data: PushData) => void) | null = null

  configure(onOpenNotification: (data: PushData) => void) {
    this.onOpenNotification = onOpenNotification
    localNotifications.onOpened((data) => this.onOpenNotification?.(data))
    const name = 'Parvela_notify_channel'
    void localNotifications.createChannel({ id: CHANNEL, name, description: name })
  }

  removeAllNotification() {
    return localNotifications.removeAllDelivered()
  }
}

export const LocalNotificationService = new LocalNotificationServiceImpl()
