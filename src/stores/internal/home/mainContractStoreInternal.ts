import { runInAction } from 'mobx'
import { ask, ifKnown } from '@/core/api/answers'
import { AuthApisInternal } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { HomeStore } from '@/stores/home/HomeStore'
import type { Expiries } from '@/stores/home/quota'
import { listAccessInternal } from '@/stores/internal/home/listAccessInternal'
import { packageWarning } from '@/stores/internal/home/packageWarning'

/** Where each number of the service's answer goes. */
const COUNTERS = {
  totalWaitSign: 'statisticDocumentUserHandleSign',
  totalWaitApprove: 'statisticDocumentUserHandleSignApprove',
  totalKyNhay: 'statisticDocumentUserHandleSignInitial',
  totalToiLap: 'statisticDocumentUserCreated',
  totalDongDau: 'statisticDocumentUserHandleMark',
  totalReceived: 'statisticDocumentUserReceive',
  totalCtyLap: 'statisticDocumentEnterpriseCreate',
  totalNhanTuDoiTac: 'statisticDocumentEnterpriseReceived',
  digitalDocumentTotal: 'statisticDocumentDigital',
  totalIssueNumber: 'statisticDocumentIssueNumber',
  totalMyDocGetPartner: 'statisticDocumentUserHandleAuthorizeSetup',
  totalMyDocUserCreated: 'statisticPartnerDocumentUserCreated',
  statisticDocumentUsersAuthorizeTotal: 'statisticDocumentUsersAuthorizeTotal',
} as const

/** The internal edition's home: how many documents each list has, which lists there are, unread notifications. */
export class mainContractStoreInternal extends HomeStore {
  totalNotiUnread: number | string = ''
  /** Staff have nothing to prove. */
  isVerifySubject?: boolean = true

  // Documents in each list
  totalWaitSign = 0
  totalWaitApprove = 0
  totalKyNhay = 0
  totalToiLap = 0
  totalDongDau = 0
  totalReceived = 0
  totalCtyLap = 0
  totalNhanTuDoiTac = 0
  digitalDocumentTotal = 0
  totalIssueNumber = 0
  totalMyDocGetPartner = 0
  totalMyDocUserCreated = 0
  /** Of the user's own: those that somebody else sets up. */
  statisticDocumentUsersAuthorizeTotal = 0

  /** The sheet of the settings tab that tells about the enterprise. */
  isShowBottomSheetInformation = false
  private readonly counts = new Latest()

  unreadText(total: number) {
    if (total > 99) return '99+'
    return total > 0 ? String(total) : ''
  }

  /** Here the count rests until the tabs open again. */
  protected missUnread() {
    this.clearIntervalNotification()
  }

  protected warning(packages: Expiries) {
    return packageWarning(packages, this.dayToExpire)
  }

  /** The banner has something to say about the packages. */
  get isPackageExpiring() {
    return !!this.typeWarning && (this.warningContractQuantityExpire || this.warningStorageDigContractExpire)
  }

  get access() {
    return listAccessInternal(this.loginStore)
  }

  /** Counts the lists. Nobody hears of a failure: the numbers stay as they are. */
  async getUserDashboard() {
    const wanted = this.counts.begin()
    const counted = await ifKnown(ask<Record<string, number | null>>(AuthApisInternal.getUserDashboard))
    if (!wanted() || !counted) return
    runInAction(() => {
      for (const [counter, field] of Object.entries(COUNTERS)) Object.assign(this, { [counter]: counted[field] ?? 0 })
    })
  }

  setIsShowBottomSheetInformation(isShown: boolean) {
    this.isShowBottomSheetInformation = isShown
  }
}
