import { ask, needed, tellFailure } from '@/core/api/answers'
import type { ApiReply } from '@/core/api/client'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { rootStore } from '@/core/root'
import { storage, StorageKeys } from '@/core/storage'
import { joined } from '@/core/text'
import { hideToastNotify, showToastError, showToastInfo, showToastNotify } from '@/core/toasts'
import { localNotifications } from '@/platform/localNotifications'
import { appInstanceId, logError, logLine } from '@/platform/monitoring'
import { push } from '@/platform/push'
import type { PushData, PushMessage } from '@/platform/push.types'
import { openWhenFree } from '@/stores/shared/gate'
import { CHANNEL, LocalNotificationService } from '@/stores/shared/localNotifications'
import { DIGITISED, targetOf } from '@/stores/shared/messageTarget'
import { selectContract, showScreen } from '@/stores/shared/showContract'
import { sessionEdition } from '@/stores/signIn/attempt'

type Contract = { id: string; code: string; name: string; [field: string]: unknown }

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
  /** Ends the wait for the contract of the message before. */
  private overtake = () => {}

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
   * Opens what a message names. It stays stored until that has opened: a message tapped before the sign-in, or one
   * whose contract did not load, is taken up again by the next sign-in. It doesn't tell its edition, so it belongs to
   * the one that was the first to take it up: elsewhere its number is another contract's.
   */
  async handleOpenNotify(data?: PushData, isReplay = false) {
    if (!data) return
    const { loginStore } = rootStore()
    const isMine = () => String(loginStore.userId) === data.userId
    const edition = isMine() ? sessionEdition(loginStore).name : ''
    if (isReplay && edition && data.edition && data.edition !== edition) return
    await storage.save(StorageKeys.NOTIFICATION_DATA, { ...data, edition })
    const userId = await storage.load<string>(StorageKeys.USER_ID)
    if (!userId) return showToastError(i18n.t('popUp.needLogin'))
    if (String(userId) !== data.userId) {
      if (isReplay) await forgetOpened()
      // Its own user has opened it before: whoever signs in after them hears nothing of it.
      if (data.edition) return
      return showToastError(i18n.t('popUp.noPermissionOnNotify'))
    }

    hideToastNotify()
    // The app has just started: the sign-in comes first, and takes the message up again.
    if (!isMine()) return
    const target = targetOf(data)
    if (!target) return forgetOpened()
    this.overtake()
    const isOpen = openWhenFree((wanted) => void this.open(data.contractId, target, isReplay, wanted))
    if (!isOpen && !isReplay) showToastInfo(i18n.t('popUp.opensLater'))
  }

  private async open(contractId: string, target: string, isReplay: boolean, wanted: () => boolean) {
    try {
      const isSameSession = rootStore().loginStore.attempts.join()
      const reply = contractId ? await this.loadContract(contractId) : undefined
      if (!wanted() || !isSameSession()) return
      const isDigitised = target === DIGITISED
      if (reply) this.selectContract(contractId, reply, isDigitised)
      showScreen(target)
      if (!reply || reply.success || isDigitised || isReplay) await forgetOpened()
    } catch (error) {
      if (wanted()) await tellFailure(error, 'opened message')
    }
  }

  private loadContract(id: string) {
    const overtaken = new Promise<undefined>((resolve) => (this.overtake = () => resolve(undefined)))
    const { apis } = sessionEdition(rootStore().loginStore)
    const load = () => ask<{ contractDTO: Contract }>(apis.getInfomationAcceptSign(id))
    return busy(() => Promise.race([load(), overtaken]))
  }

  private selectContract(id: string, reply: ApiReply<{ contractDTO: Contract }>, isDigitised: boolean) {
    if (reply.success) {
      const { contractDTO } = needed(reply.data)
      const name = isDigitised ? contractDTO.name : joined(contractDTO.code, contractDTO.name)
      return selectContract({ ...contractDTO, id, name }, { isDigitised })
    }
    // The detail reads the contract again, a digitised one from a record of its own, and tells why it can't.
    selectContract(placeholder(id), { isDigitised })
  }
}

export const FCMService = new FCMServiceImpl()

/** Starts both services for the run; the function it gives stops the listening. */
export const startPushMessages = () => {
  FCMService.register()
  LocalNotificationService.configure((data) => void FCMService.handleOpenNotify(data))
  return () => FCMService.unRegister()
}
