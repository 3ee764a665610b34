import { makeAutoObservable, observable } from 'mobx'
import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { screenHeight } from '@/core/scaling'
import { capitalizeFirst, withFullStop } from '@/core/text'
import { NativeToast } from '@/platform/nativeToast'
import { vibrate } from '@/platform/vibration'

export type Toast = {
  type: 'success' | 'error' | 'warning' | 'info' | 'notify' | 'messageBottom'
  position: 'top' | 'bottom'
  /** Milliseconds on screen. */
  visibilityTime: number
  /** The title. */
  text1?: string
  /** The message. */
  text2?: string
  onPress?: () => void
}

/** How far a toast stands from the top edge. */
export const TOAST_TOP_OFFSET = screenHeight * 0.1

/** The toast on screen, which the app's toast host draws. A new one takes the place of the last. */
class Toasts {
  current: Toast | null = null
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { current: observable.ref, timer: false }, { autoBind: true })
  }

  show(toast: Toast) {
    clearTimeout(this.timer)
    this.current = toast
    this.timer = setTimeout(this.hide, toast.visibilityTime)
  }

  hide() {
    clearTimeout(this.timer)
    this.current = null
  }
}

export const toasts = new Toasts()

/** One voice for the service's messages: sentences with a full stop, without capitals and without a shout. */
export const ensureDotAtEnd = <T>(text: T) => {
  if (typeof text !== 'string' || !text) return text
  const sentences = capitalizeFirst(withFullStop(text.replace(/[¡!！]/g, '')))
  return sentences.replace(/(\. |\n)\S/g, (start) => start.toUpperCase())
}

const showCard = (type: Toast['type'], title: string, text: string | undefined, visibilityTime = 4000) => {
  if (lastWord.isSpoken) return
  toasts.show({ type, position: 'top', visibilityTime, text1: i18n.t(title), text2: text })
}

export const showToastSuccess = (text?: string, normalise = true) =>
  showCard('success', 'popUp.success', normalise ? ensureDotAtEnd(text) : text)

/** The service may refuse something without words. */
export const showToastError = (text?: string, normalise = true) => {
  const reason = text || i18n.t('common.systemError')
  showCard('error', 'popUp.fail', normalise ? ensureDotAtEnd(reason) : reason)
}

export const showToastInfo = (text?: string, normalise = true) =>
  showCard('info', 'alert.alert', normalise ? ensureDotAtEnd(text) : text)

/** Names and abbreviations keep their capitals without `normalise`. */
export const showToastAnounce = (text?: string, normalise = true) =>
  showCard('warning', 'alert.alert', normalise ? ensureDotAtEnd(text) : text, 3000)

/** Takes away the toast that is on screen now, and no later one. */
const takeAway = () => {
  const mine = toasts.current
  return () => {
    if (toasts.current === mine) toasts.hide()
  }
}

/** A failure told inside the dialog that it concerns. Gives back how to take it away with the dialog. */
export const showDialogError = (text: string, title = 'popUp.fail') => {
  showCard('error', title, ensureDotAtEnd(text), 3000)
  return takeAway()
}

/** A push message that arrives while the app is open. */
export const showToastNotify = (title: string, text: string, onPress: () => void) => {
  toasts.show({ type: 'notify', position: 'top', visibilityTime: 5000, text1: title, text2: text, onPress })
  vibrate(200)
}

/** Short guidance at the bottom, over a camera's picture. Gives back how to take it away with the camera. */
export const showToastBottomCustom = (text: string) => {
  toasts.show({ type: 'messageBottom', position: 'bottom', visibilityTime: 4000, text2: text })
  return takeAway()
}

export const hideToastNotify = () => toasts.hide()

const { SHORT, LONG, TOP, CENTER, BOTTOM } = NativeToast

/** The delayed notices leave a dialog time to close. */
const later = (text: string, duration: number, placement: number) => {
  setTimeout(() => NativeToast.showWithGravity(text, duration, placement), 500)
}

export const showToast = (text: string) => later(text, LONG, TOP)

export const showDelayedToastCenter = (text: string) => later(text, SHORT, CENTER)

export const showDelayedToastTop = (text: string) => later(text, SHORT, TOP)

export const showToastCenter = (text: string) => NativeToast.showWithGravity(text, SHORT, CENTER)

export const showToastBottom = (text: string) => NativeToast.showWithGravity(text, SHORT, BOTTOM)
