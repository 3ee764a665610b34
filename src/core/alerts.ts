import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { showAlert } from '@/platform/alert'

/**
 * A message in the system's dialog, with one button; `onRead` follows when it is pressed, and also when another dialog
 * has taken the message's place.
 */
export const showMessage = (message?: string, onRead?: () => void) => {
  if (lastWord.isSpoken) return
  showAlert(i18n.t('alert.alert'), message, [{ text: i18n.t('alert.OK'), onPress: onRead }], {
    cancelable: false,
    onDismiss: onRead,
  })
}
