import type { Store } from '@/core/store'

export class mainContractStoreInternal {
  interval?: ReturnType<typeof setInterval>
  totalNotiUnread = ''
  isDisableBtn = false

  constructor(readonly store: Store) {}

  async getNotification() {}

  setIsDisableBtn(isDisabled: boolean) {
    this.isDisableBtn = isDisabled
  }

  clearIntervalNotification() {
    clearInterval(this.interval)
  }
}
