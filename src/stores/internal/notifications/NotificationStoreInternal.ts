import { AuthApisInternal } from '@/core/api/endpoints'
import { ListContractType as List } from '@/core/constants'
import type { NotificationRecord } from '@/stores/notifications/NotificationList'
import { NotificationStore } from '@/stores/notifications/NotificationStore'
import type { Target } from '@/stores/notifications/notificationTarget'

/** These only tell something. */
const WITHOUT_TARGET = [17, 68, 75]
const ON_THE_WEB_SITE = [7, 8, 39, ...Array.from({ length: 20 }, (_, i) => 41 + i), 96, 98]

const LISTS: Record<number, number | undefined> = {
  82: List.MY_DOC_GET_PARTNER,
  95: List.NEGOTIATE_CONTRACT,
  97: List.NEGOTIATE_CONTRACT,
}

export class NotificationStoreInternal extends NotificationStore {
  /** The list that a notification has named for its document, and the one that was on show before. */
  private named?: { type: number; before: number } = undefined

  protected get listUrl() {
    return AuthApisInternal.getFullNotificationNew
  }

  protected get listOfType() {
    return LISTS
  }

  protected isDigitised() {
    return false
  }

  get maySkipQuestion() {
    return false
  }

  get answersTx() {
    return { no: 'common.close', yes: 'common.confirm' }
  }

  targetOf({ notitficationType: type, contractId }: NotificationRecord): Target {
    if (ON_THE_WEB_SITE.includes(type)) return 'webSite'
    return contractId && !WITHOUT_TARGET.includes(type) ? 'contract' : 'nothing'
  }

  openContract(...notification: Parameters<NotificationStore['openContract']>) {
    const { list } = this.siblings
    const { listType: before } = list
    super.openContract(...notification)
    if (list.listType === before) return
    // Of several documents opened one after the other, the first has found the list as the user left it.
    this.named = { type: list.listType, before: this.named?.type === before ? this.named.before : before }
  }

  /** Once the document is closed, the list's tab has its own type again, unless the user has chosen another since. */
  putListTypeBack() {
    const { list } = this.siblings
    if (this.named?.type === list.listType) list.setListType(this.named.before)
    this.named = undefined
  }
}
