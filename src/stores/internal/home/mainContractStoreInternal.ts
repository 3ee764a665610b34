import type { Store } from '@/core/store'

export class mainContractStoreInternal {
  interval?: ReturnType<typeof setInterval>
  totalNotiUnread = ''
  isDisableBtn = false
  dayToExpire = Infinity
  typeWarning = ''

  constructor(readonly store: Store) {}

  async getNotification() {}

  setIsDisableBtn(isDisabled: boolean) {
    this.isDisableBtn = isDisabled
  }

  setDayToExpire(days: number) {
    this.dayToExpire = days
  }

  setTypeWarning(type: string) {
    this.typeWarning = type
  }

  clearIntervalNotification() {
    clearInterval(this.interval)
  }
}
