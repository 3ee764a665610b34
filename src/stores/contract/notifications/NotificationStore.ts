import type { Store } from '@/core/store'

export class NotificationStore {
  notificationListUnread: { data: object[] } = { data: [] }
  /** The type of the notification that was opened last. */
  typeNoti = 0
  /** The user has chosen not to be asked again before a notification is deleted. */
  skipDeleteConfirmThisSession = false

  constructor(readonly store: Store) {}

  setSkipDeleteConfirmThisSession(isSkipped: boolean) {
    this.skipDeleteConfirmThisSession = isSkipped
  }
}
