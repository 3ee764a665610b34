import { AuthApisInternal } from '@/core/api/endpoints'
import { NotificationStore } from '@/stores/contract/notifications/NotificationStore'

export class NotificationStoreInternal extends NotificationStore {
  protected get listUrl() {
    return AuthApisInternal.getFullNotificationNew
  }
}
