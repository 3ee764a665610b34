import { i18n } from '@/core/i18n'
import { showAlert } from '@/platform/alert'
import type { AlertOptions } from '@/platform/alert.types'

/** A message in the system's dialog, with one button; `onRead` follows when it is pressed. */
export const showMessage = (message?: string, onRead?: () => void, options?: AlertOptions) =>
  showAlert(i18n.t('alert.alert'), message, [{ text: i18n.t('alert.OK'), onPress: onRead }], options)
