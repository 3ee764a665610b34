import { AuthApisInternal } from '@/core/api/endpoints'
import { internalEdition } from '@/core/edition'
import { NotificationStore } from '@/stores/contract/notifications/NotificationStore'

export class NotificationStoreInternal extends NotificationStore {
  get edition() {
    return internalEdition
  }

  protected get listUrl() {
    return AuthApisInternal.getFullNotificationNew
  }
}
