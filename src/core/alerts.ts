import { ModalController } from '@/core/dialogs'
import type { Edition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { showAlert } from '@/platform/alert'
import { leaveApp } from '@/platform/backKey'
import { isConnected } from '@/platform/network'

/**
 * A message in the system's dialog, with one button; `onRead` follows when it is pressed, and also when another dialog
 * has taken the message's place. A refusal may come without words; here and in the other dialogs the app's own stand in.
 */
export const showMessage = (message?: string, onRead?: () => void) => {
  if (lastWord.isSpoken) return
  const text = message || i18n.t('common.systemError')
  showAlert(i18n.t('alert.alert'), text, [{ text: i18n.t('alert.OK'), onPress: onRead }], {
    cancelable: false,
    onDismiss: onRead,
  })
}

/** For what makes no sense offline: tells whether there is a connection. Without one the user is told. */
export const needsConnection = async (text: Edition['text'] = i18n.t) => {
  const isOnline = await isConnected()
  if (!isOnline) ModalController.showModal(text('common.noInternetConnection'))
  return isOnline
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
