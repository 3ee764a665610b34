import type { Store } from '@/core/store'

export class MainContractStore {
  interval?: ReturnType<typeof setInterval>
  totalNotiUnread: number | string = 0
  isShowNotificationCSKH = false
  listDataCSKH: object[] = []
  isDisableBtn = false
  isVerifySubject = false
  listType?: number

  constructor(readonly store: Store) {}

  async getNotification() {}

  async getShowNotification() {}

  clearIntervalNotification() {
    clearInterval(this.interval)
  }

  setShowNotificationCSKH(isShown: boolean) {
    this.isShowNotificationCSKH = isShown
  }

  setListDataCSKH(notices: object[]) {
    this.listDataCSKH = notices
  }

  setListType(listType: number) {
    this.listType = listType
  }
}
