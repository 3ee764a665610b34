import { AuthApisInternal } from '@/core/api/endpoints'
import { ListContractType as List } from '@/core/constants'
import type { NotificationRecord } from '@/stores/contract/notifications/NotificationList'
import { NotificationStore } from '@/stores/contract/notifications/NotificationStore'
import type { Target } from '@/stores/contract/notifications/notificationTarget'

/** These only tell something. */
const WITHOUT_TARGET = [17, 68, 75]
const ON_THE_WEB_SITE = [7, 8, 39, ...Array.from({ length: 20 }, (_, i) => 41 + i), 96, 98]

const LISTS: Record<number, number | undefined> = {
  82: List.MY_DOC_GET_PARTNER,
  95: List.NEGOTIATE_CONTRACT,
  97: List.NEGOTIATE_CONTRACT,
}

export class NotificationStoreInternal extends NotificationStore {
  /** The list that was on show before a notification named another one for its document. */
  private listTypeBefore?: number = undefined

  protected get listUrl() {
    return AuthApisInternal.getFullNotificationNew
  }

  protected get listOfType() {
    return LISTS
  }

  get maySkipQuestion() {
    return false
  }

  targetOf({ notitficationType: type, contractId }: NotificationRecord): Target {
    if (ON_THE_WEB_SITE.includes(type)) return 'webSite'
    return contractId && !WITHOUT_TARGET.includes(type) ? 'contract' : 'nothing'
  }

  openContract(...notification: Parameters<NotificationStore['openContract']>) {
    this.listTypeBefore = this.siblings.list.listType
    super.openContract(...notification)
  }

  /** Once the document is closed, the list's tab has its own type again. */
  putListTypeBack() {
    if (this.listTypeBefore !== undefined) this.siblings.list.setListType(this.listTypeBefore)
    this.listTypeBefore = undefined
  }
}
