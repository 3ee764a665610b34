import type { ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { i18n } from '@/core/i18n'

type Words = {
  title: string
  message: string
  confirmText: string
  cancelText: string
  icon?: ImageSourcePropType
  /** Words of the message to stress. */
  highlightedText?: string | string[]
  /** Drawn in place of the message. */
  messageComponent?: ReactNode
  /** A tap beside the question, and the back key, are its "cancel". */
  canDismiss?: boolean
}

/** A class, because MobX would make observable copies of a plain object's pictures and elements. */
class Question {
  constructor(
    readonly words: Words,
    readonly onConfirm?: () => unknown,
    readonly onClose?: () => unknown,
  ) {}
}

/** The app's one question with two answers. A new question takes the place of one that is still open. */
export class ConfirmModalStore {
  private question: Question | undefined = undefined

  get isVisible() {
    return !!this.question
  }

  get title() {
    return this.question?.words.title ?? ''
  }

  get message() {
    return this.question?.words.message ?? ''
  }

  get messageComponent() {
    return this.question?.words.messageComponent
  }

  get icon() {
    return this.question?.words.icon
  }

  get highlightedText() {
    return this.question?.words.highlightedText
  }

  get canDismiss() {
    return this.question?.words.canDismiss ?? false
  }

  get confirmText() {
    return this.question?.words.confirmText ?? ''
  }

  get cancelText() {
    return this.question?.words.cancelText ?? ''
  }

  openModal(
    message: string,
    onConfirm?: () => unknown,
    title = i18n.t('alert.alert'),
    messageComponent?: ReactNode,
    confirmText = i18n.t('common.continue'),
    cancelText = i18n.t('common.skip'),
    onClose?: () => unknown,
  ) {
    this.question = new Question({ title, message, messageComponent, confirmText, cancelText }, onConfirm, onClose)
  }

  openModalWithIcon({
    title = i18n.t('alert.alert'),
    confirmText = i18n.t('common.agree'),
    cancelText = i18n.t('common.skip'),
    onConfirmCallback,
    onCloseCallback,
    ...words
  }: Partial<Omit<Words, 'messageComponent'>> & {
    message: string
    onConfirmCallback?: () => unknown
    onCloseCallback?: () => unknown
  }) {
    this.question = new Question({ ...words, title, confirmText, cancelText }, onConfirmCallback, onCloseCallback)
  }

  /** The question is gone before its answer runs, so that the answer may ask the next one. */
  confirm() {
    this.take()?.onConfirm?.()
  }

  closeModal() {
    this.take()?.onClose?.()
  }

  private take() {
    const { question } = this
    this.question = undefined
    return question
  }
}
