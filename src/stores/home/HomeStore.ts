import { runInAction } from 'mobx'
import { showMessage } from '@/core/alerts'
import { ask, failureText, needed } from '@/core/api/answers'
import type { ApiReply } from '@/core/api/client'
import { CONFIGS } from '@/core/config'
import { ErrorCode } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { storage } from '@/core/storage'
import { logError } from '@/platform/monitoring'
import { capacity, type Expiries, NO_QUOTA, type Packages } from '@/stores/home/quota'
import { EditionStore } from '@/stores/shared/EditionStore'

/**
 * What the home stores of both editions share: the count of unread notifications, the state of the password, and what
 * is left of the enterprise's service packages.
 */
export abstract class HomeStore extends EditionStore {
  readonly loginStore = this.store.loginStore
  abstract totalNotiUnread: number | string
  interval?: ReturnType<typeof setInterval> = undefined
  /** The password has expired. */
  isDisableBtn = false
  isVerifySubject?: boolean = undefined
  /** Days until the password expires. */
  dayToExpire = Infinity
  /** Chooses the warning above the dashboard, see `core/serviceWarning`. */
  typeWarning = ''
  // What is left of the service packages, and what the service warns of. Until it is known, the amounts say nothing.
  arePackagesKnown = false
  /** Why they could not be read. */
  packagesError?: string = undefined
  contractQuantity = 0
  contract1MbQuantity = 0
  ekycQuantity = 0
  advanceEkycQuantity = 0
  smsTotalMoney = 0
  tsaTotalMoney = 0
  isBuyContract1Mb = false
  /** In `unitStorageDigitalContract`. */
  storageDigitalContract = '0'
  unitStorageDigitalContract = ''
  biggerThan10MBFileSizeQuantity = 0
  expireDateContractQuantity = ''
  expireDateContract1MbQuantity = ''
  expireDateStorageDigContract = ''
  warningContractQuantity = false
  warningContract1MbQuantity = false
  warningEkycQuantity = false
  warningAdvanceEkycQuantity = false
  warningSmsTotalMoney = false
  warningTsaTotalMoney = false
  warningStorageDigContract = false
  warningBiggerThan10MBFileSizeQuantity = false
  warningContractQuantityExpire = false
  warningContract1MbQuantityExpire = false
  warningStorageDigContractExpire = false

  private isTelling = false
  /** Drops answers to the last session. */
  protected readonly session = new Latest()

  /** How the tab bar and the lists show a count. */
  abstract unreadText(total: number): number | string

  /** The code of the warning that the packages call for, if any. */
  protected abstract warning(packages: Expiries): string | undefined

  /** One poll of the unread count. The tab screen repeats it for as long as it is open. */
  async getNotification() {
    const wanted = this.session.join()
    const isSignedIn = !!(await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY))
    if (!wanted()) return
    if (!isSignedIn) return this.clearIntervalNotification()
    try {
      // Nobody asked for it, so a lost connection is not told; the next poll may have one again.
      const url = this.edition.apis.getNotification
      const reply = await ask<{ totalUnread?: number }>(url, { isQuiet: true })
      if (!wanted()) return
      if (!reply.success) return this.tellRefusal(reply)
      runInAction(() => {
        this.totalNotiUnread = this.unreadText(reply.data?.totalUnread ?? 0)
      })
    } catch (error) {
      logError(error, 'unread notifications')
      if (wanted()) this.missUnread()
    }
  }

  /** Loads what is left of the service packages, chooses the warning and gives the service's record. */
  async getEnterpriseByService() {
    const wanted = this.session.join()
    const fail = (text: string) => runInAction(() => (this.packagesError = text))
    this.packagesError = undefined
    try {
      const reply = await ask<Packages>(this.edition.apis.getTotalCapacity)
      if (!wanted()) return
      if (reply.success) {
        const packages = needed(reply.data)
        runInAction(() => this.takePackages(packages))
        return packages
      }
      fail(reply.message || i18n.t('common.systemError'))
      this.tellRefusal(reply)
    } catch (error) {
      logError(error, 'service packages')
      if (wanted()) fail(failureText(error))
    }
  }

  private takePackages({ storageDigitalContract, biggerThan10MBFileSize, ...packages }: Packages) {
    for (const name of Object.keys(NO_QUOTA) as (keyof typeof NO_QUOTA)[])
      Object.assign(this, { [name]: packages[name] })
    this.arePackagesKnown = true
    this.isBuyContract1Mb = packages.isBuyContract1Mb
    this.biggerThan10MBFileSizeQuantity = biggerThan10MBFileSize
    this.expireDateContractQuantity = formatDate(packages.expireDateContractQuantity)
    this.expireDateContract1MbQuantity = formatDate(packages.expireDateContract1MbQuantity)
    this.expireDateStorageDigContract = formatDate(packages.expireDateStorageDigContract)
    this.typeWarning = this.warning(packages) ?? this.typeWarning
    const left = capacity(storageDigitalContract)
    this.storageDigitalContract = left.value
    this.unitStorageDigitalContract = left.unit
  }

  /** The count could not be read. The next poll may have a connection again. */
  protected missUnread() {}

  clearIntervalNotification() {
    clearInterval(this.interval)
  }

  end() {
    this.session.cancel()
    this.clearIntervalNotification()
  }

  /**
   * Says why the service refused; an account that still has to prove who it is would only be annoyed by it. A lasting
   * refusal meets each poll, so the next alert waits until this one is closed.
   */
  protected tellRefusal({ code, message }: ApiReply<unknown> & { success: false }) {
    if (code === ErrorCode.SILENT || !this.isVerifySubject || this.isTelling) return
    this.isTelling = true
    const close = () => runInAction(() => (this.isTelling = false))
    showMessage(message, close)
  }

  setTotalNotiUnread(total: number | string) {
    this.totalNotiUnread = total
  }

  setIsDisableBtn(isExpired: boolean) {
    this.isDisableBtn = isExpired
  }

  setVerifySubject(isVerified?: boolean) {
    this.isVerifySubject = isVerified
  }

  setDayToExpire(days: number) {
    this.dayToExpire = days
  }

  setTypeWarning(code: string) {
    this.typeWarning = code
  }
}
