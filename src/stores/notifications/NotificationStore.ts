import { accepted, ask, submit } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { ListContractType, RouterName } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import type { Navigation } from '@/core/navigationRef'
import { observableStore } from '@/core/observableStore'
import { showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { NotificationList, type NotificationRecord } from '@/stores/notifications/NotificationList'
import { targetOf } from '@/stores/notifications/notificationTarget'
import { EditionStore } from '@/stores/shared/EditionStore'

const DIGITISED = 82

const LISTS: Record<number, number | undefined> = {
  [DIGITISED]: ListContractType.MY_DIGITAL_CONTRACT,
  95: ListContractType.NEGOTIATE_CONTRACT,
  96: ListContractType.NEGOTIATE_CONTRACT,
  97: ListContractType.NEGOTIATE_CONTRACT,
  98: ListContractType.SHARED_FROM_PARTNER,
}

export class NotificationStore extends EditionStore {
  notificationListAll = this.newList(false)
  notificationListUnread = this.newList(true)
  /** The type of the notification that was opened last. */
  typeNoti = 0
  /** The user has chosen not to be asked again before a notification is deleted. */
  skipDeleteConfirmThisSession = false

  /** One page of the edition's notifications. */
  protected get listUrl() {
    return AuthApis.getFullNotification
  }

  /** Where the lists go with a notification's contract. */
  protected get listOfType() {
    return LISTS
  }

  /** A digitised contract has a record of its own. */
  protected isDigitised(type: number): boolean {
    return type === DIGITISED
  }

  get maySkipQuestion() {
    return true
  }

  /** The answers to the question before a deletion. */
  get answersTx() {
    return { no: 'common.cancel2', yes: 'common.agree' }
  }

  /** What a tap on a notification leads to. */
  targetOf(notification: NotificationRecord) {
    return targetOf(notification)
  }

  private newList(isUnread: boolean) {
    return observableStore(new NotificationList(this.store, this.edition, { url: this.listUrl, isUnread }))
  }

  private get lists() {
    return [this.notificationListAll, this.notificationListUnread]
  }

  async comp() {
    await Promise.all(this.lists.map((list) => list.reload()))
  }

  resetNotificationState() {
    for (const list of this.lists) list.forget()
  }

  /** The user need not wait for it, nor hear of it. */
  async updateStatusNotification(id: Id) {
    const { home } = this.siblings
    for (const list of this.lists) list.showRead(id, true)
    const reply = await ask(this.edition.apis.updateStatusNotification(id)).catch((error) => logError(error))
    if (!reply?.success) return this.lists.forEach((list) => list.showRead(id, false))
    this.notificationListUnread.drop(id)
    // A count such as "99+" stays: how many there are is not known.
    const unread = Number(home.totalNotiUnread)
    if (unread > 0) home.setTotalNotiUnread(home.unreadText(unread - 1))
  }

  async deleteNotification(id: Id) {
    if (!(await busy(() => accepted(ask(this.edition.apis.deleteNotification(id)))))) return
    void this.comp()
    showToastSuccess(i18n.t('notification.deleteSuccess'))
  }

  async markAllAsRead() {
    await busy(async () => {
      if (!(await accepted(submit(this.edition.apis.readAllNotification, { body: null })))) return
      showToastSuccess(i18n.t('notification.markAllAsReadSuccess'))
      const { home } = this.siblings
      home.setTotalNotiUnread(home.unreadText(0))
      await this.comp()
    })
  }

  /** Opens the contract that a notification is about. */
  openContract(notification: NotificationRecord, navigation: Navigation) {
    const { contractId, contractCode, contractName, contractAllName, notitficationType: type } = notification
    if (!contractId) return
    const { list, detail } = this.siblings
    const { listType } = list
    const named = this.listOfType[type]
    const contract = { id: contractId, contractId, code: contractCode ?? '', name: contractName ?? '' }
    const origin = { isDigitised: this.isDigitised(type), listType: named }
    list.setSelectedContract({ ...contract, allName: contractAllName ?? '' }, origin)
    detail.setIsFromNotificationScreen(true)
    this.typeNoti = type
    navigation.navigate(RouterName.DETAIL_CONTRACT, { listType })
    list.setListType(named ?? listType)
  }

  setSkipDeleteConfirmThisSession(isSkipped: boolean) {
    this.skipDeleteConfirmThisSession = isSkipped
  }
}
