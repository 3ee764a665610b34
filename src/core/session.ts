import { showMessage } from '@/core/alerts'
import { CONFIGS } from '@/core/config'
import { DialogService, DialogType, globalLoading, ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { replace } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import { storage } from '@/core/storage'
import { hideToastNotify } from '@/core/toasts'

const EXPIRED = '0x00111'
const LOGGED_OUT = '0x00102'

/** Tells whether a refused request found the session ended. */
export const isSessionEnd = (reply: { code?: string }) => reply.code === EXPIRED || reply.code === LOGGED_OUT

/** The request belonged to a session that is over; the user is told so once, by the functions below. */
export class SessionEnded extends Error {}

/** Closes the dialogs that act on a contract. */
export const closeContractActions = () => {
  const { contractActionStore, contractActionStoreInternal, confirmModalStore } = rootStore()
  contractActionStore.resetAllModalsOnLogout()
  contractActionStoreInternal.resetAllModalsOnLogout()
  if (confirmModalStore.isVisible) confirmModalStore.closeModal()
}

/** Closes every dialog that lies above the screens. */
export const closeDialogs = () => {
  closeContractActions()
  ModalController.hideModal()
  DialogService.hide()
}

const leave = async () => {
  rootStore().endWork()
  closeDialogs()
  globalLoading.clear()
  hideToastNotify()
  await storage.remove(CONFIGS.QUILLON_TOKEN_KEY)
  replace('login')
}

/** Tells that the session has ended and leads to the sign-in, however many callers find it out. */
export const endSession = (message?: string) => {
  rootStore().endWork()
  if (lastWord.isSpoken) return
  showMessage(message || i18n.t('popUp.sessionExpired'), async () => {
    await leave()
    lastWord.isSpoken = false
  })
  lastWord.isSpoken = true
}

const tellExpiry = () =>
  DialogService.show({
    type: DialogType.alert,
    title: i18n.t('popUp.sessionExpiredTitle'),
    message: i18n.t('popUp.sessionExpiredMessage'),
    confirmText: i18n.t('alert.OK'),
  })

const expire = async () => {
  const isToldAlready = lastWord.isSpoken
  lastWord.isSpoken = true
  await leave()
  if (isToldAlready) return
  setTimeout(() => {
    lastWord.isSpoken = false
    tellExpiry()
  }, 1000)
}

let expiry: Promise<void> | undefined

/** The service takes the token no longer: back to the sign-in at once. Requests that fail together end it once. */
export const expireSession = () => {
  expiry ??= expire().finally(() => {
    expiry = undefined
  })
  return expiry
}
