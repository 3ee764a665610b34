import type { Store } from '@/core/store'

export class mainContractStoreInternal {
  interval?: ReturnType<typeof setInterval>
  totalNotiUnread = ''
  isDisableBtn = false

  constructor(readonly store: Store) {}

  async getNotification() {}

  clearIntervalNotification() {
    clearInterval(this.interval)
  }
}
