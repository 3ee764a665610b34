import { showMessage } from '@/core/alerts'
import { tellFailure } from '@/core/api/answers'
import { ApiRequest, type ApiReply } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { canOpen, RootNavigation, untilRouteExists } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import { endSession, isSessionEnd } from '@/core/session'
import { storage, StorageKeys } from '@/core/storage'
import { joined } from '@/core/text'
import { hideToastNotify, showToastError, showToastNotify } from '@/core/toasts'
import { localNotifications } from '@/platform/localNotifications'
import { appInstanceId, logError, logLine } from '@/platform/monitoring'
import { push } from '@/platform/push'
import type { PushData, PushMessage } from '@/platform/push.types'
import { CHANNEL, LocalNotificationService } from '@/stores/shared/localNotifications'

type Contract = { id: string; code: string; name: string; [field: string]: unknown }

/** The service does not let this user see the contract. The detail screen says so itself. */
const MAY_NOT_VIEW = '0x002200'

const placeholder = (id: string): Contract => ({
  id,
  code: '',
  name: ' - ',
  allName: '',
  status: null,
  processedAt: '',
})

const forgetOpened = () => storage.remove(StorageKeys.NOTIFICATION_DATA)

/** Receives push messages and opens the contract that a message names. */
class FCMServiceImpl {
  private hasBackgroundHandler = false
  private stopListening: (() => void)[] = []
  private openings = new Latest()

  registerBackgroundHandler() {
    if (this.hasBackgroundHandler) return
    this.hasBackgroundHandler = true
    push.setBackgroundHandler(this.handleBackgroundMessage)
  }

  register() {
    void appInstanceId().then((id) => storage.save(StorageKeys.INSTANCE_ID, id))
    void this.fetchToken()
    const open = ({ data }: PushMessage) => void this.handleOpenNotify(data)
    this.stopListening = [push.onOpened(open), push.onMessage(this.showInApp), push.onTokenRefresh(this.saveToken)]
    void push.getLaunchMessage().then((message) => message && open(message))
  }

  unRegister() {
    this.stopListening.forEach((stop) => stop())
  }

  /** A refused permission does not keep the phone from having a token. */
  private async fetchToken() {
    try {
      if (!(await push.hasPermission())) await push.requestPermission()
      const token = await push.getToken()
      if (token) await this.saveToken(token)
    } catch (error) {
      logError(error, 'push token')
    }
  }

  private saveToken = (token: string) => {
    logLine('A push token arrived')
    return storage.save(StorageKeys.FIREBASE_TOKEN, token)
  }

  /** A message for the user who is signed in, or for nobody in particular yet, shows as a toast. */
  private showInApp = async ({ notification, data = {} }: PushMessage) => {
    const userId = await storage.load<string>(StorageKeys.USER_ID)
    if (userId && String(userId) !== data.userId) return
    const title = notification?.title || data.subtitle || ''
    const text = notification?.body || data.body || data.message || ''
    showToastNotify(`[PARVELA] 📝\n${title}`, text, () => void this.handleOpenNotify(data))
  }

  /** The system shows a message with a notification part by itself; one with data alone is posted here. */
  private handleBackgroundMessage = async ({ notification, data = {} }: PushMessage) => {
    if (notification) return
    await localNotifications.post({
      id: String(Date.now()),
      channelId: CHANNEL,
      title: data.title || data.subtitle || '[PARVELA]',
      body: data.body || data.message || '',
      data,
    })
  }

  /**
   * Opens what a message names. It stays stored until that has opened: a message tapped before the sign-in, or one whose
   * contract did not load, is taken up again by the next sign-in.
   */
  async handleOpenNotify(data?: PushData, isReplay = false) {
    if (!data) return
    if (!isReplay) await storage.save(StorageKeys.NOTIFICATION_DATA, data)
    const isSameSession = rootStore().loginStore.attempts.join()
    const userId = await storage.load<string>(StorageKeys.USER_ID)
    if (!userId) return showToastError(i18n.t('popUp.needLogin'))
    if (String(userId) !== data.userId) {
      if (isReplay) await forgetOpened()
      return showToastError(i18n.t('popUp.noPermissionOnNotify'))
    }

    hideToastNotify()
    // The app has just started: the sign-in comes first, and takes the message up again.
    if (data.route && !(isReplay ? await untilRouteExists(data.route) : canOpen(data.route))) return

    try {
      await this.open(data, isReplay, isSameSession)
    } catch (error) {
      await tellFailure(error, 'opened message')
    }
  }

  private async open({ contractId, route }: PushData, isReplay: boolean, isSameSession: () => boolean) {
    if (!isSameSession()) return
    const isLast = this.openings.begin()
    const load = () => ApiRequest<{ contractDTO: Contract }>(AuthApis.getInfomationAcceptSign(contractId))
    const reply = contractId ? await busy(load) : undefined
    if (!isLast() || !isSameSession()) return
    if (contractId && reply) this.selectContract(contractId, reply)
    if (route) RootNavigation.globalNavigate(route)
    if (reply?.success || isReplay) await forgetOpened()
  }

  private selectContract(id: string, reply: ApiReply<{ contractDTO: Contract }>) {
    if (reply.success) {
      const { contractDTO } = reply.data
      return this.setSelectedContract(id, { ...contractDTO, name: joined(contractDTO.code, contractDTO.name) })
    }
    this.setSelectedContract(id, placeholder(id))
    if (isSessionEnd(reply)) endSession(reply.message)
    else if (reply.code !== MAY_NOT_VIEW) showMessage(reply.message)
  }

  /** All stores change together, once the answer is there: until then the user may be signing another contract. */
  private setSelectedContract(id: string, contract: Contract) {
    const { detailContractStore, viewFileStore, stepOneStore } = rootStore()
    stepOneStore.setFileId(id)
    detailContractStore.setSelectedContract({ ...contract })
    viewFileStore.setSelectedContract({ ...contract })
  }
}

export const FCMService = new FCMServiceImpl()

/** Starts both services for the run; the function it gives stops the listening. */
export const startPushMessages = () => {
  FCMService.register()
  LocalNotificationService.configure((data) => void FCMService.handleOpenNotify(data))
  return () => FCMService.unRegister()
}
