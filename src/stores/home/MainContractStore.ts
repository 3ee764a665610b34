import { runInAction } from 'mobx'
import { ask, ifKnown, tellFailure } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { formatDateYYYYMMDD } from '@/core/dates'
import { Latest } from '@/core/latest'
import type { CareNotice } from '@/stores/home/careNotices'
import { HomeStore } from '@/stores/home/HomeStore'
import { listAccess } from '@/stores/home/listAccess'
import { NO_PACKAGES, warningCode } from '@/stores/home/quota'
import { NO_COUNTERS, STATISTICS } from '@/stores/home/statistics'

/** The contract editions' home: counters, what is left of the service packages, notices, unread notifications. */
export class MainContractStore extends HomeStore {
  totalNotiUnread: number | string = 0

  // Contracts in each list
  totalWaitSign = 0
  totalWaitApprove = 0
  totalKyNhay = 0
  totalChoXacNhan = 0
  digitalDocumentTotal = 0
  totalToiLap = 0
  staticDocumentNegotiate = 0
  totalReceived = 0
  totalCtyLap = 0
  totalNhanTuDoiTac = 0
  digitalEnterpriseCreateTotal = 0
  statisticDocumentShare = 0
  /** The period they are counted in. */
  dateStart?: Date = undefined
  dateEnd?: Date = undefined
  isShowLoading = false

  /** The list from which the user came by a link, the statistics or the management tab. */
  listType = 0

  listDataCSKH: CareNotice[] = []
  /** Fresh notices wait to be shown. */
  isShowNotificationCSKH = false

  private readonly counts = new Latest()
  private readonly notices = new Latest()

  unreadText(total: number) {
    return total > 999 ? '999+' : total
  }

  protected warning() {
    return warningCode(this)
  }

  get access() {
    return listAccess(this.loginStore)
  }

  /** Loads all that the home shows. */
  async comp() {
    Object.assign(this, NO_PACKAGES, NO_COUNTERS)
    this.isShowLoading = true
    this.isDisableBtn = false
    if (!(this.dayToExpire >= 0)) this.dayToExpire = Infinity
    await Promise.all([this.getEnterpriseByService(), this.getUserDashboard()])
    runInAction(() => {
      this.isShowLoading = false
    })
  }

  /** Counts the lists in the chosen period. */
  async getUserDashboard() {
    const wanted = this.counts.begin()
    const fromDate = formatDateYYYYMMDD(this.dateStart) || undefined
    const toDate = formatDateYYYYMMDD(this.dateEnd) || undefined
    const count = (typeOptions: number[]) => {
      const query = { fromDate, toDate, typeOptions: typeOptions.join(',') }
      return ask<Record<string, number | null>>(AuthApis.contractUserStatistic, { isQuiet: true, query })
    }
    try {
      const replies = await Promise.all(STATISTICS.map(({ typeOptions }) => count(typeOptions)))
      if (!wanted()) return
      runInAction(() =>
        replies.forEach((reply, at) => {
          if (!reply.success || !reply.data) return
          for (const [field, counter] of Object.entries(STATISTICS[at].counters)) this[counter] = reply.data[field] ?? 0
        }),
      )
    } catch (error) {
      // The counters that stand now are no answer.
      if (wanted()) await tellFailure(error, 'Dashboard counters')
    }
  }

  async submitFilterWithTime() {
    this.isShowLoading = true
    await this.getUserDashboard()
    runInAction(() => {
      this.isShowLoading = false
    })
  }

  /** Asks for notices of the customer care. */
  async getShowNotification() {
    const wanted = this.notices.begin()
    const notices = await ifKnown(ask<CareNotice[]>(AuthApis.showNotification))
    if (!wanted() || !notices?.length) return
    runInAction(() => {
      this.listDataCSKH = notices
      this.isShowNotificationCSKH = true
    })
  }

  /** The edition has changed: its notices are others. */
  changeModeSV() {
    return this.getShowNotification()
  }

  setListType(listType: number) {
    this.listType = listType
  }

  setDateStart(date?: Date) {
    this.dateStart = date
  }

  setDateEnd(date?: Date) {
    this.dateEnd = date
  }

  setListDataCSKH(notices: CareNotice[]) {
    this.listDataCSKH = notices
  }

  setShowNotificationCSKH(isShown: boolean) {
    this.isShowNotificationCSKH = isShown
  }
}
