import { action, observable, runInAction } from 'mobx'
import type { ReactElement } from 'react'
import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { wait } from '@/core/wait'

/**
 * The overlays that any code can drive. The dialogs pass their calls to a host that the root component mounts once;
 * calls made before that do nothing.
 */

type Work = { name?: string; isPause?: boolean }

/** What the user waits for under the busy overlay, with its name if they are told. */
const works = observable.map<object, Work>([], { deep: false })

/** The busy overlay is up for as long as any work under it goes on. */
export const globalLoading = {
  get isShown() {
    return works.size > 0
  },
  get name() {
    return [...works.values()].find(({ name }) => name)?.name
  },
  /** Nothing is under way: the next dialog is about to open. */
  get isPause() {
    return [...works.values()].every((it) => it.isPause)
  },
  /** The user has left: nothing is waited for any more. */
  clear: action(() => works.clear()),
}

const covered = async <T>(work: () => Promise<T>, look: Work) => {
  runInAction(() => works.set(work, look))
  try {
    return await work()
  } finally {
    runInAction(() => works.delete(work))
  }
}

/** Covers the screen until the work has ended, however it ends. */
export const busy = <T>(work: () => Promise<T>, name?: string) => covered(work, { name })

/**
 * Lets one dialog close before the next one of the same journey opens. Meanwhile, and for the moment in which the next
 * one appears, no tap and no back key reaches the screen, and nothing from outside opens.
 *
 *   await afterDialog()
 *   if (wanted()) open()
 */
export const afterDialog = (milliseconds = 500) => covered(() => wait(milliseconds), { isPause: true })

export const DialogType = { alert: 'alert', warning: 'warning', none: 'none' } as const

export type DialogOptions = {
  type?: (typeof DialogType)[keyof typeof DialogType]
  title?: string
  message?: string | ReactElement
  confirmText?: string
  onClose?: () => void
}

type DialogHost = { current: { show: (options: DialogOptions) => void; hide: () => void } | null }

class DialogServiceImpl {
  dialogRef: DialogHost | null = null
  isShowing = false

  register(dialogRef: DialogHost) {
    this.dialogRef = dialogRef
  }

  unregister() {
    this.dialogRef = null
    this.isShowing = false
  }

  /** One dialog at a time: another one asked for meanwhile is dropped. */
  show(options: DialogOptions) {
    if (lastWord.isSpoken || this.isShowing || !this.dialogRef?.current) return
    this.isShowing = true
    this.dialogRef.current.show({ ...options, message: options.message || i18n.t('common.systemError') })
  }

  hide() {
    if (!this.dialogRef?.current) return
    this.isShowing = false
    this.dialogRef.current.hide()
  }

  /** The host says that its dialog has closed. */
  resetShowingState() {
    this.isShowing = false
  }
}

export const DialogService = new DialogServiceImpl()

type AlertModalHost = {
  current: { show: (message: string, openSettingsOnClose?: boolean) => void; hide: () => void } | null
}

/** The alert with a fixed title, whose button can also open the app's page of the system settings. */
export class ModalController {
  static modalRef: AlertModalHost | undefined

  static setModalRef(ref: AlertModalHost) {
    ModalController.modalRef = ref
  }

  static showModal(message?: string, openSettingsOnClose?: boolean) {
    if (lastWord.isSpoken) return
    ModalController.modalRef?.current?.show(message || i18n.t('common.systemError'), openSettingsOnClose)
  }

  static hideModal() {
    ModalController.modalRef?.current?.hide()
  }
}
