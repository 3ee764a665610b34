/*
 * Keeps flags, a list and figures in memory for other code to read. The setters overwrite one
 * field each and check nothing, so callers answer for the values.
 */
import type { Store } from '@/core/store'

export class MainContractStore {
  interval?: ReturnType<typeof setInterval>
  totalNotiUnread: number | string = 0
  isShowNotificationCSKH = false
  listDataCSKH: object[] = []
  isDisableBtn = false
  isVerifySubject = false
  /**
   * Infinity compares as greater than any finite limit, so nothing looks close to expiry before a
   * number is set.
   */
  dayToExpire = Infinity
  typeWarning = ''
  listType?: number

  constructor(readonly store: Store) {}

  async getNotification() {}

  async getShowNotification() {}

  clearIntervalNotification() {
    // Stops the timer but leaves its handle in the field; with no timer set, clearInterval does
    // nothing.
    clearInterval(this.interval)
  }

  setShowNotificationCSKH(isShown: boolean) {
    this.isShowNotificationCSKH = isShown
  }

  setListDataCSKH(notices: object[]) {
    this.listDataCSKH = notices
  }

  setIsDisableBtn(isDisabled: boolean) {
    this.isDisableBtn = isDisabled
  }

  setVerifySubject(isVerified: boolean) {
    this.isVerifySubject = isVerified
  }

  setDayToExpire(days: number) {
    this.dayToExpire = days
  }

  setTypeWarning(type: string) {
    this.typeWarning = type
  }

  setListType(listType: number) {
    this.listType = listType
  }
}
