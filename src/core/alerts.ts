import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { showAlert } from '@/platform/alert'
import { leaveApp } from '@/platform/backKey'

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

/** The back key of a first screen closes the app, if that is what the user wants. */
export const askToLeave = () =>
  showAlert(
    i18n.t('alert.closeApp'),
    i18n.t('alert.closeAppQuestion'),
    [
      { text: i18n.t('alert.cancel'), style: 'cancel' },
      { text: i18n.t('alert.OK'), onPress: leaveApp },
    ],
    { cancelable: false },
  )
