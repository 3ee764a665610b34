import { runInAction } from 'mobx'
import { showMessage } from '@/core/alerts'
import { ApiRequest, type ApiReply } from '@/core/api/client'
import { CONFIGS } from '@/core/config'
import { Latest } from '@/core/latest'
import { storage } from '@/core/storage'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'

/** The service has nothing to say about this to the user. */
const SILENT = '0x00129'

/** What the home stores of both editions share: the count of unread notifications and the state of the password. */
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
  private isTelling = false
  /** Drops answers for the last user. */
  protected readonly session = new Latest()

  /** How the tab bar and the lists show a count. */
  abstract unreadText(total: number): number | string

  /** One poll of the unread count. The tab screen repeats it for as long as it is open. */
  async getNotification() {
    const wanted = this.session.join()
    if (!(await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY))) return this.clearIntervalNotification()
    try {
      // Nobody asked for it, so a lost connection is not told; the next poll may have one again.
      const url = this.edition.apis.getNotification
      const reply = await ApiRequest<{ totalUnread?: number }>(url, 'GET', null, null, undefined, false)
      if (!wanted()) return
      if (!reply.success) return this.tellRefusal(reply)
      runInAction(() => {
        this.totalNotiUnread = this.unreadText(reply.data?.totalUnread ?? 0)
      })
    } catch (error) {
      logError(error, 'unread notifications')
    }
  }

  clearIntervalNotification() {
    clearInterval(this.interval)
  }

  end() {
    this.clearIntervalNotification()
  }

  /**
   * Says why the service refused; an account that still has to prove who it is would only be annoyed by it. A lasting
   * refusal meets each poll, so the next alert waits until this one is closed.
   */
  protected tellRefusal({ code, message }: ApiReply<unknown> & { success: false }) {
    if (code === SILENT || !this.isVerifySubject || this.isTelling) return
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
