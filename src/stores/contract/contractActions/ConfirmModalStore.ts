/*
 * Holds what a confirmation dialog shows; closing and confirming both just hide it and leave its
 * texts in place.
 */
import type { ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'

export class ConfirmModalStore {
  isVisible = false
  title = ''
  message = ''
  cancelText = ''
  confirmText = ''
  icon?: ImageSourcePropType
  highlightedText?: string | string[]
  messageComponent?: ReactNode

  closeModal() {
    this.isVisible = false
  }

  confirm() {
    this.isVisible = false
  }
}
